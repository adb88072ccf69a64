import type { OtoRefundRequest, refundReasons } from '~/services/o2oRefundService';
import { OtoGoodsType } from '~/services/otoOrderCodes';
import type { OtoOrderGoodsItem } from '~/services/otoOrderTypes';
import type { Amount } from '~/services/userCenterTypes';
import { fixedMoney, money, plainMoney } from '~/utils/money';

export type AfterSaleGoodsLine = Pick<
  OtoOrderGoodsItem,
  'goods_image' | 'goods_title' | 'goods_num' | 'goods_sku_spec' | 'express_amount' | 'id'
>;

/** Which goods a refund is about, for the screens from its request to its record. */
export interface RefundKeys {
  order_id: number | string;
  /** 0: the whole order. */
  goods_id: number | string;
  goods_sku_id: number | string;
}

export interface RefundParams extends RefundKeys {
  list: AfterSaleGoodsLine[];
  /** Paid for what the request is about. */
  pay_amount: Amount;
  /** The goods are used in the shop, or the request is for the whole order. */
  isToUsed?: boolean;
  /** The goods are not shipped yet. */
  isToDelivered?: boolean;
  /** Only what is not used yet is refunded. */
  isWriteOff?: boolean;
  /** All lines of the order. */
  orderGoods?: OtoOrderGoodsItem[];
}

/** A refund before the goods are used or shipped, one without and one with their return. Each has a route of its name. */
export type RefundFormName = 'AfterSale' | 'ToBeReceived' | 'Refunds';

/** What a refund before use gives back. Without a count for the rest of a line it is all of it. */
export function refundable({ list, pay_amount, isWriteOff, orderGoods = [] }: RefundParams): { count?: number; amount: string } {
  const whole = plainMoney(pay_amount);
  if (!isWriteOff) return { count: list[0]?.goods_num, amount: whole };
  const line = orderGoods.find(({ id }) => id === list[0]?.id);
  if (!line) return { amount: '0' };
  const { goods_num, remain_goods_num, goods_type } = line;
  if (goods_type === OtoGoodsType.service || remain_goods_num === undefined || !goods_num) return { count: goods_num, amount: whole };
  // Halves of a cent go up, which they only do before the division cuts them.
  return { count: remain_goods_num, amount: plainMoney(fixedMoney(money(pay_amount).times(remain_goods_num).div(goods_num))) };
}

/** As the buyer names them; they are sent as 1 and 2. */
export const goodsStates = ['未收到货', '已收到货'];
export type GoodsStatus = OtoRefundRequest['goods_status'];

export type ReasonList = keyof typeof refundReasons;

export function reasonList(form: RefundFormName, { isToUsed }: Pick<RefundParams, 'isToUsed'>, status?: GoodsStatus): ReasonList {
  if (form === 'AfterSale') return isToUsed ? 'beforeUse' : 'beforeShipping';
  if (form === 'Refunds') return 'returned';
  return status === 2 ? 'received' : 'notReceived';
}

/** What the buyer has filled in. */
export interface RefundChoice {
  /** Asked for a refund without return only. */
  status?: GoodsStatus;
  reason: number;
  description: string;
  pictures: readonly string[];
  amount: string;
}

export function refundRequest(form: RefundFormName, params: RefundKeys, choice: RefundChoice): OtoRefundRequest {
  const { status, reason, description, pictures, amount } = choice;
  const isReturn = form === 'Refunds';
  return {
    order_id: params.order_id,
    goods_id: params.goods_id,
    sku_id: params.goods_sku_id,
    type: isReturn ? 2 : 1,
    goods_status: isReturn ? 2 : (status ?? 1),
    reason,
    description,
    image_list: pictures,
    ...(form !== 'AfterSale' && { request_amount: amount }),
  };
}
