/** An affiliate goods record in its display form, as `convert` builds it. */
export interface ChannelGoods {
  uid: string | number;
  shortTitle?: string;
  desc?: string;
  descText?: string;
  img?: string;
  origPrice: number;
  finalPrice: number;
  couponMoney: number;
  boughtNum: number;
  couponValidStart?: string;
  couponValidEnd?: string;
  startTime?: string | number;
  mainVideoUrl?: string;
  detailVideoUrl?: string;
  tiktokUrl?: string;
  poster?: string;
  /** Pictures with their texts. */
  detailContent?: { descText?: string; img?: string }[];
  isDown?: unknown;
  isTmall?: unknown;
  isCollect?: unknown;
  /** Shopping platform. */
  item_type?: string;
  share_commission?: number;
  self_buy_commission?: number;
}

const displayFields = new Map([
  ['item_list', 'list'],
  ['min_id', 'nextPage'],
  ['item_id', 'uid'],
  ['item_short_title', 'shortTitle'],
  ['item_desc', 'desc'],
  ['item_price', 'origPrice'],
  ['item_sale', 'boughtNum'],
  ['item_pic', 'img'],
  ['item_end_price', 'finalPrice'],
  ['coupon_money', 'couponMoney'],
  ['main_video_url', 'mainVideoUrl'],
  ['detail_video_url', 'detailVideoUrl'],
  ['seckill_content', 'detailContent'],
  ['start_time', 'startTime'],
  ['is_down', 'isDown'],
  ['is_tmall', 'isTmall'],
  ['show_text', 'descText'],
  ['dy_video_url', 'tiktokUrl'],
  ['is_favorite', 'isCollect'],
  ['first_frame', 'poster'],
  ['after_coupon', 'finalPrice'],
  ['coupon_amount', 'couponMoney'],
  ['coupon_start_time', 'couponValidStart'],
  ['coupon_end_time', 'couponValidEnd'],
  ['zk_final_price', 'origPrice'],
]);
const commissions = new Set(['share_commission', 'self_buy_commission']);
const amounts = new Set(['couponMoney', 'boughtNum', 'finalPrice', 'origPrice']);
const flags = new Set(['is_show_category', 'is_show_sort', 'is_tmall', 'has_coupon']);

/** Rebuilds every plain record in lists and records, entry by entry; of two entries with one key the later wins. */
function mapRecords(value: unknown, mapEntry: (key: string, value: unknown) => [string, unknown]): unknown {
  if (Array.isArray(value)) return value.map(element => mapRecords(element, mapEntry));
  if (typeof value !== 'object' || value === null || Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(Object.entries(value).map(([key, field]) => mapEntry(key, field)));
}

/** Server goods to `ChannelGoods`: display names for the fields, numbers for amounts. */
export function convert<T = unknown>(value: unknown): T {
  return mapRecords(value, (key, field) => {
    const name = displayFields.get(key) ?? key;
    const converted = commissions.has(key) ? Number(field) : convert(field);
    return [name, amounts.has(name) ? Number(converted) : converted];
  }) as T;
}

/** Keeps the server's names and mends the types: the server sends flags as texts. */
export function convertFn<T = unknown>(value: unknown): T {
  return mapRecords(value, (key, field) => {
    if (flags.has(key)) return [key, field !== 'false' && field !== false];
    return [key, commissions.has(key) ? Number(field) : convertFn(field)];
  }) as T;
}
