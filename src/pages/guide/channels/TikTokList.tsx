/*
 * Shows the films of one category as full-height pages in a vertical list. The outer part creates
 * the store, starts the first load and measures the room; the list appears once a height is known,
 * since page offsets are multiples of it. `usePageSnap` brings a drag to rest on a page and
 * reports its index, and that index gives each row its distance from the visible one.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, type LayoutRectangle, type ListRenderItem, StyleSheet, View, type ViewStyle } from 'react-native';
import { RefreshFrame } from '~/component/refresh/RefreshFrame';
import { EmptyView } from '~/component/views/EmptyView';
import { LoadingView } from '~/feedback/LoadingView';
import { goodsApi } from '~/services/goodsApi';
import { PagedStore } from '~/stores/PagedStore';
import type { ChannelGoods } from '~/utils/convertGoods';
import { TikTokPage } from './TikTokPage';
import { usePageSnap } from './usePageSnap';

/** The feed never ends: behind its last film new ones may have come. */
const createStore = (cat_id: number) =>
  new PagedStore(1 as number | string, async min_id => {
    // A missing page and an empty one both throw, each with its own message, so an empty answer
    // isn't taken for the end of the feed.
    const page = await goodsApi.getTiktokList({ min_id, back: 10, cat_id });
    if (!page) throw { message: '网络异常' };
    if (page.list.length === 0) throw { message: '无更多数据' };
    return { rows: page.list, next: page.nextPage };
  });
type FeedStore = ReturnType<typeof createStore>;

/** The films of one category, to be swiped through. */
export function TikTokList({ id }: { id: number }) {
  // One store for each mount. `VideoFeedScreen` keys this component by category, so another `id`
  // gets a new store.
  const [store] = useState(() => createStore(id));
  useEffect(() => void store.refresh(), [store]);
  // The first layout is kept and later ones are ignored, so the page height stays fixed while the
  // user scrolls.
  const [size, setSize] = useState<LayoutRectangle>();
  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => setSize(known => known ?? nativeEvent.layout)}>
      {size && size.height > 0 && <Feed store={store} width={size.width} height={size.height} />}
    </View>
  );
}

/**
 * An observer because it reads the store's rows and state while rendering.
 */
const Feed = observer(function Feed({ store, width, height }: { store: FeedStore; width: number; height: number }) {
  const list = useRef<FlatList<ChannelGoods>>(null);
  const [activeIndex, setActive] = useState(0);
  const rows = store.rows as ChannelGoods[];
  const snapping = usePageSnap(list as never, { height, count: rows.length, onPage: setActive });
  // The first load has no rows yet and shows the loading view of the empty list instead.
  const refreshing = store.state === 'loading' && rows.length > 0;

  // `activeIndex` must be a dependency: a new function makes the list render its rows again with
  // fresh distances. With page 3 active, row 5 gets 2.
  const renderItem = useCallback<ListRenderItem<ChannelGoods>>(
    ({ item, index }) => <TikTokPage goods={item} width={width} height={height} distance={index - activeIndex} />,
    [width, height, activeIndex],
  );
  // The index in the key keeps keys unique if the same goods come again. `getItemLayout` relies on
  // each page being exactly `height` high: at 600, page 3 starts at 1800.
  return (
    <RefreshFrame refreshing={refreshing} onRefresh={store.refresh}>
      <FlatList
        ref={list}
        data={rows}
        renderItem={renderItem}
        keyExtractor={({ uid }, index) => `${index}-${uid}`}
        getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
        windowSize={4}
        initialNumToRender={2}
        decelerationRate="fast"
        showsVerticalScrollIndicator={false}
        refreshing={refreshing}
        onRefresh={store.refresh}
        onEndReachedThreshold={0.6}
        onEndReached={store.loadMore}
        ListEmptyComponent={
          <View style={{ height }}>
            {store.state === 'failed' ? <EmptyView hitText="暂无视频，下拉刷新试试" /> : <LoadingView.Default />}
          </View>
        }
        style={webSnapping}
        {...snapping}
      />
    </RefreshFrame>
  );
});

// A browser snaps by itself; the pages say where.
const webSnapping = { scrollSnapType: 'y mandatory' } as ViewStyle;

const styles = StyleSheet.create({ fill: { flex: 1 } });
