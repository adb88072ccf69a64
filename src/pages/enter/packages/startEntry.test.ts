/*
 * Checks which route `startEntry` answers for free and paid packages, and that a failed or
 * repeated press places no second order. The API calls are spied on one by one, while the store
 * between them and `startEntry` is the real one. The unpaid order that `startEntry` remembers
 * lives in its module and so outlasts a single test.
 */
import { fakeScreen } from '~/core/fakeScreen';
import { Toast } from '~/feedback/Toast';
import { makerEnterApi, otoEnterApi } from '~/services/enterApi';
import { tellOfOrder } from '../entryOrders';
import { startEntry } from './startEntry';

jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn(), errorHandle: jest.fn() } }));
jest.mock('../entryOrders', () => ({ tellOfOrder: jest.fn() }));

const screen = fakeScreen();
const free = { goods_id: 11, price: '0.00' };

// Clearing forgets the calls but not the answers, so the answers that say "no order yet" are given
// again for each test.
beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(makerEnterApi, 'seeOrder').mockResolvedValue({ order: 0 });
  jest.spyOn(makerEnterApi, 'enterPay').mockResolvedValue({ goods: { price: '0.00' } });
  jest.spyOn(otoEnterApi, 'seeEnterOrder').mockResolvedValue({ order: 0 });
});

// The refusal alone does not tell whether an earlier call got through, so the applicant's step
// decides: at step 1 the refusal stands, at step 2 the package counts as taken. If the question
// about the step fails as well, the first error is still the one reported.
test('a free mall package leads to the form only when it was taken, be it by a call whose answer was lost', async () => {
  const refusal = { message: '已有入驻订单，请勿重复提交' };
  const entry = { step: 1, admin_account: {}, examine_step: [], data: {} };
  jest.spyOn(makerEnterApi, 'payPlace').mockRejectedValue(refusal);
  const state = jest.spyOn(makerEnterApi, 'fetchMain').mockResolvedValue(entry);
  await expect(startEntry.zy(free, screen)).rejects.toEqual(refusal);
  state.mockRejectedValueOnce({ message: '网络不佳' });
  await expect(startEntry.zy(free, screen)).rejects.toEqual(refusal);
  state.mockResolvedValue({ ...entry, step: 2 });
  await expect(startEntry.zy(free, screen)).resolves.toBe('Entersigning');
});

// The first press places order 5 and fails to pay it, which keeps the id together with package 11.
// The second press finds that package again and goes straight to `orderPay`, so `orderCreat` has
// run once.
test('a free order of local life that failed is paid by the next press, not placed again', async () => {
  const place = jest.spyOn(otoEnterApi, 'orderCreat').mockResolvedValue({ id: 5 });
  jest.spyOn(otoEnterApi, 'appleInfo').mockResolvedValue({ step: 2 } as never);
  jest.spyOn(otoEnterApi, 'orderPay').mockRejectedValueOnce({ message: '服务器异常' }).mockResolvedValueOnce({});
  await expect(startEntry.oto(free, screen)).rejects.toEqual({ message: '服务器异常' });
  await expect(startEntry.oto(free, screen)).resolves.toBe('StoreClaim');
  expect(place).toHaveBeenCalledTimes(1);
});

// `isFree` throws for a price that is no amount, and it runs before the first request of either
// subject.
test.each(['zy', 'oto'] as const)('a package whose price is missing is neither free nor ordered: %s', async subject => {
  const order = jest.spyOn(otoEnterApi, 'orderCreat');
  const start = async () => startEntry[subject]({ goods_id: 11, price: undefined as never }, screen);
  await expect(start()).rejects.toEqual({ message: '服务器异常' });
  expect([makerEnterApi.enterPay, order].map(call => jest.mocked(call).mock.calls.length)).toEqual([0, 0]);
});

// Both subjects answer no route, so the screen stays where it is. The mall tells it by a toast,
// local life through `tellOfOrder`.
test('whoever has an order gets no second one', async () => {
  jest.mocked(makerEnterApi.seeOrder).mockResolvedValue({ order: 1 });
  jest.mocked(otoEnterApi.seeEnterOrder).mockResolvedValue({ order: 1 });
  const paid = { goods_id: 11, price: '1000.00' };
  await expect(startEntry.zy(paid, screen)).resolves.toBeUndefined();
  expect(Toast.show).toHaveBeenCalledWith('已有入驻订单，请勿重复提交');
  await expect(startEntry.oto(paid, screen)).resolves.toBeUndefined();
  expect(tellOfOrder).toHaveBeenCalledWith('oto');
});
