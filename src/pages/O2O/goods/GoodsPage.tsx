import type { FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { LoadingView } from '~/feedback/LoadingView';
import type { OtoGoodsDetail, OtoRecommendItem } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { DetailScroll } from './DetailScroll';
import { GoodsHeader } from './GoodsHeader';
import type { OtoGoodsStore } from './OtoGoodsStore';
import { OtoRecommendGoods } from './OtoRecommendGoods';

/** The last section: goods like these. */
export const recommendTab = '推荐';

/** The scroll position of a detail page, which follows its list. */
export function useDetailScroll(tabs: readonly string[]) {
  const list = useRef<FlashListRef<OtoRecommendItem>>(null);
  const [scroll] = useState(() => new DetailScroll(offset => list.current?.scrollToOffset({ offset, animated: false })));
  useEffect(() => scroll.setTabs(tabs));
  useEffect(() => scroll.leave, [scroll]);
  return { list, scroll };
}

interface SectionProps {
  scroll: DetailScroll;
  tab: string;
  /** How far below the page's top a jump puts the section. */
  room?: number;
  children: ReactNode;
}

/** A block with a tab in the header. An empty one has its place too. */
export function Section({ scroll, tab, room = 130, children }: SectionProps) {
  const block = useRef<View>(null);
  // Asked whenever it counts: browsers report no layout when a block only moves, as below pictures that load late.
  useEffect(() => scroll.place(tab, () => (block.current?.offsetTop ?? 0) - room), [scroll, tab, room]);
  return <View ref={block}>{children}</View>;
}

export const Band = () => <View style={styles.band} />;

interface GoodsPageProps {
  store: OtoGoodsStore;
  scroll: DetailScroll;
  list: RefObject<FlashListRef<OtoRecommendItem> | null>;
  isTimed?: boolean;
  /** All that stands above the recommendations: the children of one view, so that sections know their places. */
  children: (goods: OtoGoodsDetail) => ReactNode;
  bar: (goods: OtoGoodsDetail) => ReactNode;
}

const keyOf = ({ id }: OtoRecommendItem) => String(id);

const renderItem = ({ item, index }: { item: OtoRecommendItem; index: number }) => (
  <View style={[styles.cell, index % 2 === 1 && styles.right]}>
    <OtoRecommendGoods item={item} />
  </View>
);

/** A goods detail: its blocks, then goods like these without end, under a header and above a bar. */
export const GoodsPage = observer(function GoodsPage({ store, scroll, list, isTimed, children, bar }: GoodsPageProps) {
  const { goods, recommended } = store;
  if (!goods)
    return (
      <SafeAreaView contentBg={colors.elbg}>
        <Header containerStyle={styles.header} />
        {store.hasFailed ? <NetError doRefresh={() => void store.load()} /> : <LoadingView.Default />}
      </SafeAreaView>
    );
  return (
    <SafeAreaView top={false} contentBg={colors.elbg}>
      <PagedList
        forwardRef={list}
        store={recommended}
        numColumns={2}
        keyExtractor={keyOf}
        renderItem={renderItem}
        ListHeaderComponent={
          <View>
            {children(goods)}
            <Section scroll={scroll} tab={recommendTab} room={isTimed ? 130 : 140}>
              {recommended.rows.length > 0 && <Text style={styles.title}>为你推荐</Text>}
            </Section>
          </View>
        }
        empty={null}
        end="没有更多了"
        onEndReachedThreshold={0.3}
        refreshing={false}
        onRefresh={isTimed ? null : recommended.refresh}
        onScroll={({ nativeEvent }) => scroll.scrolled(nativeEvent.contentOffset.y)}
        style={styles.list}
      />
      <GoodsHeader goods={goods} scroll={scroll} isTimed={isTimed} />
      {bar(goods)}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  list: { backgroundColor: colors.minebg },
  header: { backgroundColor: colors.elbg },
  band: { height: 10 },
  title: { padding: 12, paddingBottom: 2, fontSize: 15, fontWeight: 'bold' },
  ...px2dp({ cell: { paddingLeft: 20 }, right: { paddingLeft: 11 } }),
});
