/*
 * Decides whether goods can be saved, by running a list of small checks for their kind and giving
 * back the first fault as text for the merchant. The builders make checks for empty fields, unset
 * moments and conditional groups, and the exported lists combine them. Their order decides which
 * fault is told first.
 */
import type { EditedGoods } from '~/services/shopGoodsService';
import { isEmpty } from '~/utils/checks';
import { areasOf, secondsOf, type TimeField } from './goodsFields';

/** Says what is missing. */
type Check = (goods: EditedGoods) => string | false | undefined;

const filled =
  (field: keyof EditedGoods, fault: string): Check =>
  goods =>
    isEmpty(goods[field]) && fault;

const timed =
  (field: TimeField, fault: string): Check =>
  goods =>
    secondsOf(goods[field]) === 0 && fault;

/**
 * A group counts as one check: its first fault is passed up, and a condition that doesn't hold
 * gives false, which reads as no fault.
 */
const when =
  (applies: (goods: EditedGoods) => boolean, checks: readonly Check[]): Check =>
  goods =>
    applies(goods) && faultOf(goods, checks);

/** The first thing that keeps goods from being saved. */
export function faultOf(goods: EditedGoods, checks: readonly Check[]) {
  for (const check of checks) {
    const fault = check(goods);
    // False, undefined and an empty text all let the loop go on.
    if (fault) return fault;
  }
  return undefined;
}

const heading: Check[] = [({ image_list }) => image_list.length === 0 && '商品图片不可为空', filled('title', '商品名称不可为空')];
/**
 * Goods with spec_type 0 carry their own price and stock; others need at least one spec. With
 * spec_type 0, type 1 and no stock, the answer is 库存不可为空, and the scale is not looked at because
 * type isn't 2.
 */
const prices: Check[] = [
  when(
    ({ spec_type }) => spec_type === 0,
    [
      filled('price', '原价不可为空'),
      filled('sales_price', '实际价格不可为空'),
      filled('stock', '库存不可为空'),
      when(({ type }) => type === 2, [filled('scale', '重量不可为空')]),
    ],
  ),
  ({ spec_type, spec_list }) => spec_type !== 0 && spec_list.length === 0 && '请先添加规格信息',
];
const weight = filled('weight', '权重不可为空');
const warnStock = filled('warn_stock', '预警库存不能为空');
const description = filled('description', '商品详情不可为空');
const validity = when(
  ({ type }) => type === 1,
  [
    timed('publish_activated_at', '请填写正确的有效期说明开始日期和开始时间'),
    timed('publish_expired_at', '请填写正确的有效期说明结束日期和结束时间'),
  ],
);

/**
 * The one list that asks for a category, which is also loaded for regular goods alone.
 */
export const regularChecks = [...heading, filled('category_id', '请选择商品分类'), ...prices, weight, warnStock, description];

export const hotChecks = [
  ...heading,
  ...prices,
  warnStock,
  weight,
  validity,
  timed('publish_start_at', '请填写正确的售卖开始日期和开始时间'),
  timed('publish_end_at', '请填写正确的售卖结束日期和结束时间'),
  description,
];

/**
 * Areas are checked after parsing, so a stored list without entries is refused as well.
 */
export const luckyChecks = [
  ...heading,
  ...prices,
  warnStock,
  weight,
  description,
  filled('lucky_group_num_total', '成团总人数不可为空'),
  filled('lucky_buy_num', '幸运用户人数不可为空'),
  (goods: EditedGoods) => areasOf(goods).length === 0 && '请选择商品售卖区域',
  validity,
  timed('publish_start_at', '请填写正确的活动开始日期和开始时间'),
  timed('publish_end_at', '请填写正确的活动结束日期和结束时间'),
  filled('lucky_rule', '活动规则不可为空'),
];
