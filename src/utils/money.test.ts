/*
 * Compares cutting, rounding and fixed cents for the same amounts, then checks sums, products and
 * quotients reckoned in exact decimals.
 */
import { cutMoney, fixedMoney, money, roundMoney, sumMoney } from './money';

// 1.005 shows the difference: cut it is 1, rounded it is 1.01. Null, infinity and text that is no
// number count as 0.
test.each([
  [39.8, '39.8', '39.8', '39.80'],
  ['19.81', '19.81', '19.81', '19.81'],
  ['12.50', '12.5', '12.5', '12.50'],
  [1.005, '1', '1.01', '1.01'],
  ['0.009', '0', '0.01', '0.01'],
  [-0.001, '0', '0', '0.00'],
  ['+6.80', '6.8', '6.8', '6.80'],
  ['12.', '12', '12', '12.00'],
  [30, '30', '30', '30.00'],
  ['', '0', '0', '0.00'],
  [null, '0', '0', '0.00'],
  ['many', '0', '0', '0.00'],
  [Number.POSITIVE_INFINITY, '0', '0', '0.00'],
])('%p is cut to %s, rounded to %s and fixed as %s', (amount, cut, rounded, fixed) => {
  expect([cutMoney(amount), roundMoney(amount), fixedMoney(amount)]).toEqual([cut, rounded, fixed]);
});

test.each([
  ['three goods that floats would put below 99.90', sumMoney([33.3, '33.30', 33.3]), '99.9'],
  ['a price times a typed number', money('19.9').times(money('3')), '59.7'],
  ['a price times an emptied field', money('19.9').times(money('')), '0'],
  ['a fee of 6 %', money(121).times(106).div(100), '128.26'],
  ['one of three goods', money('10').times(1).div(3), '3.333'],
  ['nothing', sumMoney([]), '0'],
])('%s', (_, amount, text) => {
  // Three places, so that a quotient such as 10 / 3 shows where it is cut: 3.333.
  expect(cutMoney(amount, 3)).toBe(text);
});

test('half a cent of a share goes up', () => {
  // 2.01 / 2 is exactly 1.005, which rounding half up takes to 1.01.
  expect(fixedMoney(money(2.01).div(2))).toBe('1.01');
});
