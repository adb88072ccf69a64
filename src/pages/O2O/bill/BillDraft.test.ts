/*
 * Drives BillDraft from the first key to the finished order, with a fake server and fake timers,
 * and checks the wording that billTexts gives the offer. The draft tests type an amount, let the
 * typing pause run out where a price is wanted, and compare the outcome as one array, so that a
 * failure shows its parts together. Spies are set anew before each test and undone after it.
 */
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { otoOrderListService } from '~/services/otoOrderService';
import { BillDraft } from './BillDraft';
import { billMode, billRules, offerLine, offerTag, pointsLabel } from './billTexts';

let told: jest.SpyInstance;
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(otoOrderListService, 'fetchOrders').mockResolvedValue({ list: [], total_count: 0 });
  told = jest.spyOn(Toast, 'show').mockReturnValue(undefined as never);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/**
 * One millisecond past the 700 that the draft waits after the last key. The async form lets
 * promises settle too.
 */
const rest = () => jest.advanceTimersByTimeAsync(701);
const price = { total_amount: '95.00', credit_amount: '5.00', credit_number: 500, checkBill: '1' };

// A refused text leaves the field as it was, here empty. '12.' has to pass, being a step on the
// way to '12.5'. '100000' has the form of an amount but reaches the limit, hence the other
// message; '1e3' is only 1000 as a number and fails by its form.
test.each([
  ['01', '', '金额错误请重新输入'],
  ['12.', '12.', undefined],
  ['12.345', '', '金额错误请重新输入'],
  ['99999.99', '99999.99', undefined],
  ['100000', '', '金额不可大于等于十万'],
  ['1e3', '', '金额错误请重新输入'],
])('typing %s', (text, held, message) => {
  const draft = new BillDraft(501);
  draft.type('allPrice', text);
  draft.leave();
  expect([draft.allPrice, told.mock.calls[0]?.[0]]).toEqual([held, message]);
});

// Each pair gets through `type` and fails in `confirm`: a bare 0, a dot left at the end of either
// amount, and 12 less 12.5, which is below zero.
test.each([
  ['0', ''],
  ['12.', ''],
  ['12', '12.5'],
  ['12', '3.'],
])('a bill of %s with %s apart is refused before it is sent', async (all, apart) => {
  const calls = fakeServer(() => reply(price));
  const draft = new BillDraft(501);
  draft.type('allPrice', all);
  draft.type('sutPrice', apart);
  // Confirms at once and drops the timer of the typing, so one message is expected, not two.
  draft.toggleCheck();
  await rest();
  expect([told.mock.calls, calls.length, draft.toPay]).toEqual([[['金额错误请重新输入']], 0, false]);
});

test('what is typed after a price makes it out of date at once, and a late answer changes nothing', async () => {
  const answers: (() => void)[] = [];
  fakeServer(
    ({ body }) =>
      new Promise(done => {
        const total_amount = new URLSearchParams(String(body)).get('origin_price');
        // Were `isSubmitting` copied from the reply, `toPay` would be false below: the draft takes
        // named fields only.
        answers.push(() => done(reply({ ...price, total_amount, list: [{}], isSubmitting: true })));
      }) as never,
  );
  const draft = new BillDraft(501);
  draft.type('allPrice', '100');
  await rest();
  draft.type('allPrice', '1000');
  await rest();
  answers[1]?.();
  await rest();
  answers[0]?.();
  await rest();
  expect([draft.total_amount, draft.toPay]).toEqual(['1000', true]);
  draft.type('allPrice', '100');
  expect([draft.total_amount, draft.toPay]).toEqual(['1000', false]);
  // Comes before the pause for '100' is over, so that request is never sent, and an empty field
  // asks for nothing: two answers in all.
  draft.type('allPrice', '');
  await rest();
  expect([draft.total_amount, draft.toPay, answers.length]).toEqual([0, false, 2]);
});

test('a press after a failed payment confirmation goes on with the same order, another amount gets its own', async () => {
  let failures = 1;
  const created: string[] = [];
  fakeServer(({ url, body }) => {
    if (url.includes('order/create')) {
      created.push(new URLSearchParams(String(body)).get('goods_list[0][use_credit]') ?? '');
      return reply({ order_sn: `O${created.length}` });
    }
    // `failures--` gives 1 at first and 0 or less afterwards, so just the first confirmation
    // fails.
    if (url.includes('pay/confirm')) return failures-- > 0 ? { body: { code: 500, message: '忙' } } : reply({ order_id: 7 });
    if (url.includes('order/detail')) return reply({ id: 7, status: '10' });
    // Both bills cost 95.00 here, so the second order comes from the typed amount, not from a new
    // total.
    return reply({ ...price, credit_number: '0' });
  });
  const draft = new BillDraft(501);
  draft.type('allPrice', '100');
  await rest();
  const orders = [await draft.submit(), await draft.submit(), await draft.submit()];
  draft.type('allPrice', '50');
  await rest();
  orders.push(await draft.submit());
  expect(orders.map(order => order?.order_no)).toEqual([undefined, 'O1', 'O1', 'O2']);
  expect(created).toEqual(['0', '0']); // no points were used
});

test('the offer in each of its three forms', () => {
  const used = { credit_number: '500', credit_amount: '5.00' };
  const offer = { deduct: '9.50', credit_deduct: '5.00', has_red_bag: false };
  const texts = ([1, 2, 2] as const).map((rebate, index) => {
    const shop = { ...offer, has_red_bag: index === 2 };
    const mode = billMode(rebate, shop);
    return [offerTag(mode, shop), pointsLabel(mode, '禾珠', used), offerLine(mode, '禾珠', shop), billRules(mode, '禾珠').length];
  });
  expect(texts).toEqual([
    ['9.5折', '500禾珠抵扣5元', '禾珠折扣9.50（最多）', 4],
    ['5%', '500禾珠返现5元', '商家返现5.00%(最多)', 5],
    [undefined, '使用禾珠兑换红包', '随机红包，等你来拿', 5],
  ]);
  // A `deduct` of 10 counts as no offer.
  const none = { deduct: 10, credit_deduct: '', has_red_bag: false };
  expect([offerTag('discount', none), offerLine('discount', '禾珠', none)]).toEqual([undefined, undefined]);
  expect(pointsLabel('cashBack', '禾珠', { credit_number: 0, credit_amount: 0 })).toBe('暂无禾珠返现');
});
