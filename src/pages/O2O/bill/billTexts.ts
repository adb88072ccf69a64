import type { OtoShopDetail } from '~/services/otoShopApi';
import type { Amount } from '~/services/userCenterTypes';

/** What points bring for a bill: a lower price, money back, or a red envelope. */
export type BillMode = 'discount' | 'cashBack' | 'envelope';

export function billMode(rebateMode: Amount, { has_red_bag }: Pick<OtoShopDetail, 'has_red_bag'>): BillMode {
  if (Number(rebateMode) !== 2) return 'discount';
  return has_red_bag ? 'envelope' : 'cashBack';
}

type Offer = Pick<OtoShopDetail, 'deduct' | 'credit_deduct' | 'has_red_bag'>;

const isGiven = (value: unknown) => value !== undefined && value !== null && value !== '';

/** Beside the name of the offer. */
export function offerTag(mode: BillMode, { deduct, credit_deduct, has_red_bag }: Offer) {
  if (!isGiven(deduct) || Number(deduct) === 10 || has_red_bag) return undefined;
  return mode === 'discount' ? `${Number(deduct)}折` : `${Number(credit_deduct)}%`;
}

/** What the points do for the amount that was typed in. `name`: of the points. */
export function pointsLabel(mode: BillMode, name: string, used: { credit_number: Amount; credit_amount: Amount }) {
  const points = Number(used.credit_number);
  const worth = Number(used.credit_amount);
  if (points === 0) return `暂无${name}${mode === 'discount' ? '可抵扣' : '返现'}`;
  if (mode === 'envelope') return `使用${name}兑换红包`;
  return `${points}${name}${mode === 'discount' ? '抵扣' : '返现'}${worth}元`;
}

/** The offer as the notes tell it. */
export function offerLine(mode: BillMode, name: string, { deduct, credit_deduct }: Offer) {
  if (!isGiven(deduct) || Number(deduct) >= 10) return undefined;
  if (mode === 'envelope') return '随机红包，等你来拿';
  return mode === 'discount' ? `${name}折扣${deduct}（最多）` : `商家返现${credit_deduct}%(最多)`;
}

const askShop = '买单优惠能否与店铺其余优惠同时使用，可向商家咨询';
const invoice = '如需发票，可在您消费时向商家咨询';
const inShop = '买单付款仅限到店支付，请勿提前购买';

export function billRules(mode: BillMode, name: string) {
  if (mode === 'discount') return [askShop, invoice, inShop, `实际可优惠金额为用户实际拥有${name}数来计算优惠金额`];
  const first =
    mode === 'cashBack'
      ? `实际可返现金额为用户实际拥有并使用的${name}数来计算返现金额`
      : `随机红包需使用${name}兑换换取，用的越多越有几率换取大额红包，实际兑换红包所需${name}数限额为商家设定，如有疑问可向商家咨询；`;
  return [first, '返现金额将会在买单付款完成后返现至您的账户余额中', askShop, invoice, inShop];
}
