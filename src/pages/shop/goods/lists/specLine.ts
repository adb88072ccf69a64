import type { ListedGoods } from '~/services/shopGoodsService';
import { isRecord } from '~/utils/checks';
import { fromJson, listOf } from '~/utils/replies';

/** What is sold of goods with specs: the values of the first one, at most two. */
export function specLine({ lucky_sku }: Pick<ListedGoods, 'lucky_sku'>) {
  const specs = fromJson(listOf(lucky_sku)[0]?.spec_list);
  const values = isRecord(specs) ? Object.values(specs).slice(0, 2) : [];
  return values.length > 0 ? `商品规格：${values.join(';')}` : '';
}
