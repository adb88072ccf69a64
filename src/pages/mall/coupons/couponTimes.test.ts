/*
 * Holds `expiryText` to a fixed now, noon on 31 January 2024, so that tomorrow lies in another
 * month and each wording is met once on its side of the limits.
 */
import { expiryText } from './couponTimes';

/**
 * Takes months from 1, where `Date` counts from 0, and gives Unix seconds in local time.
 */
const at = (month: number, day: number, hour = 0, minute = 0) => new Date(2024, month - 1, day, hour, minute).getTime() / 1000;

test.each([
  ['three days ahead', at(2, 3, 12), '到期时间：2024-02-03'],
  ['two days and an hour ahead', at(2, 2, 13), '距到期仅剩2天'],
  ['tomorrow, in another month', at(2, 1, 9, 30), '明日：09:30 即将到期'],
  ['tomorrow, more than a day ahead', at(2, 1, 23, 59), '明日：23:59 即将到期'],
  ['today', at(1, 31, 18), '今日：18:00 即将到期'],
  ['yesterday', at(1, 30, 18), ''],
])('a coupon that ends %s', (_, end, text) => {
  expect(expiryText(end, at(1, 31, 12))).toBe(text);
});
