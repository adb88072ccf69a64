/*
 * Flattens the description's pictures and the similar goods into one list of typed rows, each
 * section led by its title.
 */
import type { TbkGoods } from '~/services/goodsTypes';

export type DetailRow =
  | { type: 'title'; text: string }
  | { type: 'picture'; place: number; address: string }
  | { type: 'goods'; place: number; goods: readonly Partial<TbkGoods>[] };

/** Below the goods' own sections: its description, and goods like it in pairs. */
export function detailRows(pictures: readonly string[], similar: readonly Partial<TbkGoods>[]): DetailRow[] {
  // Rounds up, so five goods give three pairs, the last with a single one; none give no pairs and
  // no second title.
  const pairs = Array.from({ length: Math.ceil(similar.length / 2) }, (_, place) => similar.slice(2 * place, 2 * place + 2));
  return [
    { type: 'title', text: '商品详情' },
    ...pictures.map((address, place) => ({ type: 'picture', place, address }) as const),
    ...(pairs.length > 0 ? [{ type: 'title', text: '猜你喜欢' } as const] : []),
    ...pairs.map((goods, place) => ({ type: 'goods', place, goods }) as const),
  ];
}
