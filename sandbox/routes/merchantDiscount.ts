/*
 * Lists, adds and saves a shop's bill discounts. Adding and saving both pass through
 * `sentDiscount`, which refuses bad input and brings the weekdays into one form before the shop's
 * list is touched. The list sends `valid_time` as JSON text, though it is kept as an object.
 */
import { type MerchantCall, Refusal, type Routes } from '../call';
import type { BillDiscount } from '../data/billDiscounts';

function sentDiscount(call: MerchantCall): BillDiscount {
  if (!call.text('title').trim()) throw new Refusal(422, { title: '买单优惠名称不能为空' });
  if (call.text('type') === '2' && !call.number('amount_pool')) throw new Refusal(422, { amount_pool: '红包池金额不可为0' });
  // A sum of exactly 100 still passes.
  if (call.number('commission_rate') + call.number('credit_deduct') > 100) throw new Refusal(422, '推广费与使用比例之和不可超过100%');
  const sent = call.params as BillDiscount;
  // A form can't tell of an empty list.
  const { week = [] } = sent.valid_time;
  // Weekdays may arrive as text, whatever the type says: '1,3' becomes ['1', '3'].
  return { ...sent, valid_time: { ...sent.valid_time, week: typeof week === 'string' ? String(week).split(',') : week } };
}

export const merchantDiscountRoutes: Routes = {
  merchant: {
    'GET /api/check-bill/list': ({ shop }) => shop.discounts.map(item => ({ ...item, valid_time: JSON.stringify(item.valid_time) })),
    'POST /api/check-bill/add': call => {
      // The id comes last to win over a sent one: shop 501 with two discounts gives '5012'.
      call.shop.discounts.push({ ...sentDiscount(call), id: String(call.shop.id * 10 + call.shop.discounts.length) });
      return true;
    },
    'POST /api/check-bill/save': call => {
      const old = call.shop.discounts.find(({ id }) => id === call.text('id'));
      if (!old) throw new Refusal(404, '买单优惠不存在');
      // The check runs before anything is assigned, so a refusal leaves the old discount whole.
      Object.assign(old, sentDiscount(call));
      return true;
    },
  },
};
