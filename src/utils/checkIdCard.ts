/**
 * Tests a number by its form, region, birth date and check character, and stops at the first
 * failure. The form must come first, since the later steps cut the text at fixed places and read
 * the pieces as numbers.
 */
const provinces = new Set(
  '11 12 13 14 15 21 22 23 31 32 33 34 35 36 37 41 42 43 44 45 46 50 51 52 53 54 61 62 63 64 65 71 81 82 91'.split(' '),
);
const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const checkCharacters = '10X98765432';

function isBirthDate(year: number, month: number, day: number) {
  // `Date` rolls an impossible day over: 30 February 1990 becomes 2 March, so the comparison of
  // month and day below fails.
  const date = new Date(year, month - 1, day);
  const age = new Date().getFullYear() - year;
  return date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day && age >= 0 && age <= 130;
}

/** Checks a mainland identity card number: 18 characters, or the old form of 15 digits, which has no check character. */
export function checkIdCard(number: string) {
  const isOld = /^\d{15}$/.test(number);
  if (!isOld && !/^\d{17}[\dX]$/.test(number)) return false;
  if (!provinces.has(number.slice(0, 2))) return false;

  const birth = isOld ? `19${number.slice(6, 12)}` : number.slice(6, 14);
  if (!isBirthDate(Number(birth.slice(0, 4)), Number(birth.slice(4, 6)), Number(birth.slice(6)))) return false;

  // For 11010519491231002X the sum is 167, 167 % 11 is 2, and the check character at index 2 is X.
  // With 15 digits the sum is NaN, but `isOld` then settles the result before it is used.
  const sum = weights.reduce((total, weight, index) => total + weight * Number(number[index]), 0);
  return isOld || number[17] === checkCharacters[sum % 11];
}
