import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { openPictures } from '~/component/pictures/openPictures';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { Diment } from '~/host/metrics';
import { type OtoOrderReviews, type OtoReview, otoDeleteRate, otoGetRate } from '~/services/otoOrderApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents, localOrdersChanged } from '~/utils/appEvents';
import { newest } from '~/utils/newest';
import { StarRating } from '../review/StarRating';

function Pictures({ pictures }: Pick<OtoReview, 'pictures'>) {
  if (pictures.length === 0) return null;
  return (
    <View style={styles.pictures}>
      {pictures.map((picture, index) => (
        <Touchable
          // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand in several places
          key={index}
          accessibilityRole="imagebutton"
          accessibilityLabel={`第${index + 1}张图片`}
          onPress={() => openPictures(pictures, index, { ignoresBack: true })}
        >
          <Image source={picture} resizeMode="cover" style={styles.picture} />
        </Touchable>
      ))}
    </View>
  );
}

interface ReviewCardProps {
  review: OtoReview;
  onDelete: () => void;
  /** What was reviewed. */
  children: React.ReactNode;
}

const ReviewCard = ({ review, onDelete, children }: ReviewCardProps) => (
  <Card>
    {children}
    <View style={styles.stars}>
      <Text style={styles.label}>评价星级</Text>
      <StarRating key={review.score} rating={review.score} starSize={18} style={styles.rating} />
    </View>
    {(review.content !== '' || review.pictures.length > 0) && <View style={styles.divider} />}
    {review.content !== '' && <Text style={styles.text}>{review.content}</Text>}
    <Pictures pictures={review.pictures} />
    {review.is_anonymised && <Text style={styles.anonymous}>匿名评价</Text>}
    <View style={styles.divider} />
    <Touchable accessibilityRole="button" onPress={onDelete} containerStyle={styles.remove}>
      <Image source={Images.order_delete} style={styles.removeIcon} />
      <Text style={styles.removeText}>删除评价</Text>
    </Touchable>
  </Card>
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
  const [turn] = useState(newest);

  const load = useCallback(
    async (afterDelete = false) => {
      const isNewest = turn();
      setHasFailed(false);
      try {
        const answer = await otoGetRate({ order_id });
        if (!isNewest()) return;
        setReviews(answer);
        if (answer.shop_rate || answer.goods_rate?.length !== 0) return;
        if (!afterDelete) Toast.show('评价已删除或者不存在');
        screen.close();
      } catch (error) {
        if (!isNewest()) return;
        setHasFailed(true);
        Toast.errorHandle(error);
      }
    },
    [order_id, screen, turn],
  );
  useEffect(() => {
    void load();
    return () => appEvents.emit('RefreshOrder');
  }, [load]);

  const remove = (type: '1' | '2', goods_id: number | string) =>
    runOnce(async () => {
      try {
        await otoDeleteRate({ order_id, type, goods_id });
      } catch (error) {
        return Toast.errorHandle(error);
      }
      localOrdersChanged();
      Toast.show('评论删除成功');
      await load(true);
    });
  const askToRemove = (type: '1' | '2', goods_id: number | string = '') =>
    systemAlert('', '确认删除评论？', [{ text: '取消' }, { text: '确定', onPress: () => void remove(type, goods_id) }]);

  return (
    <SafeAreaView>
      <Header title="查看评价" containerStyle={styles.header} />
      {reviews ? (
        <ScrollView contentContainerStyle={styles.page}>
          {reviews.shop_rate && (
            <ReviewCard review={reviews.shop_rate} onDelete={() => askToRemove('1')}>
              <Text style={styles.heading}>{title || '店铺评价'}</Text>
            </ReviewCard>
          )}
          {!isHot &&
            reviews.goods_rate?.map(review => (
              <ReviewCard key={review.goods_id} review={review} onDelete={() => askToRemove('2', review.goods_id)}>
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

/** Of a picture: four stand in a row. */
const side = Math.floor((Diment.size.width - 79) / 4);

const styles = StyleSheet.create({
  ...px2dp({
    page: { paddingBottom: 30 },
    stars: { marginTop: 20, flexDirection: 'row', alignItems: 'center' },
    rating: { marginLeft: 20, gap: px2dp._px2dp(8) },
    divider: { height: StyleSheet.hairlineWidth, marginVertical: 20, backgroundColor: colors.divider },
    anonymous: {
      marginTop: 20,
      paddingVertical: 4,
      paddingHorizontal: 12,
      borderRadius: 6,
      alignSelf: 'flex-start',
      fontSize: 11,
      color: colors.content,
      backgroundColor: colors.minebg,
    },
    remove: { alignSelf: 'flex-end', flexDirection: 'row', alignItems: 'center' },
    removeIcon: { width: 28, height: 28, marginRight: 8 },
  }),
  header: { backgroundColor: colors.elbg },
  heading: { fontSize: 15, fontWeight: 'bold' },
  label: { fontSize: 13, color: colors.content },
  text: { fontSize: 13, lineHeight: 20 },
  pictures: { marginTop: 8, flexDirection: 'row', flexWrap: 'wrap', gap: 13 },
  picture: { width: side, height: side, borderRadius: 4 },
  removeText: { fontSize: 13, color: colors.content },
});
