/*
 * Runs the discount form against a fake server, so that the service's reading of replies and the
 * encoding of requests are checked together with the form. The first table covers only the wording
 * of days. The other tests set up replies with `server`, open a form and look at the state it
 * starts with; two of them also save and then read the last request sent.
 */
import { fakeServer, reply, type SentRequest } from '~/http/fakeServer';
import { DiscountForm } from './DiscountForm';
import { weekText } from './weekText';

// Jest lifts this call above the imports, so modules that import the navigation service while
// loading get the empty object.
jest.mock('~/core/navigationService', () => ({ navigationService: {} }));

// Days may come as numbers, digit strings or one comma-separated text, in any order. The doubled 2
// counts once: 2, 3, 4, 5 is a run of four and gets 至, while 1, 2, 3 stays a list.
test.each([
  [[1, 2, 3, 4, 5, 6, 7], '周一至周日'],
  [[1, 3, 5], '周一, 周三, 周五'],
  [['7', '2', '6', '1'], '周一,周二, 周六,周日'],
  ['1,2,3,5', '周一,周二,周三, 周五'],
  [[2, 2, 3, 4, 5], '周二至周五'],
  [[], ''],
])('days %j: %s', (days, text) => expect(weekText(days)).toBe(text));

/**
 * The days are out of order, and `type` and `is_forbidden` below are strings, to show that the
 * form gets sorted days and numbers.
 */
const valid_time = JSON.stringify({ week: '3,1', time_start: '08:30', time_end: '21:00' });
const stored = (id: number, fields = {}) => ({
  id,
  title: '优惠',
  type: '2',
  is_forbidden: '1',
  valid_time,
  amount_pool: '50.00',
  ...fields,
});

/**
 * An `Error` returned by `post` makes the request fail without a reply. `list` is read at each
 * request, so a test can add to it later.
 */
function server({
  min = '0.55' as unknown,
  list = [] as object[],
  post = (_: SentRequest): ReturnType<typeof reply> | Error => reply(true),
}) {
  const config = { check_bill_rate: 6, bill_credit_range: { credit_deduct_rate_min: min }, credit: { credit_name: '禾珠' } };
  return fakeServer(request => {
    if (request.method === 'post') return post(request);
    return reply(request.url.endsWith('/list') ? list : config);
  });
}

// The minimum is cut to one decimal, not rounded: 12.35 gives 12.3.
test.each([
  ['0.55', '0.5'],
  [0.5, '0.5'],
  [8, '8'],
  [12.35, '12.3'],
])('points pay %s percent at least: a new discount starts with %s', async (min, credit_deduct) => {
  server({ min });
  const { isAddEdit, checkBill, creditName } = await DiscountForm.open();
  expect({ isAddEdit, creditName, ...checkBill }).toMatchObject({ isAddEdit: true, creditName: '禾珠', credit_deduct, commission_rate: 6 });
});

test('the only discount is changed, with all that it came with; two of them start a new one', async () => {
  const sent = server({ list: [stored(9, { extra: 'x' })] });
  const form = await DiscountForm.open();
  expect(form.checkBill).toMatchObject({ type: 2, is_forbidden: 1, valid_time: { week: [1, 3], time_start: '08:30' } });
  form.change({ title: '新名' });
  await form.save();
  const body = new URLSearchParams(String(sent.at(-1)?.body));
  expect(sent.at(-1)?.url).toMatch(/check-bill\/save$/);
  expect(['id', 'extra', 'title', 'valid_time[week][1]', 'valid_time[time_end]'].map(name => body.get(name))).toEqual([
    '9',
    'x',
    '新名',
    '3',
    '21:00',
  ]);

  server({ list: [stored(1), stored(2)] });
  expect((await DiscountForm.open()).isAddEdit).toBe(true);
});

test('times that can not be read are the usual ones', async () => {
  server({ list: [stored(9, { valid_time: '{' })] });
  expect((await DiscountForm.open()).checkBill.valid_time).toMatchObject({ time_start: '00:00', time_end: '23:59' });
});

test('an attempt without an answer is looked for before another one, and nothing is lost by it', async () => {
  const list: object[] = [stored(1), stored(2)];
  let isDown = true;
  const sent = server({
    list,
    post: () => {
      if (!isDown) return reply(true);
      // The discount is stored although its answer is lost, so the retry must find id 3, which was
      // not there at opening, and save it instead of adding another.
      list.push(stored(3));
      return new Error('timeout');
    },
  });
  const form = await DiscountForm.open();
  form.change({ title: '新' });
  await expect(form.save()).rejects.toMatchObject({ code: '500' });
  expect(form.isEdit).toBe(true);
  isDown = false;
  await form.save();
  expect(sent.at(-1)?.url).toMatch(/save$/);
  expect(String(sent.at(-1)?.body)).toContain('id=3');
  expect(form.isEdit).toBe(false);
});
