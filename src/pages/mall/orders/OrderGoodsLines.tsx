import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import type { MallOrderGoodsLine } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { plainMoney } from '~/utils/money';

/** The chosen values of a goods' specs. */
export function SpecChip({ spec, style }: { spec?: string; style?: StyleProp<ViewStyle> }) {
  if (!spec) return null;
  return (
    <View style={[styles.chip, style]}>
      <Text numberOfLines={1} style={styles.spec}>
        {String(spec).replaceAll(' ', ';')}
      </Text>
    </View>
  );
}

interface GoodsRowProps {
  logo?: string;
  title?: string;
  spec?: string;
  /** Over the picture's corner. */
  tag?: string;
  /** At the right end. */
  children?: ReactNode;
}

/** An ordered goods: its picture, title and spec. */
export const GoodsRow = ({ logo, title, spec, tag, children }: GoodsRowProps) => (
  <View style={styles.row}>
    <View>
      <PlainImage source={logo} style={styles.picture} />
      {tag ? <Text style={styles.tag}>{tag}</Text> : null}
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <SpecChip spec={spec} />
    </View>
    {children}
  </View>
);

interface OrderGoodsLinesProps {
  lines: readonly MallOrderGoodsLine[];
  isGroupBuy?: boolean;
  /** With the price and number of pieces. */
  priced?: boolean;
  /** Below each line. */
  renderFoot?: (line: MallOrderGoodsLine) => ReactNode;
}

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
    chip: {
      marginTop: 10,
      paddingVertical: 4,
      paddingHorizontal: 12,
      borderRadius: 6,
      alignSelf: 'flex-start',
      backgroundColor: '#F4F4F4',
    },
    spec: { fontSize: 11, color: colors.content },
    row: { paddingVertical: 12, flexDirection: 'row' },
    picture: { width: 150, height: 150, borderRadius: 8 },
    tag: {
      position: 'absolute',
      top: 0,
      left: 0,
      paddingVertical: 2,
      paddingHorizontal: 8,
      borderTopLeftRadius: 8,
      borderBottomRightRadius: 8,
      fontSize: 9,
      color: '#fff',
      backgroundColor: colors.theme,
    },
    texts: { flex: 1, marginLeft: 20 },
    title: { fontSize: 13, lineHeight: 18 },
    numbers: { marginLeft: 20, alignItems: 'flex-end' },
    price: { fontSize: 13, lineHeight: 18 },
    count: { marginTop: 10, fontSize: 12, color: colors.content },
  }),
);
