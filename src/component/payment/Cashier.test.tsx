/*
 * Checks that the cashier takes a payment once and leads to its result once, through double
 * presses, slow or lost answers, refusals, and buyers who leave and return. Navigation, loading
 * sign, toast and password sheet are replaced by doubles, and `order` plays the caller's side. A
 * test opens the cashier, acts through `press`, `typePassword` or an app event, and moves the fake
 * clock with `pass`. The variables that the doubles use are shared and not reset between tests, so
 * a test that makes `mockOnTop` false must set it back.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { appStore } from '~/core/appStore';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { useBackKey } from '~/feedback/useBackKey';
import { payBridge } from '~/native/payBridge';
import { noUser, userCenterApi } from '~/services/userCenterApi';
import { appEvents } from '~/utils/appEvents';
import { Cashier, type CashierProps } from './Cashier';

/**
 * Jest lifts `jest.mock` calls above these declarations and lets their factories read only outer
 * variables whose names start with "mock".
 */
let mockOnTop = true;
/**
 * Holds the effect last given to `useFocusEffect`. The double does not run it; a test calls it to
 * play the screen coming back into focus.
 */
let mockComeBack: () => void;
const mockNavigation = { setOptions: jest.fn() };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useFocusEffect: (effect: () => void) => (mockComeBack = effect),
}));
// Reads the variable at the time of the call, so a test can send the buyer away in the middle of a
// payment.
jest.mock('~/core/useScreen', () => ({ useScreen: () => ({ isOnTop: () => mockOnTop }) }));
jest.mock('~/feedback/useBackKey', () => ({ useBackKey: jest.fn() }));
jest.mock('~/feedback/Loading', () => ({ Loading: { show: jest.fn(), hide: jest.fn() } }));
jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn(), errorHandle: jest.fn() } }));
// The sheet's own input has tests of its own.
let typePassword: (password: string) => void;
/**
 * Whether the password sheet was visible when it was last drawn.
 */
let isAsked: boolean;
jest.mock('~/component/modals/PayPasswordModal', () => ({
  PayPasswordModal: ({ onComplete, visible }: { onComplete: typeof typePassword; visible: boolean }) => {
    isAsked = visible;
    typePassword = onComplete;
    return null;
  },
}));
jest.useFakeTimers();

/**
 * After the reset before each test these answer undefined: a payment from the balance then
 * succeeds at once, and `isPaid` counts as no.
 */
const order = {
  payFromBalance: jest.fn(),
  askAlipay: jest.fn(),
  askWeChat: jest.fn(),
  isPaid: jest.fn(),
  tellPaid: jest.fn(),
  onPaid: jest.fn(),
  onLeave: jest.fn(),
};
/**
 * The async form lets promises settle between timers, which chains of waiting and asking need.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const press = () => act(async () => fireEvent.press(screen.getByText(/确认支付/)));

/**
 * Price and balance are equal as numbers but differ as texts, "12.50" and "12.5", so comparing
 * them as strings would show up here.
 */
function open(props: Partial<CashierProps> = {}, balance_payment = 'true') {
  appStore.appConfig.payment = { balance_payment, alipay_payment: 'true', wechat_payment: 'true' };
  return render(<Cashier price="12.50" balance="12.5" needsPassword={false} {...order} {...props} />);
}

beforeEach(() => {
  jest.clearAllMocks();
  // `clearAllMocks` forgets calls but keeps the set answers; `mockReset` drops those too, along
  // with unused `Once` answers.
  for (const answer of Object.values(order)) answer.mockReset();
  jest.spyOn(payBridge, 'alipay').mockReturnValue();
});

test('a balance equal to the price pays, once for two presses', async () => {
  open();
  screen.getByText('余额12.5');
  await press();
  await press();
  await pass(500);
  expect(order.payFromBalance).toHaveBeenCalledTimes(1);
  expect(order.onPaid).toHaveBeenCalledTimes(1);
});

// The payment fails at 5 s and the second press follows at once. The server says paid only from 9
// s on, and by 10.5 s the result must be reached without a second payment.
test('a payment that timed out is not sent again before the server must be done', async () => {
  order.payFromBalance.mockImplementationOnce(async () => {
    await new Promise(done => setTimeout(done, 5000));
    throw { code: '500', message: '网络不佳，请稍后再试', mayStillRun: true };
  });
  order.isPaid.mockResolvedValue(false);
  open();
  await press();
  await pass(5000);
  await press();
  await pass(4000);
  order.isPaid.mockResolvedValue(true); // it was only slow
  await pass(1500);
  expect(order.payFromBalance).toHaveBeenCalledTimes(1);
  expect(order.onPaid).toHaveBeenCalledTimes(1);
});

test('a cashier that opens while the payment of an earlier one may still run waits for it', async () => {
  // Never settles, so the second cashier can learn the outcome only from `isPaid`. What is known
  // of the running payment must therefore outlive the first component.
  order.payFromBalance.mockReturnValueOnce(new Promise(() => {}));
  order.isPaid.mockResolvedValue(false);
  const first = open();
  await press();
  first.unmount();
  await pass(3000);
  open();
  await press();
  order.isPaid.mockResolvedValue(true);
  await pass(8000);
  expect(order.payFromBalance).toHaveBeenCalledTimes(1);
  expect(order.onPaid).toHaveBeenCalledTimes(1);
});

test('no swipe leaves without the question', () => {
  open();
  expect(mockNavigation.setOptions).toHaveBeenCalledWith({ gestureEnabled: false });
});

test('a password typed while one is checked is dropped, one typed right after its refusal is sent', async () => {
  // The executor of a promise runs at once, so `refuse` holds the real reject function as soon as
  // the payment has been called.
  let refuse = (_: object) => {};
  order.payFromBalance.mockReturnValueOnce(new Promise((_, reject) => (refuse = reject)));
  open({ needsPassword: true });
  await act(async () => typePassword('111111'));
  await act(async () => typePassword('222222'));
  await act(async () => refuse({ message: '支付密码错误' }));
  await act(async () => typePassword('123456'));
  await pass(500);
  // '222222' came while '111111' was still open and is missing here; it was not kept for later.
  expect(order.payFromBalance.mock.calls).toEqual([['111111'], ['123456']]);
  expect(order.onPaid).toHaveBeenCalledTimes(1);
});

test.each([true, false])('a refused password is asked for again only while the buyer is here: %s', async isHere => {
  order.payFromBalance.mockRejectedValue({ message: '支付密码错误' });
  open({ needsPassword: true });
  mockOnTop = isHere;
  await act(async () => typePassword('111111'));
  expect(isAsked).toBe(isHere);
  mockOnTop = true;
});

// The second case keeps the default of no password, and shows that the caller's own text replaces
// the usual message.
test.each([
  [{ needsPassword: true }, '余额不足，请选择其他支付方式'],
  [{ lowBalanceText: '请选择支付方式' }, '请选择支付方式'],
])('too low a balance asks for nothing %#', async (props, message) => {
  // One cent below the price of 12.50, and given as a number where `open` uses a text.
  open({ balance: 12.49, ...props });
  screen.getByText('余额不足，余额12.49');
  await press();
  expect(Toast.show).toHaveBeenCalledWith(message);
  expect(order.payFromBalance).not.toHaveBeenCalled();
});

test('without the balance Alipay comes first; returns are checked one at a time, and not after closing', async () => {
  order.askAlipay.mockResolvedValue('order text');
  order.isPaid.mockResolvedValue(false);
  const { unmount } = open({}, 'false');
  await press();
  expect(payBridge.alipay).toHaveBeenCalledWith('order text', expect.any(Function));
  // Two returns in a row, as when the app comes to the front twice: the second must not start
  // another check.
  appEvents.emit('TOVIPayBackNotif');
  appEvents.emit('TOVIPayBackNotif');
  await pass(1000);
  expect(order.isPaid).toHaveBeenCalledTimes(1);
  // From here on the server would say paid, but the cashier closes before it can act on that.
  order.isPaid.mockResolvedValue(true);
  appEvents.emit('TOVIPayBackNotif');
  unmount();
  await pass(1000);
  expect(order.onPaid).not.toHaveBeenCalled();
  // Each loading sign shown has been hidden again, even though the cashier closed during a check.
  expect(jest.mocked(Loading.hide).mock.calls.length).toBe(jest.mocked(Loading.show).mock.calls.length);
});

test.each([
  ['agrees', async () => true, true],
  ['stops', async () => false, false],
  ['fails', async () => Promise.reject({ message: '存在有效订单' }), false],
])('when the step before the payment %s', async (_, prepare, goesOn) => {
  // An earlier test may have left it true.
  isAsked = false;
  open({ needsPassword: true, prepare });
  await press();
  expect(isAsked).toBe(goesOn);
});

test('nothing is paid when the buyer asks to leave while the order is placed', async () => {
  let place = (_: boolean) => {};
  open({ prepare: () => new Promise(done => (place = done)) });
  await press();
  // Takes the handler from the latest call of `useBackKey`, since older ones may belong to earlier
  // renders. `void` drops its result, so that `act` stays synchronous.
  act(() => void jest.mocked(useBackKey).mock.lastCall?.[0]());
  await act(async () => place(true));
  expect(order.payFromBalance).not.toHaveBeenCalled();
});

// The first press fails because the user's record can't be read. The second learns that there is a
// password but still has to wait for the balance, and the sheet opens only when '80' arrives.
test('a press waits for the balance and for whether there is a password; without an answer nothing is sent', async () => {
  const ucenter = jest.spyOn(userCenterApi, 'getUserCenter').mockRejectedValueOnce({ message: '网络不佳' });
  let tell = (_: string) => {};
  const arrival = new Promise<string>(done => (tell = done));
  isAsked = false;
  open({ needsPassword: undefined, balance: undefined, readBalance: () => arrival });
  expect(screen.queryByText(/余额/)).toBeNull();
  await press();
  expect(Toast.errorHandle).toHaveBeenCalledWith({ message: '网络不佳' });
  ucenter.mockResolvedValueOnce({ ...noUser, has_pay_password: true });
  await press();
  expect(isAsked).toBe(false);
  await act(async () => tell('80'));
  expect(isAsked).toBe(true);
  expect(order.payFromBalance).not.toHaveBeenCalled();
});

// With the buyer on another screen the success is told by a toast and `tellPaid`, and `onPaid` is
// held back until focus returns.
test('a payment that ends after the buyer has gone on is told, and leads to its result when they come back', async () => {
  let book = () => {};
  order.payFromBalance.mockReturnValue(new Promise<void>(done => (book = done)));
  open();
  await press();
  mockOnTop = false;
  await act(async () => book());
  await pass(500);
  expect(Toast.show).toHaveBeenCalledWith('支付成功', expect.anything());
  expect(order.tellPaid).toHaveBeenCalledTimes(1);
  expect(order.onPaid).not.toHaveBeenCalled();
  mockOnTop = true;
  // Called twice to show that a later return does not lead to the result again.
  mockComeBack();
  mockComeBack();
  expect(order.onPaid).toHaveBeenCalledTimes(1);
});

test.each(['支付宝', '余额12.5'])(
  'a payment by %s that is refused because an earlier one has come through leads to its result',
  async method => {
    // Both ways to pay refuse alike, so one body serves both cases; `isPaid` then decides that
    // this is a success and no error.
    const refusal = { code: 422, message: '订单已支付或已关闭' };
    order.payFromBalance.mockRejectedValue(refusal);
    order.askAlipay.mockRejectedValue(refusal);
    order.isPaid.mockResolvedValue(true);
    open();
    fireEvent.press(screen.getByText(method));
    await press();
    await pass(500);
    expect(order.onPaid).toHaveBeenCalledTimes(1);
    expect(Toast.errorHandle).not.toHaveBeenCalled();
  },
);

test('after a payment was handed to another app, the next press first asks whether it has come through', async () => {
  order.askAlipay.mockResolvedValue('order text');
  // The check on return hears no, the one at the next press hears yes. That press must therefore
  // ask again before it requests a new Alipay order.
  order.isPaid.mockResolvedValueOnce(false).mockResolvedValue(true);
  open({}, 'false');
  await press();
  appEvents.emit('TOVIPayBackNotif');
  await pass(2000);
  await press();
  await pass(500);
  expect(order.askAlipay).toHaveBeenCalledTimes(1);
  expect(order.onPaid).toHaveBeenCalledTimes(1);
});

/**
 * A failure that leaves open whether the payment was booked. Unlike the timeout above it carries
 * no `mayStillRun`.
 */
const lost = { code: 500, message: '网络不佳' };

test('a payment whose answer was lost leads to its result when the server has booked it', async () => {
  order.payFromBalance.mockRejectedValue(lost);
  order.isPaid.mockResolvedValue(true);
  open();
  await press();
  await pass(500);
  expect(order.onPaid).toHaveBeenCalledTimes(1);
  expect(Toast.errorHandle).not.toHaveBeenCalled();
});

test('after a lost answer no other order is placed when the first one turns out to be paid', async () => {
  const prepare = jest.fn().mockResolvedValue(true);
  order.payFromBalance.mockRejectedValue(lost);
  // The question fails as well, so the cashier still doesn't know the outcome when the buyer
  // changes to Alipay.
  order.isPaid.mockRejectedValue(lost);
  open({ prepare });
  await press();
  order.isPaid.mockResolvedValue(true);
  await pass(2000);
  fireEvent.press(screen.getByText('支付宝'));
  await press();
  await pass(500);
  // One call, from the first press: the second finds the payment booked before it prepares or asks
  // for anything.
  expect(prepare).toHaveBeenCalledTimes(1);
  expect(order.askAlipay).not.toHaveBeenCalled();
  expect(order.onPaid).toHaveBeenCalledTimes(1);
});

test('after a lost answer nothing more is sent until the server has told whether it was paid', async () => {
  order.payFromBalance.mockRejectedValue(lost);
  order.isPaid.mockRejectedValue(lost);
  open({ needsPassword: true });
  await act(async () => typePassword('123456'));
  // `isPaid` still fails here, and not knowing must block a payment just as a yes would.
  await act(async () => typePassword('123456'));
  expect(order.payFromBalance).toHaveBeenCalledTimes(1);
  order.isPaid.mockResolvedValue(true);
  await act(async () => typePassword('123456'));
  await pass(500);
  expect(order.payFromBalance).toHaveBeenCalledTimes(1);
  expect(order.onPaid).toHaveBeenCalledTimes(1);
});
