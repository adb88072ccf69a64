/*
 * Checks the sums of a checkout with tables of cases: one shop's subtotal, the total of the order,
 * and the total as shown. Rows start from a shared base and change what they are about.
 */
import type { OrderPreview, OrderPreviewShop } from '~/services/mallOrderTypes';
import { blockSubtotal, orderTotal, shownTotal } from './orderMoney';

/**
 * 44.80 less 5.00 is 39.8, and the postage of 6.00 makes 45.8.
 */
const shop = { total_price: '44.80', coupon_money: '5.00', coupon_name: '满40减5', post_fee: '6.00' } as OrderPreviewShop;

test.each([
  ['the coupon lowers it', shop, true, '45.8'],
  ['a coupon not used does not', { ...shop, coupon_name: '不使用' }, true, '50.8'],
  ['nothing is sent', shop, false, '39.8'],
])('a shop’s subtotal: %s', (_, block, withPostage, expected) => expect(blockSubtotal(block, withPostage)).toBe(expected));

/**
 * With the choices below: 100.10 − 10 − 5.20 + 6.00 = 90.9. Without the points' 5.20 it is 96.1.
 */
const preview: Partial<OrderPreview> = {
  total_price: '100.10',
  total_post_fee: '6.00',
  total_deduction: '5.20',
  can_credit: 1,
  rebate_mode: 1,
};
const choices = { couponMoney: '10', usesPoints: true, hasPoints: true };

// A price of 3 less 15.20 would be negative. It counts as 0, so the postage of 6 remains.
test.each([
  ['all that lowers it', {}, {}, '90.9'],
  ['points switched off', {}, { usesPoints: false }, '96.1'],
  ['a user without points', {}, { hasPoints: false }, '96.1'],
  ['points paid back', { rebate_mode: 2 }, {}, '96.1'],
  ['no points for this order', { can_credit: 0 }, {}, '96.1'],
  ['discounts above the price leave the postage', { total_price: '3' }, {}, '6'],
  ['an upgrade takes neither', { is_upgrade: 1 }, {}, '106.1'],
  ['a deposit alone', { booking_type: 2 }, {}, '100.1'],
])('the total: %s', (_, changes, chosen, expected) =>
  expect(orderTotal({ ...preview, ...changes }, { ...choices, ...chosen })).toBe(expected),
);

// 12.3456 tells cutting from rounding, which would give 12.35.
test.each([
  ['39.8', '39.8'],
  ['12.3456', '12.34'],
  ['-3', '0'],
])('%s is shown as %s', (total, expected) => expect(shownTotal(total)).toBe(expected));
