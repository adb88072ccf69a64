/*
 * Checks the date, count, rating and pairing functions against fixed texts and numbers.
 */
import { datefmt, getDoubleList, numfmt, parserDateString, RateVlue } from './format';

/**
 * Local time in seconds, with the month counted from 0: `at(2021, 2, 5)` is 5 March. Both sides of
 * a comparison use the machine's time zone, so the expected texts don't depend on it.
 */
const at = (...parts: [number, number, number, number?, number?, number?]) => new Date(...parts).getTime() / 1000;

test.each([
  [undefined, '2021-03-05 14:05:09'],
  ['M/d', '3/5'],
  ['yy', '21'],
  ['hh:mm', '14:05'],
  ['dd 日 dd', '05 日 dd'],
  ['q', '1'],
])('a date in the form %s', (pattern, text) => {
  expect(datefmt(at(2021, 2, 5, 14, 5, 9), pattern)).toBe(text);
  expect(datefmt(String(at(2021, 2, 5, 14, 5, 9)), pattern)).toBe(text);
});

test.each([
  ['2021-03-05 10:00:30', at(2021, 2, 5, 10, 0, 30)],
  ['2021/3/5 9:07', at(2021, 2, 5, 9, 7)],
  ['2021-03-05', at(2021, 2, 5)],
  ['2021-03-05 10:00:30.5', at(2021, 2, 5, 10, 0, 30) + 0.5],
  ['2021-13-05', Number.NaN],
  ['soon', Number.NaN],
])('the local time of %s', (text, seconds) => {
  // `toBe` compares as `Object.is` does, so NaN matches NaN.
  expect(parserDateString(text)).toBe(seconds);
});

// `toFixed` rounds the binary value: 1.25 is exact and goes up to 1.3, while 1.15 is stored
// slightly below and gives 1.1. A negative count is under the limit of 10000 and comes back as a
// number.
test.each([
  [9999, 9999],
  ['12345', '1.2w'],
  [12500, '1.3w'],
  [11500, '1.1w'],
  [10000, '1.0w'],
  [99999, '10.0w'],
  [-20000, -20000],
  [undefined, 0],
  ['many', 0],
])('the count %s is written %s', (value, text) => {
  expect(numfmt(value)).toBe(text);
});

test.each([
  [4, 4],
  ['3.7', 4],
  ['3', 3],
  [0.1, 0.5],
  [4.5, 4.5],
  [4.51, 5],
])('the rating %s goes up to %s', (value, rating) => {
  expect(RateVlue(value)).toBe(rating);
});

test('a list in pairs keeps its last odd element', () => {
  expect(getDoubleList([1, 2, 3, 4, 5])).toEqual([[1, 2], [3, 4], [5]]);
  expect(getDoubleList([])).toEqual([]);
});
