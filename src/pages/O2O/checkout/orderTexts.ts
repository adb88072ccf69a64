import type { OtoOrderConfirmLine } from '~/services/otoOrderApi';
import type { Amount } from '~/services/userCenterTypes';
import { isEmpty } from '~/utils/checks';
import { money, plainMoney } from '~/utils/money';
import type { CouponChoice } from '../coupon/GoodsCouponStore';

export const couponText = ({ coupon_condition_money, coupon_amount }: CouponChoice) =>
  isEmpty(coupon_condition_money) || isEmpty(coupon_amount) ? '未选择优惠券' : `满${coupon_condition_money}减${coupon_amount}`;

/** What a goods row says about the points that it takes; nothing when it takes none. */
export function creditLine({ credit, use }: OtoOrderConfirmLine['credit'], rebate_mode: number, name: string) {
  if (money(credit).eq(0)) return undefined;
  const count = `${plainMoney(credit)}个`;
  const isUsed = Number(use) === 1;
  if (rebate_mode === 2) return isUsed ? { title: `使用${name}数`, count } : undefined;
  return isUsed ? { title: `${name}抵扣数`, count } : { title: `${name}抵扣不足` };
}

/** How long a worker has done the job, told in months. */
export function experienceText(months: Amount) {
  const years = Math.floor(Number(months) / 12);
  return years >= 1 ? `${years}年` : `${months}月`;
}
