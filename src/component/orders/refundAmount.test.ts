/*
 * Pins down what `typedAmount` keeps of a typed text and when it refuses it.
 */
import { typedAmount } from './refundAmount';

// Undefined means refused; '' means that nothing usable was typed.
it.each([
  ['.5', ''],
  ['0123', '0'],
  ['0.5', '0.5'],
  ['12.', '12.'],
  ['1..5', '1.5'],
  ['1.2.3', '1.23'],
  ['12.345', '12.34'],
  ['5a', '5'],
  ['¥500', '500'],
  ['600', undefined],
  ['600元', undefined],
  ['¥', ''],
])('reads "%s" as %j', (typed, amount) => expect(typedAmount(typed, '500.00')).toBe(amount));

// `Number(undefined)` is NaN, and no comparison with NaN is true.
it('knows no limit without a quote', () => expect(typedAmount('9999', undefined)).toBe('9999'));
