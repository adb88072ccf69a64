/*
 * Drives a real `OrderDetailStore` while the service's request is spied on, and checks which
 * answers it keeps and whom it tells. Each test queues its answers first, and the store's loads
 * use them up in that order.
 */
import { Toast } from '~/feedback/Toast';
import { otoOrderOf, otoOrderService } from '~/services/otoOrderService';
import { appEvents } from '~/utils/appEvents';
import { OrderDetailStore } from './OrderDetailStore';

/**
 * No default answer is set, so a load without a queued one would call the real method.
 */
const read = jest.spyOn(otoOrderService, 'fetchOrderDetails');
/**
 * Silenced, so that no listener runs.
 */
const emit = jest.spyOn(appEvents, 'emit').mockReturnValue();

/**
 * `is_service` goes in as a number, while the store compares it with '1'; the conversion is left
 * to `otoOrderOf`.
 */
const order = (status: string, refund_status = '0') =>
  otoOrderOf({ id: 7, status, is_service: 1, orderGoods: [{ is_service: 1, refund_status }] });

// Clearing forgets recorded calls but keeps answers set with `mockResolvedValue`.
beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(Toast, 'errorHandle').mockReturnValue();
});

// The first `load` takes the held promise, and `reload` then gets '0'. When '10' is released its
// turn is over, so it is neither stored nor passed to `onLoad`.
test('an answer from before a cancellation comes too late', async () => {
  const onLoad = jest.fn();
  const store = new OrderDetailStore(7, { onLoad });
  let answer: (late: ReturnType<typeof order>) => void = () => {};
  read.mockReturnValueOnce(new Promise(done => (answer = done))).mockResolvedValueOnce(order('0'));
  const first = store.load();
  await store.reload();
  answer(order('10'));
  await first;
  expect(store.order?.status).toBe('0');
  expect(onLoad).not.toHaveBeenCalled();
});

// The success in between clears the error; the last failure finds an order and sets none.
test('only a first load that fails is told of; a later one keeps the order', async () => {
  const store = new OrderDetailStore(7);
  read.mockRejectedValueOnce({ message: '超时' });
  await store.load();
  expect(store).toMatchObject({ order: undefined, error: { message: '超时' } });
  read.mockResolvedValueOnce(order('20')).mockRejectedValueOnce({ message: '超时' });
  await store.load();
  await store.load();
  expect(store).toMatchObject({ order: { status: '20' }, error: undefined });
});

test("the lists hear of a merchant's decision, not of an open request", async () => {
  const store = new OrderDetailStore(7);
  read.mockResolvedValueOnce(order('20', '0'));
  await store.load();
  expect(emit).not.toHaveBeenCalled();
  read.mockResolvedValueOnce(order('20', '2'));
  await store.load();
  expect(emit).toHaveBeenCalledWith('RefreshOTOOrderList', {});
});

// `open` swallows the rejection of `prepare`, then loads.
test('the order is loaded though what comes before it fails', async () => {
  read.mockResolvedValue(order('10'));
  const store = new OrderDetailStore(7, { prepare: () => Promise.reject(new Error()) });
  await store.open();
  expect(store).toMatchObject({ order: { status: '10' } });
});
