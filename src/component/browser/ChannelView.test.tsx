/*
 * Runs the in-app browser screen with a mocked web view. The mock keeps the props it was last
 * given, so a test can put an address straight to the screen's request handler, and it fills the
 * ref with a history whose answers the test sets. Calls to the host are answered and recorded
 * through `hostControl`, and navigation is observed through spies.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { navigationService } from '~/core/navigationService';
import { OverlayHost } from '~/feedback/overlay/OverlayHost';
import { hostControl } from '~/host/control';
import ChannelView, { LinkedView } from './ChannelView';
import type { WebViewProps } from './WebView';
import '../dialog/consentDialogs'; // loaded at its first use, which would take the test's own time

jest.useFakeTimers(); // a toast would keep the run open

/**
 * The prefix "mock" is required: Jest moves `jest.mock` above the imports and lets its factory use
 * only outer variables named this way.
 */
const mockHistory = { isCanGoBack: jest.fn(), goBack: jest.fn() };
let mockPage: WebViewProps;
jest.mock('./WebView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    (props.ref as { current: unknown }).current = mockHistory;
    return null;
  },
}));

jest.mock('@native-html/render', () => ({ RenderHTML: () => null }));

const goToRoute = jest.spyOn(navigationService, 'goToRoute').mockImplementation(() => {});
const isFocused = jest.fn();
/**
 * Focus goes with the first call, as when a screen starts to leave, so that later taps can be
 * shown to do nothing.
 */
const goBack = jest.fn(() => void isFocused.mockReturnValue(false));
type Props = ComponentProps<typeof ChannelView>;

async function open(params: object, Screen: typeof LinkedView = LinkedView) {
  const props = { navigation: { goBack, isFocused }, route: { params } } as unknown as Props;
  render(
    <>
      <Screen {...props} />
      <OverlayHost />
    </>,
  );
  await settle();
}

/**
 * Returns what the web view would be told: true to load the address, false to leave it.
 */
const follow = (url: string) => mockPage.onShouldStartLoadWithRequest?.({ url, isTopFrame: true } as never);
const settle = () => act(() => jest.advanceTimersByTimeAsync(200));

beforeEach(() => {
  hostControl.reset();
  goToRoute.mockClear();
  goBack.mockClear();
  isFocused.mockReturnValue(true);
});

test('back goes through the page history first', async () => {
  await open({ link: 'https://shop.example' });
  screen.getByText('打开外链异常');
  // Holds for one tap. After it the mock returns undefined, which counts as no history, so the
  // next tap leaves the screen.
  mockHistory.isCanGoBack.mockReturnValueOnce(true);
  fireEvent.press(screen.getByLabelText('返回'));
  expect([mockHistory.goBack.mock.calls.length, goBack.mock.calls.length]).toEqual([1, 0]);
  for (const button of [screen.getByLabelText('返回'), screen.getByLabelText('返回'), screen.getByText('关闭')]) fireEvent.press(button);
  expect(goBack).toHaveBeenCalledTimes(1); // more taps would close the screen below
});

test('an agreement page asks for consent when it is left, and its links do so again', async () => {
  await open({ title: '用户协议', type: 'register' });
  fireEvent.press(screen.getByText('关闭'));
  // The dialog's module is imported only when consent is asked for, so it appears after a pause.
  await settle();
  screen.getByText('注册声明');
  fireEvent.press(screen.getByText('《隐私条款》'));
  expect(goToRoute).toHaveBeenCalledWith('linker', expect.objectContaining({ type: 'register', title: '隐私政策' }));
  expect(screen.queryByText('同意')).toBeNull();
});

test('quick taps through an agreement page ask once', async () => {
  await open({ title: '用户协议', type: 'register' });
  // With history for both taps the screen keeps its focus and asks for consent twice, yet a single
  // dialog may appear.
  mockHistory.isCanGoBack.mockReturnValueOnce(true).mockReturnValueOnce(true);
  fireEvent.press(screen.getByLabelText('返回'));
  fireEvent.press(screen.getByLabelText('返回'));
  await settle();
  expect(screen.getAllByText('注册声明')).toHaveLength(1);
  fireEvent.press(screen.getByText('同意'));
});

test('a payment goes to Alipay under the scheme of the host', async () => {
  await open({});
  hostControl.answer('app.canOpenURL', true);
  hostControl.answer('app.openURL', true);
  // As the replacement text of a string replace, "$&" would insert the matched part. The expected
  // address has it literally, and also keeps the second "alipays" in the query.
  hostControl.answer('nativeMethod.getUrlSchemes', 'abc$&');
  expect(follow('alipays://alipayclient/?a=alipays')).toBe(false);
  await settle();
  expect(hostControl.callsTo('app.openURL')).toEqual([['abc$&://alipayclient/?a=alipays']]);
});

test.each([
  ['alipay://alipayclient/?a=1', '请检查手机是否安装了支付宝App'],
  ['weixin://wap/pay?a=1', '请检查手机是否安装了微信'],
])('%s without its app says so', async (address, text) => {
  await open({});
  hostControl.answer('app.canOpenURL', false);
  follow(address);
  await settle();
  screen.getByText(text);
});

test("a channel page's goods open in the app", async () => {
  await open({}, ChannelView);
  // The address isn't loaded in either case. Focus decides only whether the goods screen opens, so
  // two requests lead to one navigation.
  expect(follow('taobao://item?id=123')).toBe(false);
  isFocused.mockReturnValue(false); // under the goods
  expect(follow('taobao://item?id=123')).toBe(false);
  expect(goToRoute.mock.calls).toEqual([['TaoDetails', { goodsId: '123' }]]);
});
