/** An affiliate goods record, after `convertFn`. Money is in yuan. */
export interface TbkGoods {
  item_id: string;
  /** "TB" Taobao, "TM" Tmall, "JD", "JDZY" JD's own shop. */
  item_type: string;
  title: string;
  short_title?: string;
  item_description?: string;
  pict_url: string;
  shop_title?: string;
  shopIcon?: string;
  scores?: (string | number)[];
  zk_final_price: number;
  coupon_after_price: number;
  coupon_amount: number;
  coupon_start_time?: string;
  coupon_end_time?: string;
  has_coupon: boolean;
  /** The coupon's share link. */
  jump_url: string;
  commission_rate?: number | string;
  self_buy_commission?: number;
  share_commission?: number;
  /** "1": a higher commission after an upgrade applies. */
  upgrade_earn?: string;
  upgrade_share_commission?: number;
  buyers_amount?: number;
  recommend?: string;
  /** JD goods: address of the description page, without its scheme. */
  detail?: string;
}

export interface SortOption {
  field: string;
  name: string;
  def: 'des' | 'asc';
  is_sort?: boolean | number;
}

/** One time slot of the flash sale; `status` 1 has started. */
export interface FlashSlot {
  hour_type: number;
  time: string;
  status: number;
}

/** A goods category. Entries of the first level may carry their second one. */
export interface CategoryEntry {
  id?: number | string;
  name?: string;
  icon?: string;
  children?: CategoryEntry[];
  parent_id?: number | string;
}

/** How a list of hot goods is shared. */
export interface PopularShareConfig {
  /** 1: it can be. */
  popular_share_switch?: number | string;
  /** Of the button. */
  popular_goods_list_image?: string;
}

/** How a list of lucky group-buys is shared. */
export interface LuckyShareConfig {
  /** Of the button; without it the list can't be shared. */
  group_goods_list_image?: string;
  group_goods_list_poster?: string;
  group_goods_list_share_image?: string;
  group_goods_list_share_content?: string;
}

/** A page of a goods block. */
export interface GoodsBlockPage<Goods extends object = object> {
  /** `min_id` is the cursor of the next page. */
  source_data?: { item_list?: Goods[]; min_id?: number | string };
  business_id?: number | string;
  popular_config?: PopularShareConfig;
  lucky_config?: LuckyShareConfig;
  source_type?: string;
  /** The server's time. */
  now?: number;
  list_style?: number;
}
