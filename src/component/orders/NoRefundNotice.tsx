/*
 * Draws one fixed warning in the theme colour on a pale ground; it takes no properties, so whoever
 * renders it decides when it applies.
 */
import { StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/** Above an unpaid order of a lucky group-buy. */
export const NoRefundNotice = () => <Text style={styles.notice}>注意：幸运拼团订单付款成功后活动期间不予退款。</Text>;

const styles = StyleSheet.create(
  px2dp({
    notice: { paddingVertical: 16, paddingHorizontal: 24, fontSize: 12, lineHeight: 17, color: colors.theme, backgroundColor: '#FFF4EC' },
  }),
);
