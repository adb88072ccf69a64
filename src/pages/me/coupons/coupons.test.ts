/*
 * Checks the texts of timeLeft and the choices of couponState at their limits, with fixed times
 * instead of the clock.
 */
import { timeLeft } from './countdown';
import { couponState } from './couponButton';

const day = 86400;

it.each([
  ['3', 3 * day + 2 * 3600],
  ['1', day],
  ['05:04:09', 5 * 3600 + 4 * 60 + 9.7],
  ['23:59:59', day - 0.1],
  // A month is 30.4375 days long and counts 30: the half day left over adds none.
  ['30', 31 * day],
  ['365', 366 * day],
  ['00:00:00', -5],
])('tells the time left as %s', (text, seconds) => {
  expect(timeLeft(seconds)).toBe(text);
});

/**
 * A fixed moment in Unix seconds, so that starts can be set just before, at or after it.
 */
const now = 1_700_000_000;
// A start equal to now still waits, and so does a coupon without a start, which counts as
// infinitely far off. Waiting goes before received: the coupon that starts at now + 9 is already
// received, yet gives 'wait'.
it.each([
  ['use', { receive_start_time: now - 1, received: '1', can_receive: 0 }],
  ['receive', { receive_start_time: String(now - 1), received: '0', can_receive: '1' }],
  ['upgrade', { receive_start_time: now - 1, received: 0, can_receive: 0 }],
  ['wait', { receive_start_time: now, received: 0, can_receive: 1 }],
  ['wait', { receive_start_time: now + 9, received: 1, can_receive: 1 }],
  ['wait', { received: 0, can_receive: 1 }],
])('offers to %s', (state, coupon) => {
  expect(couponState(coupon as never, now)).toBe(state);
});

// The same coupon gives 'wait' above; isOpen skips the comparison with the start, so a clock that
// still reads the starting second doesn't hold it back.
it('can be taken as soon as the wait is over', () => {
  expect(couponState({ receive_start_time: now, received: 0, can_receive: 1 }, now, true)).toBe('receive');
});
