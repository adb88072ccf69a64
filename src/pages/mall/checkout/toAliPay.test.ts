/*
 * Checks which news ends the wait in `toAliPay`: the payment app's callback, or the order's state
 * fetched after the buyer returns. The bridge, the server call and the navigation are replaced and
 * the timers are fake. Before each test a payment is started and left waiting, so that the test
 * can decide what arrives first.
 */
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { payBridge } from '~/native/payBridge';
import { makerOrderApi } from '~/services/makerOrderApi';
import { appEvents } from '~/utils/appEvents';
import { toAliPay } from './toAliPay';

// The text must not be empty, or `toAliPay` would return before it calls the bridge.
jest.mock('./zyOrderConfirmStore', () => ({ zyOrderConfirmStore: { toPay: async () => 'order' } }));
jest.useFakeTimers();

const order = { order_no: 'M1', order_type: 1, order_id: 7 };
/**
 * Set once the bridge is called; calling it plays the app's callback.
 */
let answer: (status: string) => void;
/**
 * 'waiting' marks a promise that hasn't settled, since undefined is itself a possible outcome.
 */
let result: boolean | undefined | 'waiting';

beforeEach(async () => {
  jest.restoreAllMocks();
  jest.spyOn(Toast, 'show').mockReturnValue();
  jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  jest.spyOn(navigationService, 'payRoute').mockReturnValue();
  jest.spyOn(payBridge, 'alipay').mockImplementation((_, done) => {
    answer = resultStatus => done({ resultStatus });
  });
  result = 'waiting';
  void toAliPay(order).then(isPaid => {
    result = isPaid;
  });
  // Lets `toPay` settle, so that the return is listened for and `answer` is set before a test
  // begins.
  await jest.advanceTimersByTimeAsync(0);
});

const comeBack = async (detail: () => Promise<object>) => {
  jest.spyOn(makerOrderApi, 'fetchOrderDetail').mockImplementation(detail as never);
  appEvents.emit('TOVIPayBackNotif');
  // Long enough for the 1000 ms before the server is asked and the 1000 ms between the toast and
  // the result page.
  await jest.advanceTimersByTimeAsync(2500);
};

test('the answer of Alipay counts, and the server is asked nothing', async () => {
  const ask = jest.spyOn(makerOrderApi, 'fetchOrderDetail');
  // The return starts the 1000 ms timer; the answer arrives before it fires, and `end` clears it.
  appEvents.emit('TOVIPayBackNotif');
  answer('6001');
  await jest.advanceTimersByTimeAsync(2500);
  expect(result).toBe(false);
  expect(ask).not.toHaveBeenCalled();
});

test.each([
  ['a paid order', () => Promise.resolve({ pay_status: true }), true, 1],
  ['an unpaid order', () => Promise.resolve({ pay_status: false }), false, 0],
  ['an order that nobody can tell of', () => Promise.reject({ code: 500 }), undefined, 0],
])('without an answer the return ends the wait: %s', async (_, detail, isPaid, results) => {
  await comeBack(detail);
  expect(result).toBe(isPaid);
  expect(navigationService.payRoute).toHaveBeenCalledTimes(results);
  // A late success still opens the result page where the order didn't count as paid (0 becomes 1),
  // but not a second time where it did.
  answer('9000');
  await jest.advanceTimersByTimeAsync(2500);
  expect(navigationService.payRoute).toHaveBeenCalledTimes(1);
});
