/*
 * Pins down how a span is split into days, hours, minutes and seconds once two seconds are taken
 * off: 45 s over the minute come out as 43, and 5 s below zero as -7.
 */
import { timeCount } from './timeCount';

test.each([
  ['2021-03-05 10:00:00', '2021-03-06 12:30:45', { day: 1, hours: 2, minutes: 30, seconds: 43 }],
  ['2021-03-05 10:00:05', '2021-03-05 10:00:00', { day: -1, hours: -1, minutes: -1, seconds: -7 }],
  // 59.6 s are a full minute, never 60 seconds.
  ['2021-03-05 10:00:00', '2021-03-05 10:01:01.600', { day: 0, hours: 0, minutes: 1, seconds: 0 }],
])('from %s to %s', (start, end, count) => {
  expect(timeCount(start, end)).toEqual(count);
});

test('counts up to now without an end', () => {
  // The clock stands at 5 March, 32 s after the start, which leaves 30.
  jest.useFakeTimers({ now: new Date(2021, 2, 5, 10, 0, 32) });
  expect(timeCount('2021-03-05 10:00:00')).toEqual({ day: 0, hours: 0, minutes: 0, seconds: 30 });
  jest.useRealTimers();
});
