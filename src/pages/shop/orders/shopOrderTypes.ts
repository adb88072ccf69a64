/**
 * The records of the orders in a merchant's shop. Codes are texts, as in otoOrderCodes; money is in yuan; times are Unix
 * seconds, 0 for what has not happened.
 */
import type { OtoExpressTrack, OtoOrderWorker, OtoReceiver } from '~/services/otoOrderTypes';
import type { Amount } from '~/services/userCenterTypes';

export interface ShopOrderGoodsLine {
  id: number;
  goods_id: number;
  goods_image: string;
  goods_title: string;
  goods_sku_spec: string;
  goods_num: number;
  /** Of the line, in details; lists have `pay_amount`, what was paid for it. */
  goods_amount: Amount;
  pay_amount: Amount;
  goods_type: string;
  source_type: string;
  /** "1": it has an after-sale request. Without one `refund_status` means nothing. */
  is_service: string;
  refund_status: string;
  /** Hot and lucky goods must be shipped by then; a home service is cancelled then. */
  delivery_expire_time: number;
  delivery_expire_day: number;
  /** Of a voucher's validity; of a service, the appointment. */
  use_start_time: number;
  use_end_time: number;
  return_info: string;
  credit_num: number;
  credit_amount: Amount;
}

export interface ShopOrderReceiver extends OtoReceiver {
  detail_address: string;
  province_id?: number | string;
  city_id?: number | string;
  district_id?: number | string;
  province_name?: string;
  city_name?: string;
  district_name?: string;
}

/** A voucher's use in the shop. */
export interface ShopOrderCard {
  order_goods_id: number | string;
  orderGoods: { id: number | string; goods_image: string; goods_title: string; goods_sku_spec: string };
  destroy_goods_num: number;
  remain_goods_num: number;
  use_time: number;
  shop: { name: string };
  operate: { nickname: string };
  no: string;
}

export interface ShopLuckyGroup {
  group_num_total: number;
  pay_num: number;
  process_status: string;
  status: string;
  fail_fully: string;
}

export interface ShopOrder {
  id: number;
  sn: string;
  status: string;
  category: string;
  source_type: string;
  user?: { avatar: string; nickname: string; mobile: string };
  created_at: number;
  payment_at: number;
  /** Shipped, or the service has begun. */
  express_time: number;
  confirm_time: number;
  cancel_time: number;
  evaluate_time: number;
  invalid_at: number;
  /** An unpaid order lapses then; a service under way is confirmed at the other one. */
  payable_time: number;
  finishable_time: number;
  amount: Amount;
  express_amount: Amount;
  coupon_amount: Amount;
  credit_amount: Amount;
  credit_mode: string;
  goods_num: number;
  user_remark: string;
  /** Nothing where the server's can't be read. */
  receiver_address?: ShopOrderReceiver;
  /** "1": by express; any other value: by the merchant. */
  delivery_type: string;
  /** "0": it may not be shipped or served yet. */
  delivery_status: string;
  express_id: number;
  /** Of the company. */
  express_name: string;
  express_no: string;
  is_service: string;
  invalid_type: string;
  /** Lists call them `goods_list`. */
  orderGoods: ShopOrderGoodsLine[];
  orderRefund: { id: number; goods_id: number; status: string }[];
  worker?: OtoOrderWorker;
  orderCard: ShopOrderCard[];
  activityLucky?: ShopLuckyGroup;
  /** By how many seconds the phone's clock is ahead of the server's, for countdowns. */
  clockLead: number;
}

/** An after-sale request. */
export interface ShopRefund {
  id: number;
  no: string;
  /** 1 refund only, 2 with return of the goods. */
  type: number;
  /** 0 waits for the merchant, 1 refunded, 2 refused or ended, 3 return under way; -1 unknown. */
  status: number;
  /** 2: a deadline has decided. */
  audit_type: number;
  /** 1: refused when the goods had come back. */
  refuse_type: number;
  refuse_reason: string;
  amount: Amount;
  goods_num: number;
  goods_type: number;
  /** 1: the buyer has not received the goods. */
  goods_status: number;
  /** A code from 1 to 20. */
  reason: number;
  description: string;
  image_list: string[];
  created_at: number;
  audit_time: number;
  refund_time: number;
  audit_expire_time: number;
  express_expire_time: number;
  confirm_expire_time: number;
  /** Of the return's parcel; 0 before there is one. */
  express_id: number;
  express_name: string;
  express_no: string;
  refund_address: { phone: string };
  order: { status: string };
  refundGoods: ShopRefundGoods[];
  /** In lists. */
  orderGoods: ShopRefundGoods[];
  user: { avatar: string; nickname: string };
  clockLead: number;
}

export interface ShopRefundGoods {
  goods_image: string;
  goods_title: string;
  goods_sku_spec: string;
  goods_num: number;
}

export interface ShopReview {
  score: number;
  content: string;
  /** 0 while the merchant has not answered. */
  reply_time: number;
  reply_content: string;
  images: string[];
}

export interface ShopOrderReviews {
  shop_evaluate: ShopReview & { shop_id: number | string };
  goods_rate: (ShopReview & { goods_id: number | string; goods_image: string; goods_title: string; goods_sku_spec: string })[];
}

/** The way of a parcel, with the company that its number belongs to; `expName` is empty when none claims it. */
export interface ShopExpressTrack extends OtoExpressTrack {
  express_id: number;
}
