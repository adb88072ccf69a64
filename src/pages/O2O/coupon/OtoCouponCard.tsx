/*
 * Draws one coupon: its worth at the left, the shop and the dates in the middle, and at the right
 * whatever the caller puts there. It keeps no state. The chooser passes onPress and a mark, the
 * card wallet a button or a text and no onPress.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import type { OtoUserCoupon } from '~/services/sharePosterApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';

interface OtoCouponCardProps {
  coupon: OtoUserCoupon;
  /** It can't be used for the purchase at hand. */
  faded?: boolean;
  /** `selected` tells whether a card that can be chosen is. */
  selected?: boolean;
  /**
   * Decides what the card is: with it a checkbox that reports `selected`, without it a plain view.
   */
  onPress?: () => void;
  /** At the right. */
  children?: ReactNode;
}

/**
 * Just the day is shown, so a coupon that ends during a day doesn't tell the hour.
 */
const day = (seconds: number) => datefmt(seconds, 'yyyy-MM-dd');

/** A user's coupon of a local shop. */
export function OtoCouponCard({ coupon, faded = false, selected, onPress, children }: OtoCouponCardProps) {
  // Both amounts go through Number before they are shown, which drops needless zeros: '20.00'
  // becomes 20 and '8.50' becomes 8.5.
  const { coupon_amount, coupon_condition_money, shop_name, coupon_start_time, coupon_end_time } = coupon;
  // Built once, so that cards with and without a press look the same. The picture comes first and
  // is positioned absolutely, which puts the texts on top of it.
  const content = (
    <View style={styles.card}>
      <PlainImage source={faded ? Images.o2oCouponItemAlpha : Images.o2oCouponItem} resizeMode="stretch" style={styles.ground} />
      <View style={styles.worth}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
          <Text style={styles.sign}>￥</Text>
          {Number(coupon_amount)}
        </Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.condition}>
          满{Number(coupon_condition_money)}可用
        </Text>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.shop, faded && styles.grey]}>
          限{shop_name}使用
        </Text>
        <Text numberOfLines={2} style={styles.time}>
          限{day(coupon_start_time)}至{'\n'}
          {day(coupon_end_time)}使用
        </Text>
      </View>
      <View style={styles.side}>{children}</View>
    </View>
  );
  // Without this, a card that can't be chosen would still be announced as a checkbox.
  if (!onPress) return content;
  return (
    <Touchable accessibilityRole="checkbox" aria-checked={selected} onPress={onPress}>
      {content}
    </Touchable>
  );
}

/**
 * The picture has the card's 710 by 202, so the two sizes must change together. Of the width,
 * worth takes 214 and side 136 plus a margin of 8, which leaves 710 - 358 = 352 for the texts.
 */
const styles = StyleSheet.create({
  ...px2dp({
    card: { width: 710, height: 202, marginTop: 20, marginHorizontal: 20, flexDirection: 'row', alignItems: 'center' },
    ground: { position: 'absolute', top: 0, left: 0, width: 710, height: 202 },
    worth: { width: 214, paddingHorizontal: 12, alignItems: 'center' },
    texts: { flex: 1, paddingLeft: 20 },
    side: { width: 136, marginRight: 8, alignItems: 'center' },
  }),
  amount: { fontSize: 24, fontWeight: 'bold', color: '#fff' },
  sign: { fontSize: 14, color: '#fff' },
  condition: { marginTop: 4, fontSize: 11, color: '#fff' },
  shop: { fontSize: 13, lineHeight: 18, fontWeight: 'bold' },
  grey: { color: colors.content },
  time: { marginTop: 8, fontSize: 11, color: colors.content },
});
