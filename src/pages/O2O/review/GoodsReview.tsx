/*
 * Fits a goods review to the shared review entry, and supplies the notice for goods without
 * reviews.
 */
import { StyleSheet, View } from 'react-native';
import type { OtoGoodsReview } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { ReviewEntry } from './ReviewEntry';

/**
 * The two fields are taken out first because ReviewEntry gets them as time and spec; the rest is
 * passed on under its own names.
 */
export const GoodsReview = ({ review: { evaluate_time, goods_sku_spec, ...review } }: { review: OtoGoodsReview }) => (
  <ReviewEntry {...review} time={evaluate_time} spec={goods_sku_spec} />
);

export const NoGoodsReviews = () => (
  <View style={styles.none}>
    <Text style={styles.text}>暂无评价,期待您的好评！</Text>
  </View>
);

const styles = StyleSheet.create({
  none: { marginTop: 8, padding: 24, borderRadius: 6, alignItems: 'center', backgroundColor: colors.minebg },
  text: { fontSize: 13, color: colors.content },
});
