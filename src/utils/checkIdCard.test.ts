/*
 * Runs `checkIdCard` over fixed numbers of both lengths, then over birth years relative to today,
 * for which the fitting last character is found by trial.
 */
import { checkIdCard } from './checkIdCard';

test.each([
  ['11010519491231002X', true],
  ['110105491231002', true],
  ['110105491231009', true], // the old form has no check character
  ['11010519491231002x', false],
  ['110105194912310021', false],
  ['100105194912310020', false], // region
  ['110105199002300024', false], // 30 February
  ['110105491331002', false], // month 13
  ['1101051949123100', false],
  ['', false],
])('%s is valid: %s', (number, valid) => {
  expect(checkIdCard(number)).toBe(valid);
});

test('a birth year out of a human life fails although the check character fits', () => {
  const characters = '10X98765432';
  // Exactly one of the eleven characters fits the sum of each year, so when all of them fail, the
  // birth date is the reason.
  const withBirthYear = (year: number) => [...characters].some(last => checkIdCard(`110105${year}1231002${last}`));
  expect(withBirthYear(1890)).toBe(false);
  expect(withBirthYear(new Date().getFullYear() + 1)).toBe(false);
  expect(withBirthYear(1949)).toBe(true);
});
