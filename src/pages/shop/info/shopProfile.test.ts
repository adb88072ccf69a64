/*
 * Checks phonesOf with JSON rows, a plain number, a hyphenated number and an empty text.
 */
import { phonesOf } from './shopProfile';

test.each([
  ['[{"phone":"13800000000"},{"phone":"0731-88886666"}]', ['13800000000', '0731-88886666']],
  ['13800000000', ['13800000000']],
  ['0731-88886666', []],
  ['', []],
])('the phones of %j', (text, phones) => {
  expect(phonesOf(text)).toEqual(phones);
});
