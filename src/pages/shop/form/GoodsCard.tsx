/*
 * Lays out one goods as a card, with the picture on the left and the texts beside it. It only
 * displays: prices and stock appear as they are given, without rounding or formatting, and other
 * features add their own line through `children`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

/**
 * Every field is optional, so a goods that is only partly known can be passed.
 */
export interface CardGoods {
  /**
   * Only the first picture is shown.
   */
  image_list?: readonly string[];
  title?: string;
  /**
   * The price in bold.
   */
  sales_price?: number | string;
  /**
   * The usual price, struck through beside the other.
   */
  price?: number | string;
  stock?: number | string;
}

/** A merchant's goods as it is chosen in other features: picture, title, both prices and stock. */
export const GoodsCard = ({
  goods,
  style,
  shelf,
  children,
}: {
  /**
   * Undefined fields leave their place empty, but the ￥ and 库存 labels stay.
   */
  goods: CardGoods;
  /**
   * Applied after the card's own style, so it can override the padding or background.
   */
  style?: StyleProp<ViewStyle>;
  /** After the stock: whether the goods are on sale. */
  shelf?: string;
  /** Between the title and the prices. */
  children?: ReactNode;
}) => (
  <View style={[styles.card, style]}>
    <GoodsImage source={goods.image_list?.[0]} style={styles.picture} />
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {goods.title}
      </Text>
      {children}
      <View style={styles.foot}>
        <Text style={styles.prices}>
          <Text style={styles.price}>￥{goods.sales_price}</Text>
          {'  '}
          <Text style={styles.usual}>￥{goods.price}</Text>
        </Text>
        <Text style={styles.stock}>
          库存：{goods.stock}
          {shelf && `  ${shelf}`}
        </Text>
      </View>
    </View>
  </View>
);

/**
 * `minWidth: 0` lets the texts shrink beside the picture instead of pushing past the edge. The
 * foot wraps, so long prices move the stock to the next line.
 */
const styles = StyleSheet.create({
  card: { padding: 12, flexDirection: 'row', borderRadius: 8, backgroundColor: colors.elbg },
  picture: { width: 80, height: 80, borderRadius: 6, backgroundColor: colors.minebg },
  texts: { flex: 1, minWidth: 0, marginLeft: 10, justifyContent: 'space-between' },
  title: { fontSize: 14, lineHeight: 19 },
  foot: { marginTop: 6, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between', gap: 4 },
  prices: { flexShrink: 1 },
  price: { fontSize: 15, fontWeight: 'bold', color: colors.theme },
  usual: { fontSize: 12, color: colors.content, textDecorationLine: 'line-through' },
  stock: { fontSize: 12, color: colors.content },
});
