import { goodsRows } from './goods/cellLayouts';
import type { GoodsItem } from './goods/goodsItem';
import type { PageModel } from './pageModel';

/** The lists of a local-life page. */
export type LocalView = 'categories' | 'shops' | 'goods';

export type LocalRow<Category = object, Shop = object> =
  | { type: 'sort' }
  | { type: 'categories'; categories: Category[] }
  | { type: 'shop'; shop: Shop }
  | { type: 'goods'; goods: GoodsItem[] }
  | { type: 'footer'; of: LocalView; isPageEnd: boolean };

/** The shop and goods tabs (0 shops, 1 goods) choose between their two views; all others stand below each other. */
export function shownViews({ goods, shopGoods, hasMainShops, hasCategories }: PageModel, tab: number): LocalView[] {
  const views: LocalView[] = hasCategories ? ['categories'] : [];
  if (shopGoods) return [...views, tab === 0 ? 'shops' : 'goods'];
  if (hasMainShops) views.push('shops');
  if (goods) views.push('goods');
  return views;
}

interface LocalLists<Category, Shop> {
  categories: { list: Category[][]; isPageEnd: boolean };
  shops: { list: Shop[]; isPageEnd: boolean };
  goods: { list: GoodsItem[]; isPageEnd: boolean; goodType: string };
}

/** All that scrolls below the blocks of a local-life page, as the rows of one list. */
export function localRows<Category, Shop>(
  views: LocalView[],
  hasSortBar: boolean,
  lists: LocalLists<Category, Shop>,
): LocalRow<Category, Shop>[] {
  const rowsOf: Record<LocalView, () => LocalRow<Category, Shop>[]> = {
    categories: () => lists.categories.list.map(categories => ({ type: 'categories', categories })),
    shops: () => lists.shops.list.map(shop => ({ type: 'shop', shop })),
    goods: () => goodsRows(lists.goods.list, lists.goods.goodType).map(row => ({ type: 'goods', goods: [row].flat() })),
  };
  return [
    ...(hasSortBar ? [{ type: 'sort' } as const] : []),
    ...views.flatMap(view => [...rowsOf[view](), { type: 'footer', of: view, isPageEnd: lists[view].isPageEnd } as const]),
  ];
}

/** A row's cells are keyed by their records, so that a reused row keeps nothing of the record before. */
export function localRowKey(row: LocalRow<{ id?: unknown }, { id?: unknown }>, index: number): string {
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
