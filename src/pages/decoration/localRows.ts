import { goodsRows } from '~/component/goodsList/cellLayouts';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import type { OtoServiceCategoryItem } from '~/pages/O2O/OtoServiceGoodsCell';
import type { OtoShopListItem } from '~/services/otoSearchApi';
import type { PageModel } from './pageModel';

/** The lists of a local-life page. */
export type LocalView = 'categories' | 'shops' | 'goods';

type RowContent =
  | { type: 'sort' }
  | { type: 'categories'; categories: OtoServiceCategoryItem[] }
  | { type: 'shop'; shop: OtoShopListItem }
  | { type: 'goods'; goods: GoodsItem[] }
  | { type: 'footer'; of: LocalView };

/** The key stays with the records, wherever rows come in above them. */
export type LocalRow = RowContent & { key: string };

/** The shop and goods tabs (0 shops, 1 goods) choose between their two views; views without a tab stand below each other. */
export function shownViews({ goods, shopGoods, hasMainShops, hasCategories }: PageModel, tab: number, hasTabs = true): LocalView[] {
  const views: LocalView[] = hasCategories ? ['categories'] : [];
  if (shopGoods && hasTabs) return [...views, tab === 0 ? 'shops' : 'goods'];
  if (shopGoods || hasMainShops) views.push('shops');
  if (shopGoods || goods) views.push('goods');
  return views;
}

interface LocalLists {
  categories: readonly OtoServiceCategoryItem[][];
  shops: readonly OtoShopListItem[];
  goods: readonly GoodsItem[];
  /** Layout key of the goods. */
  goodType: string;
}

function contentKey(row: RowContent) {
  switch (row.type) {
    case 'sort':
      return row.type;
    case 'categories':
      return `categories-${row.categories[0]?.id}`;
    case 'shop':
      return `shop-${row.shop.id}`;
    case 'goods':
      return `goods-${row.goods[0]?.item_id}`;
    case 'footer':
      return `footer-${row.of}`;
  }
}

/** All that scrolls below the blocks of a local-life page, as the rows of one list. */
export function localRows(views: LocalView[], hasSortBar: boolean, lists: LocalLists): LocalRow[] {
  const rowsOf: Record<LocalView, () => RowContent[]> = {
    categories: () => lists.categories.map(categories => ({ type: 'categories', categories })),
    shops: () => lists.shops.map(shop => ({ type: 'shop', shop })),
    goods: () => goodsRows(lists.goods, lists.goodType).map(row => ({ type: 'goods', goods: [row].flat() })),
  };
  const rows: RowContent[] = [
    ...(hasSortBar ? [{ type: 'sort' } as const] : []),
    ...views.flatMap(view => [...rowsOf[view](), { type: 'footer', of: view } as const]),
  ];
  // Where two pages of the server overlap, a record stands twice.
  const seen = new Map<string, number>();
  return rows.map(row => {
    const key = contentKey(row);
    const times = seen.get(key) ?? 0;
    seen.set(key, times + 1);
    return { ...row, key: times ? `${key}-${times}` : key };
  });
}

const rowTypes = { categories: 'categories', shops: 'shop', goods: 'goods' } as const satisfies Record<LocalView, LocalRow['type']>;

/** Where a view begins. */
export const firstRowOf = (view: LocalView, rows: LocalRow[]) =>
  rows.findIndex(row => row.type === rowTypes[view] || (row.type === 'footer' && row.of === view));
