/*
 * Takes bookings through the real homeSelectionStore, BookingDraft and ProviderChoice, with the
 * server, the order list and the toasts replaced. The store is shared by the tests in this file,
 * so each of them calls newBooking, which opens its item afresh. Choices are written to the store
 * as the screens would do it, then checked through the draft, the orders sent and the move to
 * payment.
 */
import type { Screen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { otoOrderListService } from '~/services/otoOrderService';
import { homeSelectionStore } from '~/stores/homeSelectionStore';
import { BookingDraft } from './BookingDraft';
import { ProviderChoice } from './ProviderChoice';

let told: jest.SpyInstance;
beforeEach(() => {
  // Answered here and not by fakeServer, so the order list never shows up among the calls a test
  // counts.
  jest.spyOn(otoOrderListService, 'fetchOrders').mockResolvedValue({ list: [], total_count: 0 });
  told = jest.spyOn(Toast, 'show').mockReturnValue(undefined as never);
});
// Gives the real functions back, so the spies of the next test start with no recorded calls.
afterEach(() => jest.restoreAllMocks());

const address = (address_id: number) => ({ address_id, name: '李青禾', phone: '13800000000', show_address: `文艺路 ${address_id} 号` });
/**
 * isChange marks the spec as chosen, and the price is text, as the server sends amounts.
 */
const spec = (num: number) => ({ isChange: true, id: 711, name: '深度保洁', unit: '次', image: '', price: '0.1', num });
const provider = { shop_id: 502, shop: { name: '山野咖啡' } };

function chooseProvider() {
  const choice = new ProviderChoice();
  // A new choice takes over an institution already stored, and toggling that one again would drop
  // it.
  if (!choice.isChosen(provider)) choice.toggle(provider);
  // Months count from 0, so this is 3 May. The 18:30 here and the 2020 date in the next line must
  // both vanish, leaving 3 May 2026, 09:05.
  choice.setDay(new Date(2026, 4, 3, 18, 30));
  choice.setTime(new Date(2020, 0, 1, 9, 5));
  return choice.confirm();
}

/**
 * The draft gets a screen that has nothing but replace, the call by which it goes on to payment.
 */
function newBooking(item = 71) {
  const replace = jest.fn();
  homeSelectionStore.open(item);
  return { draft: new BookingDraft(item, { replace } as unknown as Screen), replace };
}

test('says what is missing, in order, and sends nothing before all is chosen', async () => {
  const calls = fakeServer(() => reply({}));
  const { draft } = newBooking();
  await draft.submit();
  homeSelectionStore.updateAddress(address(1));
  await draft.submit();
  homeSelectionStore.updateHomeSpec(spec(3));
  await draft.submit();
  expect(told.mock.calls.map(([text]) => text)).toEqual(['请先选择地址～', '请选择规格～', '请选择服务机构～']);
  // 3 × 0.1 is 0.30000000000000004 in floating point, so the exact comparison also proves that the
  // amount is rounded.
  expect(draft.amount).toBe(0.3);
  expect(calls).toHaveLength(0);
});

test('a press after a failed payment confirmation goes on with the same order, another choice gets its own', async () => {
  let failures = 1;
  const created: (string | null)[] = [];
  fakeServer(({ url, body }) => {
    if (url.includes('order/create')) {
      const sent = new URLSearchParams(String(body));
      created.push(`${sent.get('goods_list[0][num]')} ${sent.get('goods_list[0][promise_time]')} ${sent.get('shop_id')}`);
      return reply({ order_sn: `O${created.length}` });
    }
    // failures is 1 at the first confirmation, which fails, and 0 or less at later ones, which go
    // through.
    if (url.includes('pay/confirm') && failures-- > 0) return { body: { code: 500, message: '忙' } };
    return reply({ order_id: 7, status: '10' });
  });
  const { draft, replace } = newBooking();
  homeSelectionStore.updateAddress(address(1));
  homeSelectionStore.updateHomeSpec(spec(3));
  expect(chooseProvider()).toBeUndefined();
  // Two presses at once must make one order. Its payment confirmation fails, and the press after
  // it has to go on with O1 and not create a second.
  await Promise.all([draft.submit(), draft.submit()]);
  await draft.submit();
  // Another number makes it another booking, so the next press has to create O2.
  homeSelectionStore.updateHomeSpec(spec(4));
  await draft.submit();
  const time = new Date(2026, 4, 3, 9, 5).getTime() / 1000;
  expect(created).toEqual([`3 ${time} 502`, `4 ${time} 502`]);
  expect(replace.mock.calls.map(([name, { order_no }]) => [name, order_no])).toEqual([
    ['PaymentOptions', 'O1'],
    ['PaymentOptions', 'O2'],
  ]);
});

test('a booking whose answer was lost shows its new price first, and the press after that sends it', async () => {
  const created: unknown[] = [];
  fakeServer(({ url, body }) => {
    if (url.includes('order/confirm')) return reply({ total_amount: '0.5' });
    if (!url.includes('order/create')) return reply({ order_id: 7 });
    created.push(body);
    // The first attempt ends in a 502, which leaves open whether the order was made; the second
    // gets its number.
    return created.length > 1 ? reply({ order_sn: 'O2' }) : { status: 502 };
  });
  const { draft, replace } = newBooking();
  homeSelectionStore.updateAddress(address(1));
  homeSelectionStore.updateHomeSpec(spec(3));
  chooseProvider();
  await draft.submit();
  // Drops the message of the failed attempt, so that only the notice about the price is compared
  // below.
  told.mockClear();
  await draft.submit();
  // This press asks for the price again, finds 0.5 in place of 3 × 0.1, and stops there: still one
  // create request.
  expect([told.mock.calls.flat(), draft.amount, created.length]).toEqual([['应付金额已更新为¥0.5，请确认后继续'], 0.5, 1]);
  await draft.submit();
  expect([replace.mock.calls.length, created.length]).toEqual([1, 2]);
  // A new choice does away with the server's 0.5, and the amount is worked out from the spec
  // again: 2 × 0.1.
  homeSelectionStore.updateHomeSpec(spec(2));
  expect(draft.amount).toBe(0.2);
});

test('another address drops the institution; a booking keeps its own choice while one for another item covers it', () => {
  const { draft } = newBooking();
  homeSelectionStore.updateAddress(address(1));
  homeSelectionStore.updateHomeSpec(spec(1));
  chooseProvider();
  // Same address_id with another name: the institution stays. A different address_id below drops
  // it but keeps the spec.
  homeSelectionStore.updateAddress({ ...address(1), name: '李大伯' });
  expect(draft.shop?.shop_id).toBe(502);
  homeSelectionStore.updateAddress(address(2));
  expect([draft.shop, draft.spec?.id]).toEqual([undefined, 711]);

  newBooking(72);
  homeSelectionStore.updateAddress(address(1));
  homeSelectionStore.updateHomeSpec(spec(2));
  // Back at 71 the draft shows its own number 1 and address 2, not the 2 and 1 chosen for 72.
  // Opening 71 anew, as below, clears them.
  homeSelectionStore.comeBack(71);
  expect([draft.spec?.num, draft.address?.address_id]).toEqual([1, 2]);
  newBooking(71);
  expect([draft.spec, draft.address]).toEqual([undefined, undefined]);
});

test('an institution comes back with its appointment, which any other choice clears', () => {
  newBooking();
  homeSelectionStore.updateAddress(address(1));
  chooseProvider();
  const choice = new ProviderChoice();
  // The id matches as text too, and the appointment comes back from the stored seconds.
  expect([choice.isChosen({ shop_id: '502' }), choice.appointment]).toEqual([true, new Date(2026, 4, 3, 9, 5)]);
  choice.setDay(new Date(2026, 4, 4));
  expect(choice.appointment).toEqual(new Date(2026, 4, 4, 9, 5));
  choice.toggle({ shop_id: 513 });
  expect(choice.confirm()).toBe('请选择预约日期~');
  choice.setDay(new Date(2026, 4, 4));
  // Without a time the appointment falls on midnight, yet confirm still asks for a time and
  // doesn't take 00:00 for one.
  expect(choice.appointment).toEqual(new Date(2026, 4, 4));
  expect(choice.confirm()).toBe('请选择预约时间~');
  choice.toggle({ shop_id: 513 });
  expect(choice.confirm()).toBe('请选择服务机构~');
  // The refused confirmations above stored nothing, so the booking still has its first
  // institution.
  expect(homeSelectionStore.homeShop.shop_id).toBe(502);
});
