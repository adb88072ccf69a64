import type { ListRenderItem } from '@shopify/flash-list';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { ShopEmptyView } from '~/component/views/EmptyView';
import { colors } from '~/theme/colors';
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

const keyOf = ({ id }: ShopOrder) => String(id);

export function ShopOrderList({ store, index = 0, onAction }: ShopOrderListProps) {
  const renderOrder = useCallback<ListRenderItem<ShopOrder>>(
    ({ item }) => <ShopOrderCell order={item} store={store} onAction={onAction} />,
    [store, onAction],
  );
  const list = store.lists[index];
  return (
    list && (
      <PagedList
        store={list}
        renderItem={renderOrder}
        keyExtractor={keyOf}
        empty={<ShopEmptyView hitText="暂无订单" style={styles.empty} />}
        end="暂无更多"
        style={styles.list}
      />
    )
  );
}

const styles = StyleSheet.create({ list: { backgroundColor: colors.minebg }, empty: { paddingVertical: 30 } });
