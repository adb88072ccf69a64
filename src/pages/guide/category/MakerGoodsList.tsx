/*
 * Loads and lists the goods of one category in a block, page by page. The component turns its
 * props into a query, `CategoryGoods` drives the store with it, and the store's loader calls the
 * search service.
 */
import { useCallback, useState } from 'react';
import { CategoryGoods } from '~/component/category/CategoryGoods';
import { goodsKey } from '~/component/goodsList/GoodList';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { makerGoodSearchApi } from '~/services/makerGoodSearchApi';
import { PagedStore } from '~/stores/PagedStore';
import { MakerGoodsCell } from './MakerGoodsCell';

interface Query {
  id: number | string;
  cat?: number | string;
  sort: string;
}

/**
 * Serves both as the requested size and as the test for the last page, so the two cannot drift
 * apart.
 */
const page_size = 10;

const createStore = () =>
  new PagedStore(1, async (page_no: number, _, query: Query) => {
    const { source_data } = await makerGoodSearchApi.getCategory<GoodsItem>({ ...query, page_no, page_size });
    const rows = source_data?.item_list ?? [];
    // Seven rows end the list. Ten rows lead to one more request, and if that brings none, 0 is
    // below 10 and the list ends there. A reply without `source_data` counts as an empty page.
    return { rows, next: rows.length < page_size ? undefined : page_no + 1 };
  });

export interface MakerGoodsListProps {
  /** The goods block. */
  mid: number | string;
  /** The category. */
  cid?: number | string;
  sort: string;
  list_style?: number;
}

/** The goods of one category of a block. */
export function MakerGoodsList({ mid, cid, sort, list_style = 1 }: MakerGoodsListProps) {
  // The function itself is passed, so React calls it once per mount and the pages survive later
  // renders.
  const [store] = useState(createStore);
  // A stable function spares the list needless redrawing of rows; a new `list_style` must replace
  // it.
  const renderItem = useCallback(({ item }: { item: GoodsItem }) => <MakerGoodsCell item={item} list_style={list_style} />, [list_style]);
  return <CategoryGoods store={store} query={{ id: mid, cat: cid, sort }} renderItem={renderItem} keyExtractor={goodsKey} />;
}
