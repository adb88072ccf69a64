/*
 * Checks the field rules and the grouping of mobile numbers through tables of values, mostly at
 * the edges of the allowed lengths.
 */
import { type FieldKey, getTip, groupMobile } from './fieldRules';

it.each<[FieldKey, string, boolean]>([
  ['mobile', '', true],
  ['mobile', '1380000000', false],
  ['mobile', '13800000000', true],
  ['mobile', '1380000000000', true], // pasted with a country code
  ['sms_code', '123', false],
  ['sms_code', '1234', true],
  ['sms_code', '12345', false],
  ['password', 'abc12', false],
  ['password', 'abc123', true],
  ['password', 'a1_-!?#$%^&*', true],
  ['password', 'abcdefghijklm', false],
  ['password', 'abc 123', false],
  ['password', 'abc123密', false],
  ['username', '', false],
])('%s "%s" passes: %s', (key, value, passes) => {
  // An empty tip stands for a pass, so this suits only fields whose rule has a tip text.
  expect(getTip(key, value) === '').toBe(passes);
});

// The first gap comes with the fourth digit and the second with the eighth; twelve digits are left
// ungrouped.
it.each([
  ['138', '138'],
  ['1380', '138 0'],
  ['1380000', '138 0000'],
  ['13800001', '138 0000 1'],
  ['13800001234', '138 0000 1234'],
  ['138000012345', '138000012345'],
])('shows %s as %s', (digits, shown) => expect(groupMobile(digits)).toBe(shown));
