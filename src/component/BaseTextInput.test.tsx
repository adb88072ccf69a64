/*
 * Checks the input row and its SMS button through what a user sees; only the toast is mocked, and
 * fake timers move the countdown.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ShopToast } from '~/feedback/ShopToast';
import { BaseTextInput, KitSmsCodeButton } from './BaseTextInput';

jest.mock('~/feedback/ShopToast', () => ({ ShopToast: { show: jest.fn() } }));

test('what is reported is what the row shows', () => {
  const changed = jest.fn();
  render(<BaseTextInput title="姓名" useType="alipay_name" onChange={changed} />);
  // The inner space must go as well as the outer ones, both on screen and in the report.
  fireEvent.changeText(screen.getByLabelText('姓名'), ' 张 三 ');
  expect(screen.getByDisplayValue('张三')).toBeTruthy();
  expect(changed).toHaveBeenCalledWith({ alipay_name: '张三' });
});

test('a burst of taps asks for one code; a tap while it counts shows a toast', () => {
  jest.useFakeTimers();
  const getCode = jest.fn();
  render(<KitSmsCodeButton getCode={getCode} />);
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  for (let tap = 0; tap < 5; tap++) fireEvent.press(screen.getByText('获取验证码'));
  wait(1000);
  expect(getCode).toHaveBeenCalledTimes(1);
  wait(1000);
  fireEvent.press(screen.getByText('60秒'));
  wait(1000);
  expect(ShopToast.show).toHaveBeenCalledWith('您的操作过于频繁，请稍候重试');
  // With the second before it, this makes 58 seconds since 60 was shown, hence 2. One more second
  // brings back the first label instead of a 1.
  wait(57_000);
  expect(screen.getByText('2秒')).toBeTruthy();
  wait(1000);
  expect(screen.getByText('获取验证码')).toBeTruthy();
  expect(getCode).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
