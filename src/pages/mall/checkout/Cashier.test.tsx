/*
 * Renders the mall cashier around mocked order requests and checks which payments reach the server
 * and when the result screen opens. `open` sets the payment switches, puts an order into
 * `zyOrderConfirmStore` through its own `getPayInfo` and then renders; `pay` presses the button.
 * Timers are fake, so a test must advance them itself before the delayed result shows.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { payBridge } from '~/native/payBridge';
import { makerOrderApi } from '~/services/makerOrderApi';
import { appEvents } from '~/utils/appEvents';
import Cashier from './Cashier';
import { zyOrderConfirmStore } from './zyOrderConfirmStore';

/**
 * `jest.mock` is hoisted above this line; the `mock` prefix lets its factory refer to the
 * constant, which is read when the hook is called.
 */
const mockNavigation = { setOptions: jest.fn() };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useFocusEffect: jest.fn(),
}));
jest.mock('~/core/useScreen', () => ({ useScreen: () => ({ isOnTop: () => true, close: jest.fn() }) }));
jest.mock('~/feedback/useBackKey', () => ({ useBackKey: jest.fn() }));
jest.mock('~/feedback/Loading', () => ({ Loading: { show: jest.fn(), hide: jest.fn() } }));
jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn(), errorHandle: jest.fn() } }));
jest.mock('~/services/makerOrderApi', () => ({ makerOrderApi: { getPayInfo: jest.fn(), fetchOrderDetail: jest.fn() } }));

jest.useFakeTimers();
const api = makerOrderApi as unknown as Record<'getPayInfo' | 'fetchOrderDetail', jest.Mock>;
/**
 * The request that `open` makes has no `payment_type`, so the filter leaves those that really pay.
 */
const payments = () => api.getPayInfo.mock.calls.map(([request]) => request).filter(request => request.payment_type);

/** Opens the cashier for an order of 50 yuan. */
async function open(payinfo: object = {}, payment: object = {}) {
  appStore.appConfig.payment = { balance_payment: 'true', alipay_payment: 'true', wechat_payment: 'true', ...payment };
  api.getPayInfo.mockResolvedValueOnce({ payment: '50.00', remain_time: 3725, balance: '80.00', is_pay_password: 0, ...payinfo });
  // Must come before the render: the cashier copies the order from the store on its first render.
  await zyOrderConfirmStore.getPayInfo({ order_id: 9, order_no: 'M9', order_type: 2 });
  render(<Cashier route={{ params: {} }} />);
}
const pay = () => act(async () => fireEvent.press(screen.getByText('立即支付')));

beforeEach(() => {
  jest.clearAllMocks();
  // `clearAllMocks` keeps implementations and queued answers; the reset drops them, so an unused
  // answer can't reach the next test.
  api.getPayInfo.mockReset();
  jest.spyOn(navigationService, 'payRoute').mockReturnValue();
  jest.spyOn(payBridge, 'alipay').mockReturnValue();
});

// Zero in the wallet brings the mall cashier's own message; 30 against a price of 50 brings the
// common cashier's.
test.each([
  ['an empty wallet', { balance: '0.00' }, '请选择支付方式'],
  ['too little in a wallet with a password', { balance: '30.00', is_pay_password: 1 }, '余额不足，请选择其他支付方式'],
])('%s pays nothing', async (_, payinfo, message) => {
  await open(payinfo);
  await pay();
  expect(Toast.show).toHaveBeenCalledWith(message);
  expect(payments()).toEqual([]);
});

test('a wallet payment is made once, and leads to its result', async () => {
  await open();
  expect(screen.getByText('剩余支付时间 02:05')).toBeTruthy(); // an hour more, which is not shown
  api.getPayInfo.mockResolvedValue(true);
  await pay();
  // The second press falls into the second before the result opens and must not pay again.
  await pay();
  expect(payments()).toEqual([{ order_id: 9, order_no: 'M9', order_type: 2, payment_type: 1, pay_method: 1, pay_password: '' }]);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(zyOrderConfirmStore.OneOrderItemData).toEqual({ id: 9, order_no: 'M9', order_type: 2 });
  expect(navigationService.payRoute).toHaveBeenCalledTimes(1);
});

test('with every method switched off the wallet pays', async () => {
  await open({}, { balance_payment: 'false', alipay_payment: 'false', wechat_payment: 'false' });
  await pay();
  expect(payments()).toMatchObject([{ payment_type: 1 }]);
  // Lets the delay of the result run out within this test.
  await act(() => jest.advanceTimersByTimeAsync(1000));
});

test('with the wallet switched off Alipay is chosen, and the server is asked whether it paid', async () => {
  await open({}, { balance_payment: 'false' });
  const comeBack = async (pay_status: boolean) => {
    api.fetchOrderDetail.mockResolvedValue({ pay_status });
    appEvents.emit('TOVIPayBackNotif');
    await act(() => jest.advanceTimersByTimeAsync(1000));
  };
  await comeBack(true);
  expect(api.fetchOrderDetail).not.toHaveBeenCalled(); // nothing was handed on yet

  api.getPayInfo.mockResolvedValue('order text');
  await pay();
  expect(payBridge.alipay).toHaveBeenCalledWith('order text', expect.any(Function));
  // An unpaid answer leaves the buyer at the cashier, and the next return asks again.
  await comeBack(false);
  expect(navigationService.payRoute).not.toHaveBeenCalled();
  await comeBack(true);
  expect(navigationService.payRoute).toHaveBeenCalledTimes(1);
});
