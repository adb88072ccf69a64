/*
 * Shows after-sale requests in two counted tabs, under way and all. One `FollowedLists` store
 * holds a paged list for each tab; on mount the page asks for both with their filters and then
 * follows 'RefreshShopSaleList' until it unmounts.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { CountedTabs } from '../CountedTabs';
import { FollowedLists, page_size } from '../FollowedLists';
import { OrderPagedList } from '../OrderPagedList';
import { shopOrderService } from '../shopOrderService';
import type { ShopRefund } from '../shopOrderTypes';
import { ShopSaleCell } from './ShopSaleCell';

type Filter = { status?: string };

/**
 * The position of a tab ties together its filter, its list and its count, so all three follow the
 * order given here.
 */
const tabs: { title: string; filter: Filter }[] = [
  { title: '进行中', filter: { status: '0,3' } },
  { title: '全部', filter: {} },
];

const newLists = () =>
  new FollowedLists<ShopRefund, Filter>(
    tabs.length,
    async (page, _held, filter) => {
      const { list, total_count } = await shopOrderService.getSaleOrderList({ page, page_size, ...filter });
      // A page that isn't full is the last one. With 10 rows on page 1 the next is 2; with 7 there
      // is none. If the last page happens to be full, one more request brings an empty page and
      // ends the list.
      return { rows: list, total_count, next: list.length < page_size ? undefined : page + 1 };
    },
    'RefreshShopSaleList',
  );

export type SaleLists = ReturnType<typeof newLists>;

/** What buyers want refunded. */
export default observer(function ShopSaleListPage() {
  // React calls `newLists` for the first render only, so the lists survive later ones.
  const [store] = useState(newLists);
  useEffect(() => {
    store.ask(tabs.map(({ filter }) => filter));
    return store.follow();
  }, [store]);
  // The outer function is there because `useState` calls what it is given; the renderer that it
  // returns then stays the same for the life of the page.
  const [renderRefund] = useState(
    (): ListRenderItem<ShopRefund> =>
      ({ item }) => <ShopSaleCell refund={item} store={store} />,
  );
  return (
    <CountedTabs
      title="售后/退款"
      tabs={tabs}
      counts={store.counts}
      renderPage={index => {
        const list = store.lists[index];
        return list && <OrderPagedList store={list} renderItem={renderRefund} />;
      }}
    />
  );
});
