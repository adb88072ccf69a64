/*
 * Draws the goods of an order as rows for the order cells, leaving price, count and foot to the
 * caller's choice. An empty list draws nothing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodsRow } from '~/component/orders/GoodsRow';
import type { MallOrderGoodsLine } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { plainMoney } from '~/utils/money';

interface OrderGoodsLinesProps {
  lines: readonly MallOrderGoodsLine[];
  isGroupBuy?: boolean;
  /** With the price and number of pieces. */
  priced?: boolean;
  /** Below each line. */
  renderFoot?: (line: MallOrderGoodsLine) => ReactNode;
}

/**
 * Returns a bare array without a wrapper, so the rows lie directly in the caller's card. The
 * amount shown is line.price, whereas the goods row of the detail screen shows real_price. The
 * foot stands below the GoodsRow, not inside it.
 */
export const OrderGoodsLines = ({ lines, isGroupBuy, priced, renderFoot }: OrderGoodsLinesProps) =>
  lines.map((line, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a goods can stand in several lines
    <View key={index}>
      <GoodsRow logo={line.logo} title={line.title} spec={line.spec} tag={isGroupBuy ? '拼团商品' : undefined}>
        {priced && (
          <View style={styles.numbers}>
            <Text style={styles.price}>¥ {plainMoney(line.price)}</Text>
            <Text style={styles.count}>x{line.num}</Text>
          </View>
        )}
      </GoodsRow>
      {renderFoot?.(line)}
    </View>
  ));

const styles = StyleSheet.create(
  px2dp({
    numbers: { marginLeft: 20, alignItems: 'flex-end' },
    price: { fontSize: 13, lineHeight: 18 },
    count: { marginTop: 10, fontSize: 12, color: colors.content },
  }),
);
