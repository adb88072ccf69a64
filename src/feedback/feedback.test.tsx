/*
 * Runs the toasts and the busy overlay through a real `OverlayHost` on a fake clock, and reads the
 * result from the texts and labels on screen. Time moves only through `wait`, inside `act`, so
 * that what the timers change is drawn before the next check.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createToast } from './createToast';
import { Loading } from './Loading';
import { OverlayHost } from './overlay/OverlayHost';
import { Toast } from './Toast';

beforeEach(() => {
  jest.useFakeTimers();
  render(<OverlayHost />);
});
afterEach(() => {
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const texts = () => screen.queryAllByText(/./).map(element => element.props.children);

test('a toast replaces the one before and stays for its own time; the other kit has its own', () => {
  const merchantToast = createToast({ top: 0 });
  act(() => Toast.show('first'));
  wait(500);
  act(() => {
    Toast.show('second');
    merchantToast.show('other kit', { duration: 4000 });
  });
  expect(texts()).toEqual(['second', 'other kit']);
  // `second` lasts 1500 ms from its own start. A timer left over from `first` would have taken it
  // away after 1000.
  wait(1499);
  expect(texts()).toEqual(['second', 'other kit']);
  wait(1);
  expect(texts()).toEqual(['other kit']);
});

test.each([
  ['网络不佳', ['网络不佳']],
  [{ message: '库存不足' }, ['库存不足']],
  [{ code: '500', message: '' }, []],
  ['', []],
  [undefined, []],
  [{}, []],
])('errorHandle(%j) shows %j', (error, shown) => {
  act(() => Toast.errorHandle(error));
  expect(texts()).toEqual(shown);
});

test('the busy overlay stays until its last user leaves', () => {
  const isBusy = () => screen.queryByLabelText('加载中') !== null;
  act(() => {
    // A hide without a show must not count: at -1, two shows and a hide would end at 0.
    Loading.hide();
    Loading.show();
    Loading.show();
    Loading.hide();
  });
  expect(isBusy()).toBe(true);
  act(Loading.hide);
  expect(isBusy()).toBe(false);
});
