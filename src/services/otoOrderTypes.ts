/** The records of local-life orders. Money is in yuan, times in Unix seconds, 0 for what has not happened; codes: see otoOrderCodes. */
import type { Amount } from './userCenterTypes';

export interface OtoOrderShop {
  name: string;
  /** One number, or JSON text of a list of {`phone`}. */
  contact_mobile: Amount;
  show_address: string;
  latitude: Amount;
  longitude: Amount;
  /** Metres from the position that was sent along. */
  distance: Amount;
}

export interface OtoVoucher {
  /** The voucher's code. */
  no: string;
  /** The picture of its QR code. */
  qr_code_url: string;
  /** "1": used. */
  is_use: string;
  /** Missing on orders without vouchers. */
  remain_goods_num?: number;
}

export interface OtoOrderGoodsItem {
  id: number;
  order_id: number;
  goods_id: number;
  goods_sku_id: number;
  goods_title: string;
  goods_image: string;
  goods_sku_spec: string;
  goods_num: number;
  /** Of the line; `pay_amount` is what was paid for it. */
  goods_amount: Amount;
  pay_amount: Amount;
  express_amount: Amount;
  goods_type: string;
  source_type: string;
  is_promotion: boolean;
  /** Points spent on it. */
  credit_num: number;
  /** "1": it has an after-sale request. */
  is_service: string;
  refund_status: string;
  /** Vouchers that can still be used; missing on lines without vouchers. */
  remain_goods_num?: number;
  destroyed_num: number;
  /** Missing until the order is released for use. */
  currentCard?: OtoVoucher;
  delivery_expire_day: number;
  return_info: string;
  use_start_time: number;
  use_end_time: number;
}

/** The group-buy that a lucky order belongs to. */
export interface OtoOrderGroup {
  /** 1 not begun, 2 running, 3 drawing, 4 drawn, 5 too few have joined. */
  process_status: number;
  group_num_total: number;
  pay_num: number;
  /** Of the draw. */
  announced_time: number;
  /** When it failed. */
  cancel_time: number;
}

export interface OtoOrderWorker {
  id: number;
  name: string;
  avatar: string;
  /** "2": female. */
  gender: string;
  /** Months. */
  experience: number;
}

export interface OtoReceiver {
  name: string;
  phone: string;
  show_address: string;
  /** "2": female. */
  gender: string;
}

export interface OtoOrder {
  id: number;
  sn: string;
  category: string;
  status: string;
  /** In lists; the details have it on their lines. */
  source_type: string;
  shop_id: number;
  shop: OtoOrderShop;
  orderGoods: OtoOrderGoodsItem[];
  /** To pay or paid. */
  amount: Amount;
  express_amount: Amount;
  coupon_amount: Amount;
  credit_mode: string;
  /** Yuan that the points take off or bring back; the red envelope of a bill. */
  credit_amount: Amount;
  /** What the buyer earns by the order; lists call it `commission_fee`. */
  commission_pre_amount: Amount;
  commission_fee: Amount;
  commission_status: string;
  has_red_bag: boolean;
  user_remark: string;
  created_at: number;
  payment_at: number;
  /** Shipped, or the service has begun. */
  express_time: number;
  confirm_time: number;
  cancel_time: number;
  invalid_at: number;
  /** An unpaid order lapses then. */
  payable_time: number;
  /** The server's time. */
  now: number;
  pay_status: boolean;
  delivery_type: string;
  express_id: number;
  express_no: string;
  receiver_address: OtoReceiver;
  /** "0": the address may still be changed. */
  is_address_change: string;
  /** "1": a line has an after-sale request. */
  is_service: string;
  /** Of a lucky order: "1" allows after-sale requests. */
  is_after_sale: string;
  has_evaluate: boolean;
  invalid_type: string;
  refuse_reason: string;
  lucky?: OtoOrderGroup;
  /** `is_win`: "1" won, "0" lost; `return_amount_type` "2": the money went to the balance. */
  luckyUser?: { is_win: string; return_amount_type: string };
  worker?: OtoOrderWorker;
}

/** A project that a shop has set up for the buyer, as the order list shows it. */
export interface ProjectOrder {
  id: number;
  order_no: string;
  category: string;
  /** 1 to pay, 2 done, 3 lapsed. */
  status: number;
  shop: { name: string };
  price: Amount;
  /** Due now. */
  current_price: Amount;
  /** 1 one sum, 2 instalments. */
  pay_type: number;
  is_pay: boolean;
  final_pay: boolean;
}

/** A goods line that a fan has ordered, with what it brings the user. */
export interface OtoFansOrder {
  id: number;
  /** 0 invalid, 1 paid, 2 finished, 3 settled. */
  status: number;
  order: { sn: string; created_at: number };
  goods_title: string;
  goods_image: string;
  goods_sku_spec: string;
  goods_num: number;
  pay_amount: Amount;
  user_commission_pre_fee: Amount;
  /** "1": refunded. */
  refund_status: string;
}

/** The way of a parcel. The mall's has other fields. */
export interface OtoExpressTrack {
  /** "0" collected, "1" under way, "2" out for delivery, "3" signed for, "4" failed, "5" in trouble, "6" returned. */
  deliverystatus: string;
  list: { timestamp: number; status: string }[];
  logo: string;
  expName: string;
  number: string;
}

export interface OtoOrderQuery {
  /** One or several joined by ",". */
  category?: number | string;
  status?: number;
  keyword: string;
  page: number;
  page_size: number;
}
