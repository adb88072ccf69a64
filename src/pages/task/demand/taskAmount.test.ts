/*
 * Checks the amount rules at their edges: what may stand while it is typed, which fault is told,
 * and what the total comes to.
 */
import { amountFault, totalPayable } from './taskAmount';

test.each(
  [
    ['', '0', '0.', '12.5', '999999.99'].map(text => [text, undefined] as const),
    [
      ['012', '金额错误请重新输入'],
      ['.5', '金额错误请重新输入'],
      ['1.234', '金额错误请重新输入'],
      ['123456.789', '金额错误请重新输入'],
      ['1000000', '金额不可大于等于一百万'],
    ] as const,
  ].flat(),
)('the amount "%s" while it is typed', (text, fault) => {
  expect(amountFault(text)).toBe(fault);
});

// 33.33 with 6 percent is 35.3298; the expected 35.32 shows that it is cut, not rounded.
test.each([
  [['100'], 6, '106'],
  [['33.33'], 6, '35.32'],
  [['12.34'], 5.5, '13.01'],
  [['10.05'], 0, '10.05'],
  // In floating-point numbers each of these loses a cent.
  [['121'], 6, '128.26'],
  [['3.8'], '5', '3.99'],
  [['2.01'], 0, '2.01'],
  [['', '20.', '0.5'], 0, '20.5'],
])('%j with %s percent on top costs %s', (amounts, rate, total) => {
  expect(totalPayable(amounts, rate)).toBe(total);
});
