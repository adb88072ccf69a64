import { userCenterApi } from '~/services/userCenterApi';
import type { MemberLevel, UpgradeGoodsItem } from '~/services/userCenterTypes';
import { PagedStore } from '~/stores/PagedStore';
import { recordOf } from '~/utils/replies';

/** The level in front, by its place among the tabs. Its name may be that of a level that has no tab. */
export interface ShownLevel {
  index: number;
  name: string;
}

/** Where the tabs open: of levels with the same name the last one. */
export function startLevel(levels: readonly MemberLevel[], name: string, mayBeUnknown: boolean): ShownLevel {
  const found = levels.findLastIndex(level => level.name === name);
  const index = Math.max(found, 0);
  return { index, name: (found < 0 && mayBeUnknown && name) || (levels[index]?.name ?? '') };
}

/** What a level asks for beside the user's own figure, with the picture behind it. Nothing is asked where the server sends none or 0. */
export const conditionsOf = (level: MemberLevel) =>
  (
    [
      ['zsfans', level.fans_number, level.fans_number_user],
      ['tdfans', level.team_fans_number, level.team_fans_user],
      ['money', level.pay_fee, level.pay_fee_user],
      ['zg', level.shop_order_number, level.shop_order_number_user],
      ['tiaojgoods', level.mall_goods_enable, level.mall_goods_number],
    ] as const
  )
    .filter(([, wanted]) => Number(wanted ?? 0) !== 0)
    .map(([picture, wanted, own]) => ({
      picture,
      wanted: picture === 'tiaojgoods' ? `${wanted}${level.mall_goods_count ?? ''}个` : String(wanted),
      own: String(own ?? ''),
    }));

interface GoodsPage {
  goods_data: UpgradeGoodsItem[];
  page_count: number;
}

/** The goods that lead to a level. A first page that is here already is not asked for. */
export function levelGoods(index: number, known?: MemberLevel['goods']) {
  let first: unknown = known;
  return new PagedStore<UpgradeGoodsItem, number, void, { isCounted: boolean }>(1, async page => {
    const goods = first ?? (await userCenterApi.upgrade({ page, page_size: 10 })).level_list[index]?.goods;
    first = undefined;
    const { goods_data, page_count } = recordOf<GoodsPage>(goods, { goods_data: [], page_count: 0 });
    return { rows: goods_data, next: page < Number(page_count) ? page + 1 : undefined, isCounted: Number(page_count) > 0 };
  });
}
