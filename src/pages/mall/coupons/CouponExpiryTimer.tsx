/*
 * Renders one small line of text: '长期有效' when `expire_type` is 2, as number or string, otherwise
 * what `expiryText` says of `end_time` at the moment of rendering, a missing `end_time` counting
 * as 0.
 */
import { StyleSheet } from 'react-native';
import type { MallCoupon } from '~/services/makerCouponApi';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { expiryText } from './couponTimes';

/** When a coupon ends, as far as it does. */
export const CouponExpiryTimer = ({ data: { expire_type, end_time = 0 } }: { data: MallCoupon }) => (
  <Text style={styles.text}>{Number(expire_type) === 2 ? '长期有效' : expiryText(end_time, Date.now() / 1000)}</Text>
);

const styles = StyleSheet.create({ text: { fontSize: 11, lineHeight: 18, color: colors.content } });
