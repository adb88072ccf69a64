import { shareRecords } from '~/component/share/shareRecords';
import type { ShareOptions } from '~/component/share/shareTypes';
import type { MaterialShare, MaterialShareGoods, PlainOtoGoodsShare, ZyGoodsShare } from '~/services/shareApi';
import { listOf } from '~/utils/replies';

/** 1: local life, 2: mall. */
export type MaterialShareType = 1 | 2;

/** Fails for a text that can't be read. */
const picturesOf = ({ image_list }: MaterialShareGoods) =>
  listOf<string>(typeof image_list === 'string' ? JSON.parse(image_list || '[]') : image_list);

/** What the posters of a material show: one for each picture of its only goods, or one for each of its goods. */
export function posterOptions(shareType: MaterialShareType, { item_mode, goods_list }: MaterialShare): ShareOptions[] {
  const posterOf = (goods: MaterialShareGoods): ShareOptions =>
    shareType === 1
      ? { ...shareRecords.otoGoods(goods as PlainOtoGoodsShare), goodsPic: picturesOf(goods)[0] ?? '' }
      : shareRecords.zyGoods(goods as ZyGoodsShare);

  const [first] = goods_list;
  if (first && Number(item_mode) === 1) return picturesOf(first).map(goodsPic => ({ ...posterOf(first), goodsPic }));
  return goods_list.map(posterOf);
}
