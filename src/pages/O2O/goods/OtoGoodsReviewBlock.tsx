/*
 * Loads the first page of a goods' reviews, two at most by the size it asks for, and lists them
 * under a heading that leads to the rest. The reviews are held here and not in the page's store,
 * so a reload of the goods leaves them as they are. They are fetched again only when the id
 * changes.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { navigationService } from '~/core/navigationService';
import { failureTeller } from '~/feedback/failureTeller';
import { otoGoodsApi } from '~/services/otoGoodsApi';
import type { OtoGoodsReview } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { GoodsReview, NoGoodsReviews } from '../review/GoodsReview';

/** The first reviews of a goods, with a way to all. */
export function OtoGoodsReviewBlock({ goods_id }: { goods_id: number | string }) {
  // Starts empty, so the placeholder for no reviews also stands there while the request is under
  // way and after it has failed.
  const [reviews, setReviews] = useState<readonly OtoGoodsReview[]>([]);
  useEffect(() => {
    const tell = failureTeller();
    // Belongs to one run of the effect. When the id changes, the cleanup clears it for the old
    // run, whose late answer then can't overwrite the reviews of the new goods.
    let isOpen = true;
    otoGoodsApi
      .goodRateList({ goods_id, page: 1, page_size: 2 })
      .then(({ list }) => isOpen && setReviews(list))
      .catch(error => isOpen && tell(error));
    return () => {
      isOpen = false;
    };
  }, [goods_id]);
  // The heading doesn't depend on the answer, so the way to the full list is there even when
  // nothing was loaded.
  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <Text style={styles.title}>商品评价</Text>
        <Touchable
          accessibilityRole="button"
          onPress={() => navigationService.goToRoute('MoreEvaluatePage', { goods_id })}
          containerStyle={styles.more}
        >
          <Text style={styles.moreText}>更多评价</Text>
          <Image source={Images.left_Arrow} resizeMode="contain" style={styles.arrow} />
        </Touchable>
      </View>
      {reviews.map((review, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: reviews have no name of their own, and never change here
        <GoodsReview key={index} review={review} />
      ))}
      {reviews.length === 0 && <NoGoodsReviews />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: 10, padding: 12, backgroundColor: colors.elbg },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 15, fontWeight: 'bold' },
  more: { flexDirection: 'row', alignItems: 'center', paddingVertical: 6 },
  moreText: { fontSize: 12, color: colors.content },
  arrow: { width: 10, height: 10, marginLeft: 4 },
});
