import { withAsyncLock } from './asyncLock';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a burst of taps acts once, and again 300 ms after the end, also after a failure', async () => {
  const action = jest.fn((fails: boolean) => (fails ? Promise.reject(new Error('lost')) : Promise.resolve('done')));
  const press = withAsyncLock(action);

  expect(await Promise.all([press(false), press(false), press(false)])).toEqual(['done', undefined, undefined]);
  jest.advanceTimersByTime(299);
  await press(false);
  expect(action).toHaveBeenCalledTimes(1);

  jest.advanceTimersByTime(1);
  expect(await press(true)).toBeUndefined();
  jest.advanceTimersByTime(300);
  expect(await press(false)).toBe('done');
});
