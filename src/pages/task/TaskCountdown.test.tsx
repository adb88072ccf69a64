/*
 * Checks that the countdown ends once, that an ended task is shown as such at once, and that the
 * timer stops while the screen is covered. Fake timers move the clock and the intervals together.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { TaskCountdown } from './TaskCountdown';

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 2, 1, 10, 0, 0) }));
afterEach(() => jest.useRealTimers());
/**
 * Five seconds after the faked start, in seconds as the component expects. Both are built from
 * local time, so the expected text holds in every time zone.
 */
const endTime = new Date(2024, 2, 1, 10, 0, 5).getTime() / 1000;

it('tells once that the time has run out', async () => {
  const onEnd = jest.fn();
  await render(<TaskCountdown endTime={endTime} status="进行中" onEnd={onEnd} />);
  expect(screen.getByText('2024-03-01 10:00  结束')).toBeTruthy();
  // Goes three ticks past the end, so a timer left running would call onEnd again.
  await act(() => jest.advanceTimersByTime(8000));
  expect(screen.getByText('已于  2024-03-01 10:00  结束')).toBeTruthy();
  expect(onEnd).toHaveBeenCalledTimes(1);
});

it('shows an ended task as ended from the start', async () => {
  await render(<TaskCountdown endTime={endTime} status="已结束" onEnd={jest.fn()} />);
  expect(screen.getByText('已于  2024-03-01 10:00  结束')).toBeTruthy();
});

it('rests while its screen is covered', async () => {
  const onEnd = jest.fn();
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    addListener: (event: string, listener: () => void) => {
      listeners[event] = listener;
      return () => {};
    },
  };
  await render(
    <NavigationContext.Provider value={navigation as never}>
      <TaskCountdown endTime={endTime} status="进行中" onEnd={onEnd} />
    </NavigationContext.Provider>,
  );
  await act(() => listeners.blur?.());
  await act(() => jest.advanceTimersByTime(8000));
  expect(onEnd).not.toHaveBeenCalled();
  await act(() => listeners.focus?.());
  // The new interval first checks after one second; the end is long past by then.
  await act(() => jest.advanceTimersByTime(1000));
  expect(onEnd).toHaveBeenCalledTimes(1);
});
