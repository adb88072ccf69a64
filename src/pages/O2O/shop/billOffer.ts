/*
 * Turns a shop's record into the texts that promote paying in the app. A text that doesn't apply
 * is undefined. The mode is compared as a number, so "2" and 2 are alike.
 */
import type { OtoShopDetail } from '~/services/otoShopApi';
import type { Amount } from '~/services/userCenterTypes';

interface Mode {
  /** 2: the points pay back; else they offset the price. */
  rebateMode: Amount;
  isAudit: boolean;
}

/** What paying the bill in the app brings. */
export function billOffer(shop: OtoShopDetail, { rebateMode, isAudit }: Mode) {
  const { deduct, credit_deduct, credit_name, has_red_bag, red_bag_amount, average_bill_deduct } = shop;
  const paysBack = Number(rebateMode) === 2;
  const tag = !paysBack ? `${credit_name ?? ''}${deduct}折` : has_red_bag ? '随机获得超大红包' : `商家返现${credit_deduct}%`;
  // Unreadable text becomes NaN, which fails `saving > 0` and hides the saving just as "0.00"
  // does.
  const saving = Number.parseFloat(String(average_bill_deduct));
  return {
    tag: Number(deduct) < 10 && !isAudit ? tag : undefined,
    saving: paysBack && !has_red_bag && saving > 0 ? `人均可省￥${average_bill_deduct}` : undefined,
    pool: paysBack && has_red_bag ? `商家已设立${red_bag_amount}红包池` : undefined,
  };
}
