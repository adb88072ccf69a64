/*
 * Pins the order of the checks in passwordFault: an empty field comes before a mismatch, and a
 * mismatch before a bad format.
 */
import { passwordFault } from './ModifyPassword';

test.each([
  ['abc123', '', '请填写您的新密码！'],
  ['abc', 'abd', '两次密码不一致'],
  ['abc12', 'abc12', '请输入6-12位字母、数字的密码'],
  ['abc_123', 'abc_123', '请输入6-12位字母、数字的密码'],
  ['密码abc123', '密码abc123', '请输入6-12位字母、数字的密码'],
  ['abc123', 'abc123', undefined],
])('%s and %s', (password, confirmation, fault) => {
  expect(passwordFault(password, confirmation)).toBe(fault);
});
