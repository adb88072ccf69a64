/*
 * Pins down when `withAsyncLock` lets a call through, on a fake clock: by default the 300 ms run
 * from the end of the work, with `fromStart` from the call.
 */
import { withAsyncLock } from './asyncLock';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a burst of taps acts once, and again 300 ms after the end, also after a failure', async () => {
  const action = jest.fn((fails: boolean) => (fails ? Promise.reject(new Error('lost')) : Promise.resolve('done')));
  const press = withAsyncLock(action);

  // Calls that are turned away resolve to undefined at once and aren't queued.
  expect(await Promise.all([press(false), press(false), press(false)])).toEqual(['done', undefined, undefined]);
  jest.advanceTimersByTime(299);
  await press(false);
  expect(action).toHaveBeenCalledTimes(1);

  jest.advanceTimersByTime(1);
  // The failure doesn't reach the caller, and the lock opens again after it.
  expect(await press(true)).toBeUndefined();
  jest.advanceTimersByTime(300);
  expect(await press(false)).toBe('done');
});

test('counted from the call, a double tap acts once and the tap after longer work acts', async () => {
  const action = jest.fn((length: number) => new Promise(resolve => setTimeout(resolve, length)));
  const press = withAsyncLock(action, { fromStart: true });

  void press(10);
  await jest.advanceTimersByTimeAsync(200);
  // The work ended at 10 ms, but at 200 ms the lock still holds.
  void press(10);
  expect(action).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(100);

  void press(2000);
  await jest.advanceTimersByTimeAsync(2000);
  // The 300 ms passed during the work, so no further wait follows its end.
  void press(10);
  expect(action).toHaveBeenCalledTimes(3);
});
