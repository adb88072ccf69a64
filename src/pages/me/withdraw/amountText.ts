/*
 * Checks a typed amount against the minimum and the balance and returns the first fault as display
 * text, or undefined.
 */
import type { WithdrawalInfo } from '~/services/withdrawApi';
import { money } from '~/utils/money';

/** Why the amount can't be withdrawn. */
export function amountFault(text: string, { withdrawal_min_amount, whole_money }: WithdrawalInfo) {
  const amount = money(text);
  if (text === '') return '请先输入提现金额';
  if (amount.eq(0)) return '提现金额不能为0';
  // Strictly less: with a minimum of 10, "10" passes.
  if (amount.lt(money(withdrawal_min_amount))) return `提现金额不得小于${withdrawal_min_amount}元`;
  return amount.gt(money(whole_money)) ? '提现余额不足' : undefined;
}
