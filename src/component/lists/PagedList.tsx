import type { FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { type ReactElement, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingView } from '~/feedback/LoadingView';
import type { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Touchable } from '~/theme/Touchable';
import { GoodList, type GoodListProps } from '../goodsList/GoodList';
import { SeparatorLine } from '../rows/SeparatorLine';
import { EmptyView } from '../views/EmptyView';
import { NetError } from '../views/NetError';

export interface PagedListProps<Row extends object, Cell = Row>
  extends Omit<GoodListProps<Row, Cell>, 'data' | 'ListEmptyComponent' | 'ListFooterComponent' | 'onEndReached' | 'keyExtractor'> {
  keyExtractor: NonNullable<GoodListProps<Row, Cell>['keyExtractor']>;
  store: Pick<PagedStore<Row, unknown, unknown>, 'rows' | 'query' | 'state' | 'hasMore' | 'refresh' | 'loadMore'>;
  /** Of a list without rows: a text under the usual picture, or a view of its own; null for none. */
  empty?: string | ReactElement | null;
  /** Below the last row; null for none. */
  end?: string | ReactElement | null;
  /** Of what the owner pins over the top of the rows. */
  pinnedHeight?: number;
  /** Null shows nothing there while the next page loads. */
  more?: null;
  /** Null for a list that can't be pulled down; by default the first page is asked again. */
  onRefresh?: (() => void) | null;
}

/**
 * Draws a `PagedStore`: its first load, a refused one with a retry, the rows, the next page and the end; a horizontal
 * list draws its rows alone. Whoever opens the list asks for the first page. Rows are reused while scrolling: a cell
 * with a state of its own needs a key.
 */
export const PagedList = observer(function PagedList<Row extends object, Cell = Row>({
  store,
  empty = '暂无数据',
  end = '没有更多数据',
  more,
  pinnedHeight = 0,
  horizontal,
  onRefresh = horizontal ? null : store.refresh,
  forwardRef,
  ...options
}: PagedListProps<Row, Cell>) {
  const list = useRef<FlashListRef<Cell>>(null);
  useImperativeHandle(forwardRef, () => list.current as FlashListRef<Cell>);
  const { query } = store;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the rows of another query are shown from their first one on
  useEffect(() => {
    const offset = list.current?.getFirstItemOffset() ?? 0;
    if ((list.current?.getAbsoluteLastScrollOffset() ?? 0) > offset) {
      list.current?.scrollToOffset({ offset: Math.max(0, offset - pinnedHeight), animated: false });
    }
  }, [query]);

  const viewHeight = useRef(0);
  // Few rows or none must not pull the page down again, and what is pinned with it.
  const leastHeight = pinnedHeight > 0 ? viewHeight.current + (list.current?.getFirstItemOffset() ?? 0) - pinnedHeight : 0;

  const hasRows = store.rows.length > 0;
  return (
    <GoodList<Row, Cell>
      onEndReachedThreshold={0.1}
      refreshing={hasRows && store.state === 'loading'}
      contentContainerStyle={leastHeight > 0 && { minHeight: leastHeight }}
      onLayout={({ nativeEvent }) => {
        viewHeight.current = nativeEvent.layout.height;
      }}
      {...options}
      forwardRef={list}
      horizontal={horizontal}
      data={store.rows}
      onRefresh={onRefresh}
      // Without rows there is a button for another try.
      onEndReached={hasRows ? store.loadMore : undefined}
      ListEmptyComponent={horizontal ? null : <NoRows store={store} empty={empty} />}
      ListFooterComponent={hasRows && !horizontal ? <PagedFoot store={store} end={end} more={more} /> : null}
    />
  );
}) as <Row extends object, Cell = Row>(props: PagedListProps<Row, Cell>) => ReactElement;

const NoRows = observer(function NoRows({ store, empty }: Pick<PagedListProps<object>, 'store' | 'empty'>) {
  if (store.state === 'failed') return <NetError doRefresh={store.refresh} style={styles.state} />;
  if (store.state !== 'ready')
    return (
      <View style={styles.loading}>
        <LoadingView.Default />
      </View>
    );
  return typeof empty === 'string' ? <EmptyView hitText={empty} style={styles.state} /> : empty;
});

interface PagedFootProps {
  store: Pick<PagedListProps<object>['store'], 'state' | 'hasMore' | 'loadMore'>;
  end?: PagedListProps<object>['end'];
  more?: null;
  /** For a list with others below: what its foot says while nothing loads. A tap loads then. */
  idle?: string;
}

/** Below the last row: the next page on its way, a retry, or the end. */
export const PagedFoot = observer(function PagedFoot({ store, end, more, idle }: PagedFootProps) {
  if (!store.hasMore) return typeof end === 'string' ? <SeparatorLine text={end} textStyle={styles.foot} /> : end;
  const waiting = store.state === 'failed' ? '加载失败，点击重试' : store.state === 'ready' ? idle : undefined;
  if (!waiting) return more === null ? null : <SeparatorLine text="正在加载中" needIndicator textStyle={styles.foot} />;
  return (
    <Touchable accessibilityRole="button" onPress={store.loadMore}>
      <SeparatorLine text={waiting} textStyle={styles.foot} />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  state: { paddingVertical: 30 },
  foot: { color: colors.content },
  loading: { flexGrow: 1, minHeight: 200 },
});
