/*
 * Shows the reviews of one goods as a list that grows page by page. A PagedStore, made for the
 * goods on the first render, asks for ten reviews at a time, and PagedList draws its rows through
 * renderItem and keyOf. The first request starts from an effect after mounting.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { otoGoodsApi } from '~/services/otoGoodsApi';
import type { OtoGoodsReview } from '~/services/otoGoodsTypes';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { GoodsReview, NoGoodsReviews } from './GoodsReview';

const page_size = 10;

const reviewsOf = (goods_id: number | string) =>
  new PagedStore(1, async (page: number, held) => {
    const { list, total_count } = await otoGoodsApi.goodRateList({ goods_id, page, page_size });
    // With 23 reviews, page 1 ends at 0 + 10 and page 2 at 10 + 10, both short of 23, so a next
    // page follows. Page 3 ends at 20 + 3, and undefined stops the paging.
    return { rows: list, next: held + list.length < total_count ? page + 1 : undefined };
  });

const renderItem = ({ item, index }: { item: OtoGoodsReview; index: number }) => (
  <View style={styles.cell}>
    <GoodsReview key={index} review={item} />
  </View>
);

/**
 * The index keeps the keys apart even when two reviews share both name and time.
 */
const keyOf = ({ nickname, evaluate_time }: OtoGoodsReview, index: number) => `${index}-${evaluate_time}-${nickname}`;

/** All reviews of a goods. */
export default function MoreEvaluatePage({ route }: ScreenProps<{ MoreEvaluatePage: { goods_id: number | string } }, 'MoreEvaluatePage'>) {
  const { goods_id } = route.params;
  // The initializer runs once, so the loaded pages survive a re-render; a store built in the
  // render body would start anew each time.
  const [reviews] = useState(() => reviewsOf(goods_id));
  useEffect(() => void reviews.refresh(), [reviews]);
  return (
    <SafeAreaView>
      <Header title="商品评价" containerStyle={styles.header} />
      <PagedList
        store={reviews}
        renderItem={renderItem}
        keyExtractor={keyOf}
        end="暂无更多"
        empty={
          <View style={styles.cell}>
            <NoGoodsReviews />
          </View>
        }
        style={styles.list}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.elbg },
  cell: { paddingHorizontal: 12 },
});
