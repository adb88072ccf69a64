import { type Ref, useMemo, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { RefreshFrame } from '../refresh/RefreshFrame';
import { guardRow } from './guardRow';

export interface GatedFlatListProps<T> extends FlatListProps<T> {
  /** Gets the inner list, to scroll it. */
  onRef?: Ref<FlatList<T>>;
}

/**
 * Asks for the next page at most once per change of its content size, so that one scroll to the end sends no burst of
 * requests.
 */
export function GatedFlatList<T>({ onRef, renderItem, onEndReached, onContentSizeChange, ...rest }: GatedFlatListProps<T>) {
  const canLoadMore = useRef(false);
  const renderRow = useMemo(() => renderItem && guardRow(renderItem), [renderItem]);
  return (
    <RefreshFrame refreshing={rest.refreshing} onRefresh={rest.onRefresh}>
      <FlatList
        {...rest}
        ref={onRef}
        renderItem={renderRow}
        onContentSizeChange={(width, height) => {
          canLoadMore.current = true;
          onContentSizeChange?.(width, height);
        }}
        onEndReached={event => {
          if (!canLoadMore.current) return;
          canLoadMore.current = false;
          onEndReached?.(event);
        }}
      />
    </RefreshFrame>
  );
}
