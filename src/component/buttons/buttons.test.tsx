/*
 * Checks what presses do to the buttons of this folder: whether they get through when disabled,
 * how bursts and quick repeats are merged or dropped, and how the SMS countdown and the quantity
 * stepper react. Time stands still until `wait` moves it, which lets the tests probe the last
 * millisecond of a delay. Where an event of the test library could climb to the component's own
 * property, a test calls the handler of the drawn element instead.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { BounceButton, BounceButton_s } from './BounceButton';
import { BorderButton, Button } from './Button';
import { SingleTouchable } from './DebouncedTouchable';
import { Indebox } from './Indebox';
import { CountBtn } from './smsCountdown';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const press = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * The act flushes the state updates that the timers cause, so the next line sees the new labels.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a disabled button has nothing to press', () => {
  const onPress = jest.fn();
  render(
    <View>
      <Button text="甲" disabled onPress={onPress} />
      <BorderButton text="乙" disabled onPress={onPress} />
      <BorderButton text="丙" onPress={onPress} />
    </View>,
  );
  // The touch handlers themselves: an event of the test library would also reach the button's own property.
  const [first, second, third] = screen.getAllByRole('button').map(button => button.props.onClick);
  // A disabled button must carry no handler at all, not one that ignores the press.
  expect([first, second]).toEqual([undefined, undefined]);
  act(() => third({ stopPropagation() {}, preventDefault() {}, nativeEvent: {} }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a burst of presses runs the newest action once, a second after the last', () => {
  const stale = jest.fn();
  const onPress = jest.fn();
  const view = render(<SingleTouchable onPress={stale} />);
  fireEvent.press(view.root);
  wait(500);
  fireEvent.press(view.root);
  view.rerender(<SingleTouchable onPress={onPress} />);
  // The presses fall at 0 and 500 ms, and the second restarts the delay. This wait ends at 1499,
  // the next one at 1500. The rerender swaps the action without restarting anything.
  wait(999);
  expect(onPress).not.toHaveBeenCalled();
  wait(1);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(stale).not.toHaveBeenCalled();

  // This press is still pending at the unmount, which must cancel it: the count stays at the 1
  // from before.
  fireEvent.press(view.root);
  view.unmount();
  wait(2000);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test.each([
  ['BounceButton', 1000, (onPress: () => void) => <BounceButton title="按" onPress={onPress} />],
  ['BounceButton_s', 1500, (onPress: () => void) => <BounceButton_s topcom="按" onPress={onPress} />],
])('%s ignores presses within %d ms', (_, ms, draw) => {
  const onPress = jest.fn();
  const { root } = render(draw(onPress));
  fireEvent.press(root);
  // With a window of 1000 the second press falls at 900 ms and the third at 1100. That is 200
  // after the ignored one, so an ignored press must not extend the window.
  wait(ms - 100);
  fireEvent.press(root);
  expect(onPress).toHaveBeenCalledTimes(1);
  wait(200);
  fireEvent.press(root);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('the code button asks once, counts 60 to 2 and starts over', () => {
  const getCode = jest.fn();
  render(<CountBtn getCode={getCode} />);
  press('获取验证码');
  expect(getCode).toHaveBeenCalledTimes(1);
  wait(1000);
  press('60秒');
  // The first tick took 61 to 60, and 58 more lead to 2. The tick after that reaches 1, which
  // shows the idle label instead. Each `press` also checks the label, since it finds the button by
  // its text.
  wait(58_000);
  press('2秒');
  expect(getCode).toHaveBeenCalledTimes(1);
  wait(1000);
  press('获取验证码');
  expect(getCode).toHaveBeenCalledTimes(2);
});

test.each([
  [1, 0],
  [2, 1],
  ['', 1],
])('minus at %p asks %d times for less', (number, calls) => {
  // 1 is the lowest quantity and asks for nothing, while an empty field still passes the press on.
  const deMent = jest.fn();
  render(<Indebox number={number} deMent={deMent} />);
  press('－');
  expect(deMent).toHaveBeenCalledTimes(calls);
});

test('only the empty quantity reports that the user left it', () => {
  const onBlur = jest.fn();
  // An event of the test library would also reach the stepper's own property.
  const leave = () => screen.getByLabelText('数量').props.onBlur?.({ nativeEvent: {} });
  const { rerender } = render(<Indebox number={3} onBlur={onBlur} />);
  leave();
  expect(onBlur).not.toHaveBeenCalled();
  rerender(<Indebox number="" onBlur={onBlur} />);
  leave();
  expect(onBlur).toHaveBeenCalledTimes(1);
});
