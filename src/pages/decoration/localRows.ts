import { goodsRows } from '~/component/goodsList/cellLayouts';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import type { OtoServiceCategoryItem } from '~/pages/O2O/OtoServiceGoodsCell';
import type { OtoShopListItem } from '~/services/otoSearchApi';
import type { PageModel } from './pageModel';

/** The lists of a local-life page. */
export type LocalView = 'categories' | 'shops' | 'goods';

export type LocalRow =
  | { type: 'sort' }
  | { type: 'categories'; categories: OtoServiceCategoryItem[] }
  | { type: 'shop'; shop: OtoShopListItem }
  | { type: 'goods'; goods: GoodsItem[] }
  | { type: 'footer'; of: LocalView; isPageEnd: boolean };

/** The shop and goods tabs (0 shops, 1 goods) choose between their two views; views without a tab stand below each other. */
export function shownViews({ goods, shopGoods, hasMainShops, hasCategories }: PageModel, tab: number, hasTabs = true): LocalView[] {
  const views: LocalView[] = hasCategories ? ['categories'] : [];
  if (shopGoods && hasTabs) return [...views, tab === 0 ? 'shops' : 'goods'];
  if (shopGoods || hasMainShops) views.push('shops');
  if (shopGoods || goods) views.push('goods');
  return views;
}

interface LocalLists {
  categories: { list: OtoServiceCategoryItem[][]; isPageEnd: boolean };
  shops: { list: OtoShopListItem[]; isPageEnd: boolean };
  goods: { list: GoodsItem[]; isPageEnd: boolean; goodType: string };
}

/** All that scrolls below the blocks of a local-life page, as the rows of one list. */
export function localRows(views: LocalView[], hasSortBar: boolean, lists: LocalLists): LocalRow[] {
  const rowsOf: Record<LocalView, () => LocalRow[]> = {
    categories: () => lists.categories.list.map(categories => ({ type: 'categories', categories })),
    shops: () => lists.shops.list.map(shop => ({ type: 'shop', shop })),
    goods: () => goodsRows(lists.goods.list, lists.goods.goodType).map(row => ({ type: 'goods', goods: [row].flat() })),
  };
  return [
    ...(hasSortBar ? [{ type: 'sort' } as const] : []),
    ...views.flatMap(view => [...rowsOf[view](), { type: 'footer', of: view, isPageEnd: lists[view].isPageEnd } as const]),
  ];
}

const rowTypes = { categories: 'categories', shops: 'shop', goods: 'goods' } as const satisfies Record<LocalView, LocalRow['type']>;

/** Where a view begins. */
export const firstRowOf = (view: LocalView, rows: LocalRow[]) =>
  rows.findIndex(row => row.type === rowTypes[view] || (row.type === 'footer' && row.of === view));

/** A row's cells are keyed by their records, so that a reused row keeps nothing of the record before. */
export function localRowKey(row: LocalRow, index: number): string {
  switch (row.type) {
    case 'sort':
      return 'sort';
    case 'categories':
      return `categories${index}-${row.categories.map(category => category.id).join('-')}`;
    case 'shop':
      return `shop${index}-${row.shop.id}`;
    case 'goods':
      return `goods${index}-${row.goods.map(goods => goods.item_id).join('-')}`;
    case 'footer':
      return `footer-${row.of}`;
  }
}
