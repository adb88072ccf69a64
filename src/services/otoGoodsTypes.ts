/** The records of local-life goods. Money is in yuan, times in Unix seconds, distances in metres. */
import type { Amount } from './userCenterTypes';

type Id = number | string;

/** How the buyer gets the goods. */
export const OtoGoodsType = { inStore: 1, delivered: 2, service: 3 } as const;

/** How the goods are sold. */
export const OtoSourceType = { regular: 0, hot: 1, lucky: 2 } as const;

/** A combination of specs; with two dimensions the entries of the first one hold them as `children`. */
export interface OtoSpecEntry {
  id: Id;
  name?: string;
  spec_info?: { spec_text: string; spec_value: string }[];
  stock?: Amount;
  sales_price?: Amount;
  children?: OtoSpecEntry[] | null;
}

export interface OtoLuckyInfo {
  /** 1 not started, 2 running, 3 drawing, 4 drawn, 5 too few have joined. */
  process_status: number;
  /** Places in the group. */
  group_num_total: number;
  /** Places paid. */
  pay_num: number;
  /** How many get the goods. */
  buy_num: number;
  /** There when the user has joined. */
  user?: unknown;
  /** 1: allowed. */
  after_sale: number;
  /** HTML. */
  rule: string;
}

export interface OtoUpgradeTips {
  is_show: unknown;
  level_name: string;
  /** Three parts separated by "#". */
  text_info: string;
  commission_amount: Amount;
}

/** A regional operator's invitation. */
export interface OtoRegionalAgency {
  /** 1: shown. */
  regional_status: number;
  app_log?: string;
  regional_title?: string;
  regional_image_title?: string;
  regional_qrcode?: string;
}

export interface OtoGoodsDetail {
  id: number;
  /** An `OtoGoodsType`. */
  type: number;
  type_name: string;
  title: string;
  introduction: string;
  /** HTML, like `manual`. */
  description: string;
  manual: string;
  /** Before the discount. */
  price: Amount;
  sales_price: Amount;
  tip: string;
  panic: string;
  left: string;
  /** 0: sold out. */
  stock: number;
  /** What the points offer is worth; 0: none. */
  discount: number;
  /** Points that it takes. */
  credit: Amount;
  /** 0 hides the offer. */
  show_credit: number;
  share_commission: Amount;
  self_buy_commission: Amount;
  spec_list: OtoSpecEntry[];
  /** JSON text; goes back to the server as it came. */
  sku_list: unknown;
  /** Of lucky group-buys. */
  sku: { id: Id }[];
  image_list: string[];
  /** Addresses joined by ",". */
  video: string;
  shop_id: Id;
  shop_name: string;
  shop_logo: string;
  shop_address: string;
  distance: number;
  average_spend: number;
  /** JSON text of a list of `{ phone }`, or one number, or empty. */
  contact_mobile: Amount;
  cart_num: number;
  is_booking: unknown;
  /** A promotion task; 0: none. */
  task_id: Id;
  task_amount: Amount;
  /** 0: the user hasn't taken the task. */
  is_have: number;
  upgrade_tips?: OtoUpgradeTips;
  regional_agency?: OtoRegionalAgency;
  publish_start_at: number;
  publish_end_at: number;
  /** The server's clock. */
  now: number;
  lucky_info?: OtoLuckyInfo;
  return_info: string;
  /** 0: no booking needed. */
  subscribe_info: number;
  buy_limit_info: string;
  expire_info: string;
}

export interface OtoRecommendItem {
  id: number;
  title: string;
  image: string;
  sales_price: Amount;
  price: Amount;
  /** An `OtoSourceType`. */
  source_type: number;
  stock: number;
  publish_start_at: number;
  publish_end_at: number;
  share_commission: Amount;
  /** 1: the larger commission counts. */
  upgrade_earn: number;
  upgrade_share_commission: Amount;
}

export interface OtoLuckyUser {
  avatar: string;
  nickname: string;
}

export interface OtoGoodsReview {
  avatar: string;
  nickname: string;
  score: Amount;
  content: string;
  images: string[];
  /** 0: none. */
  evaluate_time: Amount;
  goods_sku_spec: string;
  reply_content?: string | null;
  /** 0: no reply. */
  reply_time: Amount;
}

/** A goods of a shop's list, as the server sends it. */
export interface OtoShopGoods extends OtoRecommendItem {
  introduction: string;
  status_name: string;
  sales_num: number;
  /** Tenths of the price. */
  discount: Amount;
  tip: string;
  luckyInfo?: { pay_num: number; group_num_total: number };
  /** JSON text, "[]" for goods without specs; `sku_list` goes back to the server as it came. */
  spec_list?: unknown;
  sku_list?: unknown;
  /** An `OtoGoodsType`. */
  type?: Id;
  shop_id?: Id;
}

export interface OtoShopGoodsPage {
  list: OtoShopGoods[];
  total_count: number;
  now: number;
  /** Goods in the user's local-life cart. */
  cart_num: number;
}

/** A shop's own goods category. Goods are asked with both its fields. */
export interface OtoGoodsCategory {
  id: Id;
  title: string;
  is_category: Id;
}

export interface OtoAddCartRequest {
  goods_id: Id;
  goods_price: Amount;
  goods_image?: string;
  goods_sku: unknown;
  goods_num: Amount;
  goods_type: Id;
  shop_id: Id;
  /** 0: the goods has no specs. */
  sku_id: Id;
}
