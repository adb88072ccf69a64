/*
 * Draws coupons as a picture with text over it, in two forms: a small ticket that shows just an
 * amount, and a wide one that can be pressed. In both the picture comes first and is positioned
 * absolutely, so it fills the ticket without taking room from the text. Neither keeps state; the
 * props decide everything.
 */
import { StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';
import { PlainImage } from '../image/PlainImage';

/**
 * `big` changes the box and the text size together.
 */
export interface CouponTicketProps {
  /** In yuan. */
  num?: number | string;
  isBold?: boolean;
  big?: boolean;
}

export function CouponTicket({ num, isBold = true, big = false }: CouponTicketProps) {
  // The font size is set here through `labelSize`, outside the scaled table. An amount too long
  // for the single line is shrunk rather than wrapped.
  return (
    <View style={[styles.ticket, big && styles.ticketBig]}>
      <PlainImage source={StartImages.product_quan} resizeMode="stretch" style={styles.ground} />
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.amount, { fontSize: labelSize(big ? 12 : 10), fontWeight: isBold ? '600' : '400' }]}
      >
        {num}元券
      </Text>
    </View>
  );
}

export interface BigCouponTicketProps {
  /**
   * Only its truthiness counts: undefined, null, 0 and an empty string all give the invitation to
   * buy, while any object or non-empty string shows the coupon.
   */
  has_coupon?: unknown;
  couponMoney?: number | string;
  /**
   * Leaving it out brings in the default period; an empty string removes the line.
   */
  valideDate?: string;
  /**
   * Runs in both states, so a caller who must tell "领券" from "购买" has to look at the coupon
   * itself.
   */
  onPress?: () => void;
}

/** The wide ticket of the goods detail; without a coupon it invites to buy. */
export function BigCouponTicket({ has_coupon, couponMoney = 20, valideDate = '8.30 - 9.30', onPress = noop }: BigCouponTicketProps) {
  return (
    <Touchable accessibilityRole="button" onPress={onPress} containerStyle={styles.wide}>
      <Image source={StartImages.pd_quan} style={styles.ground} />
      <View style={styles.left}>
        {has_coupon ? (
          <>
            <Text style={styles.money}>{couponMoney}元优惠券</Text>
            {valideDate ? <Text style={styles.small}>使用期限：{valideDate}</Text> : null}
          </>
        ) : (
          <>
            <Text style={styles.none}>暂无优惠券</Text>
            <Text style={styles.small}>注:分享或购买后可获得收益</Text>
          </>
        )}
      </View>
      <View style={styles.right}>
        <Text style={styles.action}>立即</Text>
        <Text style={styles.action}>{has_coupon ? '领券' : '购买'}</Text>
      </View>
    </Touchable>
  );
}

/**
 * The two columns of the wide ticket take 65% and 35%, which fills the row exactly; widening one
 * means narrowing the other.
 */
const styles = StyleSheet.create(
  px2dp({
    ticket: { width: 96, height: 28, borderRadius: px2dp._not(4), overflow: 'hidden', justifyContent: 'center', alignItems: 'center' },
    ticketBig: { width: 124, height: 40 },
    ground: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
    amount: { color: colors.elbg },
    // Scaled like every height here, although the window's width is already in layout units.
    wide: { width: '100%', height: Diment.size.width * 0.46, flexDirection: 'row' },
    left: { width: '65%', justifyContent: 'center', alignItems: 'center' },
    money: { fontSize: 20, fontWeight: '600', color: colors.theme },
    none: { fontSize: 15, fontWeight: '600' },
    small: { marginTop: 10, fontSize: 10 },
    right: { width: '35%', paddingRight: '10%', justifyContent: 'center', alignItems: 'flex-end' },
    action: { fontSize: 15, fontWeight: '600', color: '#fff' },
  }),
);
