import type { OtoOrderGoodsLine } from '~/services/otoOrderApi';
import { money, sumMoney } from '~/utils/money';
import type { OtoCartGroup, OtoCartItem } from './otoCartApi';

/** The group of what can't be bought any more stands last, where there is any. */
export function withInvalid(groups: OtoCartGroup[], invalid: OtoCartItem[]): OtoCartGroup[] {
  return invalid.length > 0 ? [...groups, { shop_name: '已失效商品', timeout: true, goods: invalid }] : groups;
}

/** `field` "price": before the discounts. */
export const totalOf = (lines: readonly OtoCartItem[], field: 'goods_price' | 'price' = 'goods_price') =>
  sumMoney(lines.map(line => money(line[field]).times(money(line.goods_num))));

export const hasSpecs = ({ spec_list }: OtoCartItem) =>
  (typeof spec_list === 'string' ? spec_list : JSON.stringify(spec_list ?? [])) !== '[]';

/** `points`: the user's, undefined while they aren't known. */
export function orderLines(lines: readonly OtoCartItem[], points: number | string | undefined) {
  const use_credit = points !== undefined && Number(points) === 0 ? 0 : 1;
  return lines.map(({ goods_id, goods_num, coupon_id, remark, invite_code, sku_id, shop_id }) => ({
    goods_id,
    num: Number(goods_num) || 1,
    coupon_id,
    remark,
    use_credit,
    invite_code,
    sku_id,
    shop_id,
  })) as OtoOrderGoodsLine[];
}
