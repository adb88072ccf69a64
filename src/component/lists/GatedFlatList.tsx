import { type Ref, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { RefreshFrame } from '../refresh/RefreshFrame';

export interface GatedFlatListProps<T> extends FlatListProps<T> {
  /** Gets the inner list, to scroll it. */
  onRef?: Ref<FlatList<T>>;
}

/**
 * Asks for the next page at most once per change of its content size, so that one scroll to the end sends no burst of
 * requests.
 */
export function GatedFlatList<T>({ onRef, onEndReached, onContentSizeChange, ...rest }: GatedFlatListProps<T>) {
  const canLoadMore = useRef(false);
  return (
    <RefreshFrame refreshing={rest.refreshing} onRefresh={rest.onRefresh}>
      <FlatList
        {...rest}
        ref={onRef}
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
