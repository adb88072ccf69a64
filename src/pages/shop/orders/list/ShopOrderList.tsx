/*
 * Shows one of a store's lists as order cards, so that screens with tabs and screens with a single
 * list can share it.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { useCallback } from 'react';
import { OrderPagedList } from '../OrderPagedList';
import type { ShopOrder } from '../shopOrderTypes';
import type { useOrderActions } from '../useOrderActions';
import { ShopOrderCell } from './ShopOrderCell';
import type { ShopOrderLists } from './ShopOrderLists';

interface ShopOrderListProps {
  store: ShopOrderLists;
  /** Which of the store's lists. */
  index?: number;
  onAction: ReturnType<typeof useOrderActions>['run'];
}

export function ShopOrderList({ store, index = 0, onAction }: ShopOrderListProps) {
  // A stable function keeps the list from drawing its rows anew whenever the parent renders.
  const renderOrder = useCallback<ListRenderItem<ShopOrder>>(
    ({ item }) => <ShopOrderCell order={item} store={store} onAction={onAction} />,
    [store, onAction],
  );
  // An index without a list gives undefined, and then nothing is drawn.
  const list = store.lists[index];
  return list && <OrderPagedList store={list} renderItem={renderOrder} />;
}
