import type { ShopOrder, ShopOrderGoodsLine } from '../shopOrderTypes';

type Requests = readonly ShopOrder['orderRefund'][number][];

/** A line's after-sale request. Two specs of one goods have the same id: their states tell them apart. */
export function refundRecordOf({ goods_id, refund_status }: Pick<ShopOrderGoodsLine, 'goods_id' | 'refund_status'>, requests: Requests) {
  const ofGoods = requests.filter(request => String(request.goods_id) === String(goods_id));
  return ofGoods.find(({ status }) => status === refund_status) ?? ofGoods[0];
}
