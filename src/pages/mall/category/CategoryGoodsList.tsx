/*
 * Lists one category's goods page by page: a `PagedStore` fetches them, and `CategoryGoods` draws
 * them with the cell given here.
 */
import { useState } from 'react';
import { CategoryGoods } from '~/component/category/CategoryGoods';
import { type MallGoodsListItem, makerGoodSearchApi } from '~/services/makerGoodSearchApi';
import { PagedStore } from '~/stores/PagedStore';
import { CategoryGoodsCell } from './CategoryGoodsCell';

interface Query {
  category_id: number | string;
  sort: number | string;
}

const createStore = () =>
  new PagedStore(1, async (page: number, held, query: Query) => {
    const { list, total_count } = await makerGoodSearchApi.fetchGoods({ ...query, page, page_size: 10, activity_type: '1,3' });
    // `held` is the number of rows before this page: on page 2, 10 held and 10 new of 25 give page
    // 3. Undefined ends the paging.
    return { rows: list, next: held + list.length < Number(total_count) ? page + 1 : undefined };
  });

const renderItem = ({ item }: { item: MallGoodsListItem }) => <CategoryGoodsCell item={item} />;

/**
 * The index keeps keys unique when the same goods comes on two pages.
 */
const keyOf = ({ id }: MallGoodsListItem, index: number) => `${id}-${index}`;

/** The mall's goods of one category. */
export function CategoryGoodsList({ id, sort }: { id: number | string; sort: number | string }) {
  // Passed as a function, so React makes one store per mount; a new `id` or `sort` arrives through
  // `query`.
  const [store] = useState(createStore);
  return <CategoryGoods store={store} query={{ category_id: id, sort }} renderItem={renderItem} keyExtractor={keyOf} />;
}
