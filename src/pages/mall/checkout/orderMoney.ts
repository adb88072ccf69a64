import type { OrderPreview, OrderPreviewShop } from '~/services/mallOrderTypes';
import { type Amount, cutMoney, money, roundMoney } from '~/utils/money';

type Preview = Partial<OrderPreview>;

export const isUpgrade = ({ is_upgrade }: Preview) => is_upgrade === 1;
/** A deposit is paid, the rest later. */
export const isBooking = ({ booking_type }: Preview) => booking_type === 2;
export const isDelivered = ({ shipping_type }: Preview) => shipping_type !== 1;

/** A discount above the price of the goods leaves the postage alone. */
const notBelowZero = (amount: ReturnType<typeof money>) => (amount.gt(0) ? amount : money(0));

/** What one shop's part of an order costs. */
export function blockSubtotal(shop: OrderPreviewShop, withPostage: boolean) {
  const reduction = shop.coupon_name === '不使用' ? 0 : shop.coupon_money;
  const price = cutMoney(notBelowZero(money(shop.total_price).minus(money(reduction))));
  return roundMoney(money(price).plus(money(withPostage ? shop.post_fee : 0)), 4);
}

/** Coupons and points may lower the price. */
export const takesDiscounts = (preview: Preview) => !isUpgrade(preview) && !isBooking(preview);
/** Points can pay a part of this order. */
export const canDeduct = (preview: Preview, hasPoints: boolean) => hasPoints && takesDiscounts(preview) && preview.can_credit === 1;

interface Choices {
  couponMoney: Amount;
  usesPoints: boolean;
  /** The user has points at all. */
  hasPoints: boolean;
}

/** What the buyer is to pay, before a payment app's own fees. */
export function orderTotal(preview: Preview, { couponMoney, usesPoints, hasPoints }: Choices) {
  const price = money(preview.total_price);
  if (isBooking(preview)) return price.toFixed();
  const postage = money(preview.total_post_fee);
  if (isUpgrade(preview)) return price.plus(postage).toFixed();
  const deducts = usesPoints && canDeduct(preview, hasPoints) && preview.rebate_mode !== 2;
  const reduced = price.minus(money(couponMoney)).minus(money(deducts ? preview.total_deduction : 0));
  return roundMoney(notBelowZero(reduced).plus(postage), 4);
}

/** As it stands beside the button. */
export const shownTotal = (total: string) => (money(total).gt(0) ? cutMoney(total) : '0');
