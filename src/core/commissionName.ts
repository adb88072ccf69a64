import { appStore } from './appStore';

export type CommissionKind = 'share' | 'self';

/** What the operator calls the earnings from sharing goods and from buying them oneself. */
export function commissionName(kind: CommissionKind) {
  const names = appStore.appConfig.commission_name;
  // The server sends the mode as a number or as text.
  const isDiscount = Number(appStore.creditConfig.app_config_credit.rebate_mode) === 1;
  if (kind === 'share') return isDiscount ? names.discount_share_commission : names.return_money_share_commission_name;
  return isDiscount ? names.discount_self_buy_commission_name : names.return_money_self_buy_commission_name;
}
