/*
 * Draws the price row of a product: the price after coupon beside the struck-out original, and the
 * number of buyers at the right end. Both prices go through `GetPrices` during rendering, and as
 * the component is an observer, observable data read there redraws the row when it changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GetPrices } from '~/core/getPrices';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

export interface GoodsPriceProps {
  origPrice?: number | string;
  finalPrice?: number | string;
  /**
   * Has no default, so without it just "人已抢" is shown.
   */
  boughtNum?: number | string;
}

export const GoodsPrice = observer(function GoodsPrice({ origPrice, finalPrice, boughtNum }: GoodsPriceProps) {
  return (
    <View style={styles.row}>
      <View style={styles.left}>
        <View style={styles.label}>
          <Text style={styles.labelText}>券后</Text>
        </View>
        <Text style={styles.final}>
          <Text style={styles.sign}>￥</Text>
          {GetPrices(finalPrice)}
        </Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.original}>
          原价￥{GetPrices(origPrice)}
        </Text>
      </View>
      <Text style={styles.bought}>{boughtNum}人已抢</Text>
    </View>
  );
});

/**
 * When room is short, the original price gives way: it may shrink and fits its font to one line,
 * while the final price keeps its size.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { marginTop: 20, marginBottom: 26, flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
    left: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
    label: { paddingHorizontal: 20, borderRadius: px2dp._not(4), backgroundColor: colors.theme },
    labelText: { fontSize: 12, lineHeight: 18, fontWeight: '600', color: '#fff' },
    sign: { fontSize: 12, color: colors.theme },
    final: { marginHorizontal: 10, fontSize: 18, fontWeight: '600', color: colors.theme },
    original: { flexShrink: 1, fontSize: 12, color: colors.content, textDecorationLine: 'line-through' },
    bought: { marginLeft: 10, fontSize: 12, color: colors.content },
  }),
);
