/*
 * Draws the small label that OrderGoodsBlock adds to a goods row marked as a promotion.
 */
import { StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/** On goods that a promotion task led to. */
export const PromotionTag = () => <Text style={styles.tag}>推广商品</Text>;

/**
 * alignSelf keeps the tag as wide as its text, and overflow lets the rounded corners clip the
 * background on iOS.
 */
const styles = StyleSheet.create(
  px2dp({
    tag: {
      marginTop: 10,
      paddingHorizontal: 8,
      paddingVertical: 2,
      borderRadius: 4,
      alignSelf: 'flex-start',
      overflow: 'hidden',
      fontSize: 10,
      color: colors.theme,
      backgroundColor: '#FDEEEA',
    },
  }),
);
