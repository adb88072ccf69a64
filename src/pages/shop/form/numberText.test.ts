/*
 * Checks a table of typed texts against what the number field should then show, for whole numbers,
 * one or two decimals and upper limits.
 */
import { type NumberTextRules, numberText } from './numberText';

const whole = { isInteger: true };
/**
 * The limit is on the value: '100' passes, while '100.5' gives undefined, which means refused.
 */
const percent = { nextMaxValue: 100 };

test.each<[typed: string, shown: string | undefined, rules: NumberTextRules]>([
  ['1.5', '15', whole],
  ['07', '0', whole],
  ['-12', '12', whole],
  ['.5', '', whole],
  ['', '', whole],
  ['012.5', '0.5', {}],
  ['00.5', '0.5', {}],
  ['1..2.3', '1.23', {}],
  ['12.345', '12.34', {}],
  ['12.', '12.', {}],
  ['.5', '', {}],
  ['a.5', '.5', {}],
  ['3.75', '3.7', { isTwoDecimal: false }],
  ['100', '100', percent],
  ['100.5', undefined, percent],
  ['99999999', '99999999', {}],
  ['100000000', undefined, {}],
])('%s is taken as %s', (typed, shown, rules) => {
  expect(numberText(typed, rules)).toBe(shown);
});
