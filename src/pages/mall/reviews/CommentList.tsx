/*
 * Shows the reviews of one goods page by page. `reviewsOf` makes a store that knows how to fetch a
 * page, the screen starts it once, and `PagedList` draws its rows. Each row is a `SingleComment`,
 * followed by the merchant's reply if there is one.
 */
import type { RouteProp } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { makerGoodsApi } from '~/services/makerGoodsApi';
import type { MallGoodsReview } from '~/services/makerGoodsTypes';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { SingleComment } from './SingleComment';

const page_size = 20;

/**
 * Pages count from 1.
 */
const reviewsOf = (goods_id: number | string) =>
  new PagedStore(1, async (page: number) => {
    const { list, page_count } = await makerGoodsApi.fetchDvaluatelists({ goods_id, page, page_size });
    // An undefined `next` marks the end. With a `page_count` of 3, page 1 leads to 2, page 2 to 3,
    // and page 3 to nothing.
    return { rows: list, next: page < page_count ? page + 1 : undefined };
  });

/** A review with the merchant's answer. */
const CommentCell = ({ data }: { data: MallGoodsReview }) => (
  <View style={styles.cell}>
    <SingleComment data={data} />
    {data.reply_content ? (
      <View style={styles.reply}>
        <Text style={styles.replyText}>商家回复：{data.reply_content}</Text>
      </View>
    ) : null}
  </View>
);

/**
 * Kept outside the component so that the list gets the same function on every render.
 */
const renderItem = ({ item }: { item: MallGoodsReview }) => <CommentCell data={item} />;

/** Reviews have no id. */
const keyOf = ({ nickname }: MallGoodsReview, index: number) => `${index}-${nickname}`;

/**
 * `num` only feeds the title; paging goes by the server's `page_count`.
 */
interface CommentListParams {
  /** Of the goods. */
  id: number | string;
  /** How many reviews there are. */
  num?: number;
}

/** The reviews of a goods. */
export default function CommentList({ route }: { route: RouteProp<{ CommentList: CommentListParams }> }) {
  const { id, num = 0 } = route.params;
  // Made once per mounted screen, so loaded pages survive a render. The id is the one the screen
  // was opened with.
  const [reviews] = useState(() => reviewsOf(id));
  // `void` keeps the promise from React, which expects an effect to return a cleanup function or
  // nothing.
  useEffect(() => void reviews.refresh(), [reviews]);
  return (
    <SafeAreaView>
      <Header title={`商品评价(${num})`} containerStyle={styles.header} />
      <PagedList
        store={reviews}
        renderItem={renderItem}
        keyExtractor={keyOf}
        empty={<EmptyView imgSource={Images.fmb} hitText="暂无评价…" style={styles.empty} />}
        end="暂无更多"
        style={styles.list}
      />
    </SafeAreaView>
  );
}

/**
 * The side margin of `reply` equals the padding of 24 inside `SingleComment`, which lines the
 * answer up with the review above it.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.bodybg },
  replyText: { fontSize: 12, lineHeight: 18, color: colors.content },
  ...px2dp({
    cell: { marginBottom: 10, backgroundColor: colors.elbg },
    reply: { marginHorizontal: 24, marginBottom: 24, padding: 20, borderRadius: 8, backgroundColor: colors.minebg },
    empty: { paddingVertical: 60 },
  }),
});
