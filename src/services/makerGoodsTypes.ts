/** The records of mall goods. Money is in yuan, times in Unix seconds. */
import type { InstalmentOption } from './mallOrderTypes';
import type { Amount } from './userCenterTypes';

/** A heading such as 颜色 with its values by id. */
export interface MallSpecGroup {
  name: string;
  attr: Record<string, string>;
}

/** A value of a spec group, with what the buyer's choice says of it. */
export interface MallSpecAttr {
  id: string;
  name: string;
  /** Chosen. */
  select: boolean;
  /** Can be chosen beside what is chosen in the other group. */
  ifSel: boolean;
  /** The attributes of all SKUs that have this one. */
  ifEx: readonly number[];
}

export interface MarkedSpecGroup extends MallSpecGroup {
  newAttr: readonly MallSpecAttr[];
}

/** A group that still looks for buyers. */
export interface OpenGroup {
  /** In the list of groups. */
  id?: number;
  /** In the goods' recommended group. */
  group_id?: number;
  leader_image?: string;
  leader_name: string;
  /** How many are missing. */
  remain_num: number;
  stopped_at: number;
  /** 3: can be joined from here. */
  type: number;
}

export interface MallGoods {
  id: number;
  title: string;
  description: string;
  /** A label before the name. */
  tag?: string;
  images: string[];
  price: Amount;
  /** Struck through. */
  origin_price: Amount;
  /** For members. */
  real_price?: Amount;
  /** Tenths of the price; 0 and 10 for none. */
  level_discount?: Amount;
  sale_num?: Amount;
  base_sale_num?: Amount;
  stock: number;
  /** 1: valid. */
  status: number;
  /** 0: off the shelf. */
  is_on_sale: number;
  shop_id: number;
  shop_name: string;
  shop_logo: string;
  /** HTML. */
  body: string;
  /** Empty for goods without specs. */
  spec_list: MallSpecGroup[];
  /** Pieces for each buyer; 0: any number. */
  limit_num: number;
  /** Pieces that this buyer has had. */
  buy_num: number;
  /** 2: a deposit is paid. */
  booking_type: number;
  /** The deposit of goods without specs, for one piece. */
  booking_price?: Amount;
  /** 1: offered in instalments. */
  is_stage?: number;
  stage_info: InstalmentOption[];
  /** The goods that the instalment plans are for. */
  good_ids: number[];
  /** 1: sold in groups. */
  is_group_buy?: number;
  /** The recommended group. */
  group_buy?: OpenGroup;
  group_buy_start_time?: number;
  group_buy_end_time?: number;
  /** 1: there are coupons to take. */
  has_coupon?: number;
  /** 1: lifts its buyer to the next level. */
  is_upgrade?: number;
  /** What the user earns by sharing it, and by buying it. */
  predict_price?: Amount;
  self_commission?: Amount;
  /** A promotion task; 0: none. */
  task_id?: number;
  task_amount?: Amount;
  /** 0: the user hasn't taken the task. */
  is_have?: number;
}

export interface MallSku {
  id: number;
  /** Its attributes' ids. */
  spec: number[];
  price: Amount;
  stock: number;
  /** The deposit for one piece. */
  booking_price?: Amount;
  img?: string;
}

export interface MallGoodsReview {
  avatar: string;
  nickname: string;
  /** Stars. */
  score?: number;
  content: string;
  images: string[];
  reply_content?: string;
}

export interface ReviewPage {
  list: MallGoodsReview[];
  total_count: number;
  page_count: number;
}

/** How the mall keeps a goods as a favourite. */
export interface MallFavorite {
  item_id: number | string;
  title: string;
  /** False for goods without pictures. */
  pict_url: string | false;
  type: 'ZY';
  zk_final_price: Amount;
  coupon_amount: '1';
  buyers_amount: '1';
  description: string;
}

export interface FavoriteStatus {
  status: boolean;
  message?: string;
}

export interface LiveRoom {
  roomid: number;
  name: string;
  cover_img: string;
  /** 101 live, 102 not begun, 103 ended, 104 banned, 105 paused, 106 broken off, 107 expired. */
  live_status?: number;
  start_time: number;
  end_time: number;
}

export interface LiveRoomPage {
  list: LiveRoom[];
  live_share_btn_image?: string;
  mini_app_live_share_image?: string;
  mini_share?: Record<string, string>;
}
