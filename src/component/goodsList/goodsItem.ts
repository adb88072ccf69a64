type Amount = number | string;

/** A goods record as the server sends it and the cells read it. Amounts are yuan, times seconds. */
export interface GoodsItem {
  item_id?: string | number;
  /** Platform of an affiliate goods. */
  item_type?: string;
  /** Local life: 0 ordinary, 1 hot goods, 2 lucky group-buy. Mall: 3 lucky group-buy. */
  source_type?: Amount;
  title?: string;
  short_title?: string;
  item_description?: string;
  shop_name?: string;
  shop_title?: string;
  street_name?: string;
  /** Metres. */
  distance?: Amount;
  pict_url?: string;
  zk_final_price?: Amount;
  coupon_after_price?: Amount;
  coupon_amount?: Amount;
  /** Tenths of the price, for mall members. */
  level_discount?: Amount;
  /** Tenths of the price, in local life. */
  discount?: Amount;
  share_commission?: Amount;
  self_buy_commission?: Amount;
  upgrade_earn?: Amount;
  upgrade_share_commission?: Amount;
  buyers_amount?: Amount;
  status_name?: string;
  /** Stands in for the sales count. */
  tip?: string;
  stock?: Amount;
  publish_start_at?: number;
  publish_end_at?: number;
  group_buy_start_time?: number;
  group_buy_end_time?: number;
  nowTime?: number;

  // Lucky group-buys
  start_time?: Amount;
  stop_time?: Amount;
  group_num?: Amount;
  group_num_total?: Amount;
  pay_num?: Amount;
  reward_amount?: Amount;

  // Flash sales, in the converted form of their service
  uid?: string | number;
  shortTitle?: string;
  img?: string;
  origPrice?: Amount;
  finalPrice?: Amount;
  couponMoney?: Amount;
  boughtNum?: Amount;
  isDown?: number;
  status?: number;
  flashStatusText?: string;
}
