import { VoucherWriteOff } from './VoucherWriteOff';

const goodsWith = (remain_goods_num: number) => ({
  goods_title: '下午茶',
  goods_image: '',
  goods_sku_spec: '',
  price: '68',
  remain_goods_num,
});

async function opened(left = 3) {
  const calls = { lookUp: jest.fn(async () => goodsWith(left)), writeOff: jest.fn(async (): Promise<unknown> => true) };
  const voucher = new VoucherWriteOff({ no: '6002', type: 2 }, calls);
  await voucher.load();
  return { voucher, calls };
}

test.each([
  ['as many as are left', '3', 3],
  ['more than are left', '4', 2],
  ['nothing', '', 1],
  ['a zero', '0', 0],
])('a count of %s', async (_, typed, count) => {
  const { voucher } = await opened();
  voucher.choose(2);
  voucher.choose(typed);
  expect(voucher.count).toBe(count);
});

test('two taps write off once', async () => {
  const { voucher, calls } = await opened();
  expect(await Promise.all([voucher.writeOff(), voucher.writeOff()])).toEqual(['done', 'open']);
  expect(calls.writeOff).toHaveBeenCalledTimes(1);
});

const lost = { code: '500', message: '网络不佳，请稍后再试' };

test('after a lost answer the uses left and the count follow the server', async () => {
  const { voucher, calls } = await opened();
  voucher.choose(2);
  calls.writeOff.mockRejectedValueOnce(lost);
  calls.lookUp.mockResolvedValueOnce(goodsWith(1));
  expect(await voucher.writeOff()).toBe('open');
  expect([voucher.left, voucher.count]).toEqual([1, 1]);
});

test.each([
  ['all uses are gone', 'refused', () => Promise.reject({ code: 422, message: '该券码已核销' }), 1],
  ['some are gone', 'open', async () => goodsWith(1), 1],
  ['none is gone', 'done', async () => goodsWith(3), 2],
])('with no answer at all, the next tap asks first: %s', async (_, outcome, answer, writes) => {
  const { voucher, calls } = await opened();
  calls.writeOff.mockRejectedValueOnce(lost);
  calls.lookUp.mockRejectedValueOnce(lost);
  expect(await voucher.writeOff()).toBe('open');
  calls.lookUp.mockImplementationOnce(answer);
  expect(await voucher.writeOff()).toBe(outcome);
  expect(calls.writeOff).toHaveBeenCalledTimes(writes);
});
