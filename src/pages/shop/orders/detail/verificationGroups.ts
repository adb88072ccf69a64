/*
 * Sorts the flat list of voucher uses into one group for each goods line, in a single pass from
 * the end of the list.
 */
import type { ShopOrderCard } from '../shopOrderTypes';

export interface ShopVerificationGroup {
  order_goods_id: ShopOrderCard['order_goods_id'];
  operate_id: ShopOrderCard['orderGoods']['id'];
  operate_goods_image: string;
  operate_goods_title: string;
  goods_sku_spec: string;
  listInfo: ShopOrderCard[];
}

/** The uses of an order's vouchers for each goods line, the latest first; the server's list ends with it. */
export function verificationGroups(cards: readonly ShopOrderCard[]) {
  // A Map keeps the order in which keys were added, so the group with the latest use comes first.
  // Keys are strings, as 1 and '1' would be two keys.
  const groups = new Map<string, ShopVerificationGroup>();
  // toReversed makes a copy, so the order's own list stays as it is.
  for (const card of cards.toReversed()) {
    const { order_goods_id, orderGoods } = card;
    const group = groups.get(String(order_goods_id));
    if (group) group.listInfo.push(card);
    else
      groups.set(String(order_goods_id), {
        order_goods_id,
        operate_id: orderGoods.id,
        operate_goods_image: orderGoods.goods_image,
        operate_goods_title: orderGoods.goods_title,
        goods_sku_spec: orderGoods.goods_sku_spec,
        listInfo: [card],
      });
  }
  return [...groups.values()];
}
