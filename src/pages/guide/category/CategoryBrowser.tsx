/*
 * Lets the user pick a category on two levels and lists the goods of the second-level choice.
 * `CategoryFrame` reports the picks, the indexes and the sort live here, and `MakerGoodsList`
 * receives them as its query. The sort is kept when the category changes.
 */
import { useRef, useState } from 'react';
import type { CategoryColumnHandle } from '~/component/category/CategoryColumn';
import { CategoryFrame } from '~/component/category/CategoryFrame';
import { blockSortKeys, SortTabs } from '~/component/category/SortTabs';
import type { CategoryEntry, SortOption } from '~/services/goodsTypes';
import { MakerGoodsList } from './MakerGoodsList';

export interface CategoryBrowserProps {
  /** At least one, with their second level. */
  data: readonly CategoryEntry[];
  sortList: readonly SortOption[];
  list_style?: number;
  /** The goods block. */
  mid: number | string;
}

/** The goods of a block whose categories have two levels. */
export function CategoryBrowser({ data, sortList, list_style, mid }: CategoryBrowserProps) {
  // Indexes into `data` and into the children of the chosen entry, not category ids.
  const [first, setFirst] = useState(0);
  const [second, setSecond] = useState(0);
  const [sort, setSort] = useState('');
  const column = useRef<CategoryColumnHandle>(null);
  const children = data[first]?.children;

  const changeFirst = (index: number) => {
    // An index left over from the previous category could point past the end of the new children,
    // so the column is sent back to its first entry. `second` itself changes through
    // `changeSecond` alone.
    column.current?.changeIndex(0);
    setFirst(index);
  };
  return (
    <CategoryFrame data={data} second={children} changeFirst={changeFirst} changeSecond={setSecond} columnRef={column}>
      {sortList.length > 0 && <SortTabs sortList={sortList} keys={blockSortKeys} changeSort={setSort} />}
      {children && children.length > 0 && <MakerGoodsList mid={mid} cid={children[second]?.id} sort={sort} list_style={list_style} />}
    </CategoryFrame>
  );
}
