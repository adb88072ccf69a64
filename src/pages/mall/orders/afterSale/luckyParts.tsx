/** What the after-sale screens of lucky group-buys share. */
import { StyleSheet } from 'react-native';
import type { RefundQuote } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { plainMoney } from '~/utils/money';

export interface LuckyOrderLine {
  orderId: number | string;
  goods_id: number | string;
  sku_id: number | string;
}

/**
 * The fee may still be undefined, since no quote has to be there yet. The line is drawn in that
 * case too, and what stands for the amount is left to plainMoney.
 */
export const Postage = ({ fee }: { fee: RefundQuote['post_fee'] | undefined }) => (
  <Text style={styles.postage}>(含发货邮费￥{plainMoney(fee)})</Text>
);

const styles = StyleSheet.create({ postage: { fontSize: 12, color: colors.content } });
