import type { WithdrawalInfo } from '~/services/withdrawApi';
import { money } from '~/utils/money';

/** What an amount field keeps of the typed text. */
export function filterAmount(typed: string) {
  if (typed.startsWith('.')) return '';
  const plain = typed.replace(/^0\d+/, '0').replace(/[^\d.]/g, '');
  const [yuan = '', ...decimals] = plain.split('.');
  return decimals.length > 0 ? `${yuan}.${decimals.join('').slice(0, 2)}` : yuan;
}

/** Why the amount can't be withdrawn. */
export function amountFault(text: string, { withdrawal_min_amount, whole_money }: WithdrawalInfo) {
  const amount = money(text);
  if (text === '') return '请先输入提现金额';
  if (amount.eq(0)) return '提现金额不能为0';
  if (amount.lt(money(withdrawal_min_amount))) return `提现金额不得小于${withdrawal_min_amount}元`;
  return amount.gt(money(whole_money)) ? '提现余额不足' : undefined;
}
