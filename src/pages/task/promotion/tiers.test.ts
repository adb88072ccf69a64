/*
 * Checks the arithmetic of the tiers: bar filling, gain per step and splitting of the time left.
 */
import { getProgress, splitTime, tierGains } from './tiers';

/**
 * Numbers and texts are mixed on purpose, as both types allow either. Four copies lie halfway from
 * 3 to 5: (1 + 0.5) / 4 = 0.375.
 */
const tiers = [3, '5', 8, 12].map((goods_num, index) => ({ goods_num, red_packet: ['12.00', '18.00', '40.00', '40.1'][index] ?? '' }));

test.each([
  [0, 0],
  [3, 0.25],
  [4, 0.375],
  [5, 0.5],
  [12, 1],
  [30, 1],
])('%i copies fill %f of the bar', (value, part) => {
  expect(getProgress(tiers, value)).toBeCloseTo(part, 10);
});

test('each step tells what it adds', () => {
  expect(tierGains(tiers)).toEqual([12, 6, 22, 0.1]);
});

const day = 86400;
test.each([
  [2 * day - 1, 0, '47:59:59'],
  [2 * day, 2, '00:00:00'],
  [3 * day + 4 * 3600, 3, '04:00:00'],
])('%i seconds are %i days and %s', (seconds, days, time) => {
  expect(splitTime(seconds)).toEqual({ days, time });
});
