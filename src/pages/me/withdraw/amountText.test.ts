/*
 * Runs amountFault at the edges of its rules, with a fixed balance of 99.90.
 */
import { noWithdrawal } from '~/services/withdrawApi';
import { amountFault } from './amountText';

test.each([
  ['', '10', '请先输入提现金额'],
  ['0.', '10', '提现金额不能为0'],
  ['9.99', '10', '提现金额不得小于10元'],
  ['10', '10', undefined],
  ['0.01', '', undefined],
  ['0.01', '无', undefined],
  ['99.9', '10', undefined],
  ['99.91', '10', '提现余额不足'],
])('%s with a minimum of "%s": %s', (text, withdrawal_min_amount, fault) => {
  // 99.9 equals the balance and passes; 99.91 is one cent over.
  expect(amountFault(text, { ...noWithdrawal, withdrawal_min_amount, whole_money: '99.90' })).toBe(fault);
});
