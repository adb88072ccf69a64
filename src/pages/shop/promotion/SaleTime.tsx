/*
 * Shows the start and end of a goods' sale period as one text over two lines, passing 0 to datefmt
 * for a time that is absent, so goods known only in part can be given too.
 */
import { StyleSheet } from 'react-native';
import type { MerchantGoods } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';

/** When goods of a timed sale are sold. */
export const SaleTime = ({ goods }: { goods: Partial<MerchantGoods> }) => (
  <Text style={styles.text}>
    售卖时间：{datefmt(goods.publish_start_at ?? 0)} 至{'\n'}
    {datefmt(goods.publish_end_at ?? 0)}
  </Text>
);

const styles = StyleSheet.create({
  text: {
    marginHorizontal: 12,
    paddingVertical: 10,
    fontSize: 12,
    lineHeight: 18,
    color: colors.content,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineTip,
  },
});
