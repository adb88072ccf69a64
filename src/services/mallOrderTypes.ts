/** The records of mall orders. Money is in yuan, times in Unix seconds. */
import type { Amount } from './userCenterTypes';

/** States of an order. */
export const ZyOrderStatus = {
  unpaid: 1,
  /** Not shipped yet. A finished order when it is one of merchant entry. */
  paid: 2,
  luckyPaid: 21,
  toShip: 22,
  cancelled: 3,
  refunding: 4,
  invalid: 5,
  shipped: 6,
  received: 7,
  finished: 8,
} as const;

export const ZyOrderType = {
  companyEntry: 1,
  personalEntry: 2,
  groupBuy: 4,
  lucky: 5,
  booking: 6,
} as const;

/** Labels of a goods line's after-sale button, by its `refund_status`. */
export const ZyRefundStatus = ['申请售后', '退款中', '售后撤销', '处理中', '已退款', '退款驳回'];

/** An order that opens a merchant's shop. It has no address, coupons or after-sale. */
export const isEntryOrder = ({ type }: { type?: number }) => type === ZyOrderType.companyEntry || type === ZyOrderType.personalEntry;

export interface MallOrderGoodsLine {
  goods_id: number;
  /** 0: goods without specs. */
  sku_id: number;
  title: string;
  logo: string;
  /** The chosen values, separated by blanks. */
  spec?: string;
  num: number;
  /** Of one piece; in lists. */
  price?: Amount;
  /** Charged for one piece; in the detail. */
  real_price?: Amount;
  /** Paid for the line, and its postage. When both are 0 there is nothing to refund. */
  pay_price?: Amount;
  post_fee?: Amount;
  predict_fee?: Amount;
  /** 4 while the line is in after-sale. */
  status?: number;
  is_upgrade?: number;
  /** Index into `ZyRefundStatus`. */
  refund_status?: number;
  /** 1 with `refund_express` 0: the return is agreed, its waybill is missing. */
  refund_status_sub?: number;
  refund_express?: number;
}

interface OrderFields {
  type: number;
  status: number;
  shop_name: string;
  payment: Amount;
  post_fee: Amount;
  /** What the user earns by the order. */
  predict_fee?: Amount;
  created_at: number;
  /** 2: the order's income is settled. */
  is_settlement?: number;
  /** 0: not reviewed yet. */
  evaluate_status?: number;
}

/** An order as lists hold it. */
export interface MallOrder extends OrderFields {
  id: number;
  order_sn_no: string;
  goods_list: MallOrderGoodsLine[];
  /** Pieces. */
  num: number;
  /** 1: paid in instalments, directly through Alipay. */
  is_huabeifenqi?: number;
}

/** A group that buys together. */
export interface GroupBuyState {
  /** 1 forming, 2 failed, 3 complete. */
  status: number;
  need_num: number;
  real_num: number;
  /** Avatars of those who joined. */
  user_images: string[];
  auto_refund?: number;
  /** Of success or failure; 0 until then. */
  time?: number;
  /** A lucky group-buy says more. */
  [field: string]: unknown;
}

/** An order as its own screen shows it. */
export interface MallOrderDetail extends OrderFields {
  order_no: string;
  good_list: MallOrderGoodsLine[];
  /** 1: nothing is delivered. */
  shipping_type?: number;
  shop_id?: number;
  /** Of the goods, without postage. */
  price: Amount;
  coupon_money?: Amount;
  platform_coupon?: Amount;
  platform_deduction?: Amount;
  /** 1 points lower the price, 2 they are paid back. */
  rebate_mode: number;
  is_upgrade?: number;
  group_buy?: GroupBuyState;
  /** Seconds left to pay. */
  remain_time?: number;
  /** "花呗支付": by instalments. */
  pay_type?: string;
  pay_status?: boolean;
  remark?: string;
  remark_images: string[];
  pay_time?: number;
  express_time?: number;
  receipt_time?: number;
  cancel_time?: number;
  address_name?: string;
  address_phone?: string;
  address_info?: string;
  /** Of an entry order: 0 while the form is empty. */
  is_entry?: number;
  /** Of an entry order: 1 once the shop is open. */
  entry_status?: number;
}

export interface MallOrderQuery {
  /** 1 own orders, 2 the fans'. */
  type: 1 | 2;
  is_business: 0;
  /** 0 all, one state or several joined by ",". */
  status: number | string;
  keyword: string;
  page: number;
  size: number;
}

/** What a preview is asked for. */
export interface OrderRequestLine {
  goods_id: number | string;
  num: number | string;
  /** 0: goods without specs. */
  sku_id: number | string;
  images: string;
  remark?: string;
  invite_code?: string;
}

export interface OrderConfirmRequest {
  /** JSON text of `OrderRequestLine`s. */
  goods_list: string;
  /** Absent: the user has no address. 0: only a check. */
  address_id?: number | string;
  /** Periods of the instalment plan; 0: none. */
  stage_num?: number;
  group_buy_id?: number | string;
  coupon_id?: number | string;
}

/** A plan to pay in instalments. Money is for one period. */
export interface InstalmentOption {
  /** Periods. */
  number: number;
  pay_price: Amount;
  principal_price: Amount;
  /** The fee. */
  poundage_price: Amount;
  /** 1: without a fee. */
  is_interest_free?: number;
}

export interface OrderPreviewLine {
  goods_id: number;
  sku_id: number;
  num: number;
  title: string;
  logo: string;
  spec?: string;
  real_price: Amount;
  /** 0: none. */
  limit_num: number;
  stock: number;
  /** The periods that the goods allows. */
  stage_number: number[];
  /** 2: a deposit of `booking_price` is paid. */
  booking_type?: number;
  booking_price?: Amount;
  invite_code?: string;
  is_upgrade?: number;
}

/** One shop's part of a preview. */
export interface OrderPreviewShop {
  shop_id: number;
  shop_name: string;
  goods_list: OrderPreviewLine[];
  total_price: Amount;
  post_fee: Amount;
  total_num: number;
  /** What the buyer earns. */
  deduct?: Amount;
  coupon_id?: number;
  /** "不使用": none. */
  coupon_name?: string;
  coupon_money?: Amount;
  /** Written by the buyer. */
  remark?: string;
  /** Addresses joined by ",". */
  images?: string;
}

export interface OrderPreview {
  list: OrderPreviewShop[];
  total_price: Amount;
  total_post_fee: Amount;
  total_num: number;
  /** Yuan that points can lower the price by, or that are paid back. */
  total_deduction?: Amount;
  /** 1: points may be used. */
  can_credit?: number;
  /** 1 points lower the price, else they are paid back. */
  rebate_mode: number;
  /** Instalments: 1 offered, 2 not mentioned, else not possible. */
  is_stage?: number;
  stage_list: InstalmentOption[];
  good_ids: number[];
  /** 1: a package that lifts the buyer to the next level. */
  is_upgrade?: number;
  /** 2: a deposit is paid. */
  booking_type?: number;
  /** 1: nothing is delivered. */
  shipping_type?: number;
  coupon_id?: number | string;
  coupon_name?: string;
  coupon_money?: Amount;
  /** For the question which coupons fit. */
  good_price_list?: unknown;
  shop_price_list?: unknown;
  /** 0: the coupon sent still applies. */
  is_inspect?: number;
}

/** A coupon as the checkout offers it. */
export interface MallCoupon {
  coupon_id: number;
  name: string;
  money: Amount;
  /** 0: no threshold. */
  condition_money: Amount;
  /** Where it applies, in words. */
  scope: string;
  /** 0 usable; 1 too little spent, 2 not for these shops, 3 not for these goods. */
  is_inspect: number;
}

export interface OrderCreateRequest {
  /** JSON text of one record for each line. */
  goods_list: string;
  /** "0": none. */
  coupon_id: number | string;
  address_id?: number | string;
  /** "1": use points. */
  is_deduction: '0' | '1';
  stage_num: number;
  /** 6 for a booking. */
  order_type: number;
  group_buy_id?: number | string;
}

export interface CreatedOrder {
  order_no: string;
  order_id: number;
  order_type: number;
  /** 0: nothing is left to pay. */
  pay_money?: Amount;
}

export interface PayRequest {
  order_id?: number | string;
  order_no: string;
  order_type: number;
  /** Absent or 0: asks for the cashier's data. */
  payment_type?: number;
  pay_method?: number;
  pay_password?: string;
  /** "ZYLUCK" for an order of a lucky group-buy. */
  goods_type?: string;
  pay_money?: Amount;
}

/** What the cashier shows. */
export interface PayInfo {
  payment: Amount;
  /** Seconds. */
  remain_time: number;
  balance: Amount;
  /** 1: a payment from the wallet asks for the password. */
  is_pay_password: number;
}

export interface OrderLineKey {
  order_id: number | string;
  goods_id: number | string;
  sku_id: number | string;
}

/** What a goods line can refund. */
export interface RefundQuote {
  /** At most, postage included. */
  refund_money: Amount;
  post_fee: Amount;
  good_title: string;
  good_logo: string;
  good_spec?: string;
  /** Kept when a lucky order is cancelled: yuan, and per cent. */
  penalty_money?: Amount;
  penalty?: Amount;
}

export interface RefundRequest extends OrderLineKey {
  /** 1 refund only, 2 with return of the goods. */
  type: number | string;
  /** The reason. */
  content: string;
  remark?: string;
  /** Addresses joined by ",". */
  images?: string;
  price?: Amount;
  /** 1 goods not received, 2 received. */
  express_status?: string;
}

/** The latest after-sale request of a goods line. */
export interface AfterSaleRecord {
  refund_id: number;
  refund_no: string;
  /** 1 refund only, 2 with return of the goods. */
  type: number;
  /** 1 open, 2 withdrawn, 4 refunded, 5 rejected. */
  status: number;
  /** Of an open request: 0 under review, 1 return agreed. */
  sub_status: number;
  /** 1: the return's waybill is known. */
  is_express: number;
  contact_name?: string;
  contact_mobile?: string;
  contact_address?: string;
  express_name?: string;
  express_code?: string;
  create_at: number;
  /** Of the last decision; 0 before there is one. */
  agree_at?: number;
  cancel_at?: number;
  /** The buyer's reason. */
  content?: string;
  /** Why it was rejected. */
  reason?: string;
  remark?: string;
  /** The evidence pictures, or their JSON text. */
  images?: unknown;
  /** Refunded. */
  price: Amount;
  /** Of a partial refund: what was asked for. */
  total?: Amount;
  /** 1: a partial refund, for the reason `part_remark`. */
  is_part?: number;
  part_remark?: string;
  /** Requests that the line has had. */
  refund_apply_num?: number;
  is_group_fail?: number | boolean;
  good_id: number;
  good_sku_id: number;
  order_id: number;
  good_title: string;
  good_logo: string;
  good_spec?: string;
  post_fee?: Amount;
  /** Where the money went, in words. */
  refund_to?: string;
}

export interface ReturnExpressRequest {
  refund_id: number | string;
  /** The company's code. */
  express_type: number | string;
  express_code: string;
}

/** The way of an order's parcel. */
export interface ExpressTrack {
  /** 0 collected, 1 under way, 2 out for delivery, 3 signed for, 4 failed, 5 in trouble, 6 returned. */
  deliverystatus?: number;
  expName?: string;
  /** The waybill's. */
  number?: string;
  goodsLogo?: string;
  /** `time` is a local date and time such as "2024-03-01 10:00:00". */
  list: { time: string; status: string }[];
  /** `time` of the latest step. */
  updateTime?: string;
  addressInfo?: string;
  issign?: boolean | number;
}

export interface ExpressCompany {
  title: string;
  img: string;
  /** The company's code. */
  type: number | string;
}

/** The buyer's review of an order. Scores are 1 to 5. */
export interface MallOrderReview {
  delivery: number;
  attitude: number;
  goods_list: { goods_title: string; goods_img: string; score: number; content: string; images: unknown }[];
}

export interface OrderEvaluateRequest {
  order_id: number | string;
  /** JSON text of one record for each goods. */
  goods_list: string;
  delivery: number;
  attitude: number;
}
