/*
 * Shows the reviews the user wrote for one order, the shop's and those of the goods, and deletes
 * them one at a time after a question. The same load serves the first opening, the retry after a
 * failure and the refresh after a deletion, and it closes the screen once no review is left. Loads
 * may overlap, so each takes a turn and only the newest may change the state. Leaving the screen
 * emits RefreshOrder.
 */
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { ReviewCard } from '~/component/orders/ReviewCard';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { tellOfChange } from '~/http/tellOfChange';
import { type OtoOrderReviews, otoDeleteRate, otoGetRate } from '~/services/otoOrderApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents, localOrdersChanged } from '~/utils/appEvents';
import { newest } from '~/utils/newest';

const DeleteButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable accessibilityRole="button" onPress={onPress} containerStyle={styles.remove}>
    <Image source={Images.order_delete} style={styles.removeIcon} />
    <Text style={styles.removeText}>删除评价</Text>
  </Touchable>
);

interface Params {
  order_id: number | string;
  /** Only the shop, or who did the service, was reviewed. */
  isHot?: boolean;
  /** Above the shop's review. */
  title?: string;
}

/** What the user wrote about an order of local life, to read and to delete. */
export default function LookComments({ route }: ScreenProps<{ LookComments: Params }, 'LookComments'>) {
  const { order_id, isHot = false, title } = route.params;
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const [reviews, setReviews] = useState<OtoOrderReviews>();
  const [hasFailed, setHasFailed] = useState(false);
  // React calls newest once as the initializer, so the loads of this screen share one turn; a
  // fresh one per render couldn't tell an old load from a new one.
  const [turn] = useState(newest);

  // afterDelete only silences the notice that the review is gone, since the user has just deleted
  // it and is told so by remove.
  const load = useCallback(
    async (afterDelete = false) => {
      const isNewest = turn();
      setHasFailed(false);
      const tell = failureTeller();
      try {
        const answer = await otoGetRate({ order_id });
        // A reload after a deletion can overtake an earlier load, whose late answer would bring
        // the deleted review back.
        if (!isNewest()) return;
        setReviews(answer);
        // Only a goods_rate that is there and empty counts as nothing left. If the field is
        // missing, its length is undefined, which isn't 0, and the screen stays open.
        if (answer.shop_rate || answer.goods_rate?.length !== 0) return;
        if (!afterDelete) Toast.show('评价已删除或者不存在');
        screen.close();
      } catch (error) {
        if (!isNewest()) return;
        // Shows the error view only while there are no reviews yet; after a failed reload the ones
        // already loaded stay on screen.
        setHasFailed(true);
        tell(error);
      }
    },
    [order_id, screen, turn],
  );
  useEffect(() => {
    void load();
    // Runs when the screen goes away, whether or not anything was deleted.
    return () => appEvents.emit('RefreshOrder');
  }, [load]);

  // Type '1' is the shop's review and '2' that of one of the goods, which goods_id then picks out.
  const remove = (type: '1' | '2', goods_id: number | string) =>
    runOnce(async () => {
      try {
        // The reload isn't awaited, so the success message doesn't wait for it. Its promise can be
        // dropped because load catches its own errors.
        await tellOfChange(otoDeleteRate({ order_id, type, goods_id }), () => {
          localOrdersChanged();
          void load(true);
        });
        Toast.show('评论删除成功');
      } catch (error) {
        Toast.errorHandle(error);
      }
    });
  const askToRemove = (type: '1' | '2', goods_id: number | string = '') =>
    systemAlert('', '确认删除评论？', [{ text: '取消' }, { text: '确定', onPress: () => void remove(type, goods_id) }]);

  // Loaded reviews come before the failure flag, and the flag before the spinner. A retry clears
  // the flag, so the spinner returns while it runs. doRefresh gets a wrapper, so nothing it is
  // called with can pass for afterDelete.
  return (
    <SafeAreaView>
      <Header title="查看评价" containerStyle={styles.header} />
      {reviews ? (
        <ScrollView contentContainerStyle={styles.page}>
          {reviews.shop_rate && (
            <ReviewCard review={reviews.shop_rate} foot={<DeleteButton onPress={() => askToRemove('1')} />}>
              <Text style={styles.heading}>{title || '店铺评价'}</Text>
            </ReviewCard>
          )}
          {!isHot &&
            reviews.goods_rate?.map(review => (
              <ReviewCard key={review.goods_id} review={review} foot={<DeleteButton onPress={() => askToRemove('2', review.goods_id)} />}>
                <GoodsRow logo={review.goods_image} title={review.goods_title} spec={review.goods_sku_spec} specIsText />
              </ReviewCard>
            ))}
        </ScrollView>
      ) : hasFailed ? (
        <NetError doRefresh={() => load()} />
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
}

/**
 * Sizes inside px2dp are converted, while those below it are used as they stand; a style moved
 * from one part to the other needs its numbers changed.
 */
const styles = StyleSheet.create({
  ...px2dp({
    page: { paddingBottom: 30 },
    remove: { alignSelf: 'flex-end', flexDirection: 'row', alignItems: 'center' },
    removeIcon: { width: 28, height: 28, marginRight: 8 },
  }),
  header: { backgroundColor: colors.elbg },
  heading: { fontSize: 15, fontWeight: 'bold' },
  removeText: { fontSize: 13, color: colors.content },
});
