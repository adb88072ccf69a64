/*
 * Checks a withdrawal form against the shop's wallet and returns the first fault as text, or
 * undefined when it passes.
 */
import type { ShopWalletInfo } from '~/services/shopWalletApi';
import { money } from '~/utils/money';

export interface Withdrawal {
  account: string;
  account_name: string;
  amount: string;
}

/** Why the money can't be paid out. */
export function withdrawalFault({ account, account_name, amount }: Withdrawal, wallet: ShopWalletInfo) {
  const { shop_minimum_withdrawal: least } = wallet;
  // An amount equal to the minimum passes; an empty minimum lets 9.99 through.
  if (money(amount).lt(money(least))) return `提现金额不得小于${least}元`;
  if (money(amount).gt(money(wallet.money))) return '提现余额不足';
  if (!account_name) return '请输入支付宝验证姓名';
  if (!account) return '请输入支付宝账号';
  return undefined;
}
