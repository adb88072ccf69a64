import type { SpecResult } from '~/component/spec/specChoice';
import { type OtoGoodsDetail, OtoGoodsType } from '~/services/otoGoodsTypes';
import type { OtoOrderGoodsLine, OtoOrderRequest } from '~/services/otoOrderApi';

type Id = number | string;

export interface Purchase {
  goods: OtoGoodsDetail;
  /** `id` 0 for goods without specs. */
  choice: SpecResult;
  num: number;
  /** Of the shipping address; 0: none. */
  address_id: Id;
  /** The user's points; undefined while nobody has asked for them. */
  points?: number | string;
  worker_id?: Id;
}

/** Service goods are ordered in a category of their own. */
const categories: Record<number, number> = { [OtoGoodsType.inStore]: 1, [OtoGoodsType.delivered]: 2, [OtoGoodsType.service]: 6 };

function lineOf({ goods, choice, num, points }: Purchase) {
  return {
    goods_id: goods.id,
    num,
    coupon_id: 0,
    use_credit: points !== undefined && Number(points) === 0 ? 0 : 1,
    remark: '',
    sku_info: choice,
    sku_id: choice.id,
    goods_type: goods.type,
    shop_id: goods.shop_id,
    goods_sku: goods.sku_list,
  } as OtoOrderGoodsLine;
}

const addressOf = ({ goods, address_id }: Purchase) => (goods.type === OtoGoodsType.inStore ? 0 : Number(address_id));

/** An order of regular goods. The checkout refuses the empty one of an unknown kind. */
export function regularOrder(purchase: Purchase): OtoOrderRequest | Record<string, never> {
  const { type } = purchase.goods;
  const category = categories[type];
  if (!category) return {};
  const worker = type === OtoGoodsType.service ? { worker_id: purchase.worker_id ?? 0 } : {};
  return { goods_list: [{ ...lineOf(purchase), ...worker }], category, address_id: addressOf(purchase) };
}

export const hotOrder = (purchase: Purchase): OtoOrderRequest => ({
  goods_list: [lineOf(purchase)],
  category: purchase.goods.type,
  address_id: addressOf(purchase),
});

/** One piece of the first SKU. */
export function luckyOrder(purchase: Omit<Purchase, 'choice' | 'num'>): OtoOrderRequest {
  const { goods, address_id } = purchase;
  const order = hotOrder({ ...purchase, choice: { id: 0 }, num: 1 });
  const sku_id = goods.sku[0]?.id ?? 0;
  return {
    ...order,
    goods_list: order.goods_list.map(line => ({ ...line, sku_id: sku_id as number })),
    source_type: 2,
    ...(!Number(address_id) && { group_num_total: goods.lucky_info?.group_num_total }),
  };
}
