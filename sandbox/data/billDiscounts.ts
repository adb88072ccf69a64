/** What a shop offers to those who pay a bill there. */
import type { Params } from '../protocol';
import { shopById } from './shops';

/** As the merchant saves it: all of its fields are texts. */
export interface BillDiscount extends Params {
  id: string;
  title: string;
  credit_switch: string;
  /** Percent of the bill that points can pay. */
  credit_deduct: string;
  commission_rate: string;
  valid_time: { week: string[]; time_start: string; time_end: string };
  is_forbidden: string;
  description: string;
  /** 1 plain, 2 with a red envelope out of `amount_pool`. */
  type: string;
  amount_pool: string;
}

export function startDiscounts(shop_id: number): BillDiscount[] {
  const { bill, has_red_bag } = shopById(shop_id);
  if (typeof bill === 'string') return [];
  return [
    {
      id: String(shop_id),
      title: '到店买单优惠',
      credit_switch: '1',
      credit_deduct: String(bill.credit_deduct),
      commission_rate: '5',
      valid_time: { week: [...'1234567'], time_start: '10:00', time_end: '22:00' },
      is_forbidden: '0',
      description: '特价菜、酒水不参与优惠',
      type: has_red_bag ? '2' : '1',
      amount_pool: has_red_bag ? '500' : '',
    },
  ];
}

/** The one that buyers get. */
export const currentDiscount = ({ discounts }: { discounts: BillDiscount[] }) => discounts.find(({ is_forbidden }) => is_forbidden !== '1');

/** In short, for the shop's page and its poster. */
export function billOffer(shop: { discounts: BillDiscount[] }) {
  const credit_deduct = Number(currentDiscount(shop)?.credit_deduct ?? 0);
  return { checkBill: Number(Boolean(currentDiscount(shop))), credit_deduct, deduct: 10 - credit_deduct / 10 };
}

const dayNames = '一二三四五六日';

export function discountTip({ valid_time: { week, time_start, time_end }, description }: BillDiscount) {
  const days = week.map(day => `周${dayNames[Number(day) - 1]}`);
  return { week: days.length === 7 ? '周一至周日' : days.join('、'), time: `${time_start}-${time_end} 可用`, description };
}
