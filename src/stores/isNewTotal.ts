import { Toast } from '~/feedback/Toast';
import { type Amount, money, plainMoney } from '~/utils/money';

/** Whether another amount is due than the buyer saw. They are told, and decide once more. */
export function isNewTotal(seen: Amount, due: Amount) {
  if (money(seen).eq(money(due))) return false;
  Toast.show(`应付金额已更新为¥${plainMoney(due)}，请确认后继续`);
  return true;
}
