/*
 * Gives the three goods editors their settings: the blank goods they start from, the checks run on
 * them, and the names and texts that differ. The kinds share one blank record and override parts
 * of it by spreading, so the order of the spreads decides which value wins.
 */
import type { EditedGoods } from '~/services/shopGoodsService';
import { hotChecks, luckyChecks, regularChecks } from './checks';

const newGoods: EditedGoods = {
  title: '',
  category_id: '',
  type: 1,
  image_list: [],
  video: '',
  price: '',
  sales_price: '',
  stock: '',
  scale: '0.00',
  warn_stock: '',
  weight: '',
  commission_rate: '',
  credit_discount_rate: '',
  discount_int: 1,
  introduction: '',
  description: '',
  manual: '',
  freight_id: 0,
  is_sale: 1,
  is_recommend: 0,
  source_type: 0,
  spec_type: 0,
  spec_list: [],
  is_promotion: false,
  limit_num: '0',
  publish_start_at: 0,
  publish_end_at: 0,
  publish_activated_at: 0,
  publish_expired_at: 0,
  publish_send_expired_time: 0,
  publish_area: null,
  return_info: '',
};
/**
 * Only regular goods and those of a timed sale start with these two fields; lucky goods go without
 * them.
 */
const reviewed = { audit_status: 1, subscribe_info: 0 };
/**
 * Blank times are read as unset, just like 0.
 */
const noTimes = {
  publish_start_at: '',
  publish_end_at: '',
  publish_activated_at: '',
  publish_expired_at: '',
  publish_send_expired_time: '',
};

/** What sets the editors of regular goods, of those of a timed sale and of lucky group-buys apart. */
export const regularKind = {
  source_type: 0,
  draft: 'goods_detail',
  newGoods: { ...newGoods, ...reviewed } as EditedGoods,
  checks: regularChecks,
  created: '保存成功',
  reviewed: 'PutOnShelf',
} as const;

/**
 * `noTimes` and the values after it must follow the shared record, or its zeros and its weight of
 * 0.00 would win.
 */
export const hotKind = {
  source_type: 1,
  draft: 'hot_goods_detail',
  newGoods: { ...newGoods, ...reviewed, ...noTimes, scale: '', is_recommend: 1, source_type: 1 } as EditedGoods,
  checks: hotChecks,
  created: '添加商品成功',
  reviewed: 'HotLookGoods',
} as const;

export const luckyKind = {
  source_type: 2,
  draft: 'lucky_goods_detail',
  newGoods: {
    ...newGoods,
    source_type: 2,
    publish_area: '[]',
    lucky_rule: '',
    lucky_buy_num: '',
    lucky_after_sale: 1,
    lucky_group_num_total: '',
    lucky_source: 2,
  } as EditedGoods,
  checks: luckyChecks,
  created: '添加商品成功',
  reviewed: 'LuckyLookGoods',
} as const;

/**
 * Since each kind is declared `as const`, comparing `source_type` narrows this union to a single
 * kind.
 */
export type EditorKind = typeof regularKind | typeof hotKind | typeof luckyKind;
