/*
 * Draws one goods as a row that is a single button: the picture with an optional strip at the
 * left, the title, prices and sales at the right. It keeps no state and formats little: prices are
 * printed as they come, and the discount label and the sales text are the parts worked out here.
 * Long texts are cut or shrunk, so that each stays within its lines.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { GoodsImage } from '../image/GoodsImage';

export interface CategoryGoodsRowProps {
  picture?: string;
  /** What the goods earn, along the bottom of the picture; a line break makes it two lines. */
  strip?: string;
  title?: string;
  /** Between the title and the price. */
  children?: ReactNode;
  /**
   * Printed as given behind a smaller ¥ sign; rounding and decimals are the caller's part.
   */
  price: number | string;
  /** In tenths; 10 or nothing for none. */
  levelDiscount?: number | string;
  /**
   * Struck through, and drawn even where it equals the price.
   */
  oldPrice: number | string;
  /** Before the old price. */
  oldPriceMark?: string;
  /**
   * Goes into the default of `salesText`, with 0 when missing. It has no effect once `salesText`
   * is given.
   */
  sales?: number | string;
  /** In place of the usual words around `sales`. */
  salesText?: string;
  onPress: () => void;
}

/** A goods beside a column of categories, where the room is narrow. */
export function CategoryGoodsRow({
  picture,
  strip,
  title,
  children,
  price,
  levelDiscount,
  oldPrice,
  oldPriceMark = '¥',
  sales = 0,
  salesText = `已售${sales}`,
  onPress,
}: CategoryGoodsRowProps) {
  // A missing, empty, zero or non-numeric value ends up as 10, which draws no label. The
  // conversion matters for strings as well: '10' becomes the number 10 and passes the strict
  // comparison below, while '8.5' gives the label 8.5折.
  const discount = Number(levelDiscount) || 10;
  // The strip may use as many lines as its text has parts between line breaks: one break gives
  // two. A part too wide for its line makes the text shrink instead of taking a further line.
  return (
    <Touchable accessibilityRole="button" onPress={onPress} containerStyle={styles.row}>
      <View style={styles.picture}>
        <GoodsImage source={picture} style={styles.fill} />
        {strip && (
          <Text numberOfLines={strip.split('\n').length} adjustsFontSizeToFit style={styles.strip}>
            {strip}
          </Text>
        )}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {children}
        <View style={styles.line}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.price}>
            <Text style={styles.sign}>¥</Text>
            {price}
          </Text>
          {discount !== 10 && <Text style={styles.discount}>{discount}折</Text>}
        </View>
        <View style={[styles.line, styles.apart]}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.small, styles.struck]}>
            {oldPriceMark}
            {oldPrice}
          </Text>
          <Text numberOfLines={1} style={styles.small}>
            {salesText}
          </Text>
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The image is positioned absolutely and takes no room in `picture`, so `flex-end` puts the strip
 * at the bottom edge, over the image. The hidden overflow clips both to the rounded corners.
 * `price` may shrink, which leaves room for the discount label beside a long number, and the two
 * texts of the last line may shrink so that neither pushes the other out.
 */
const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  ...px2dp({
    row: {
      padding: 20,
      backgroundColor: colors.elbg,
      flexDirection: 'row',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.divider,
    },
    picture: { width: 200, height: 200, borderRadius: 12, overflow: 'hidden', justifyContent: 'flex-end' },
    strip: {
      lineHeight: px2dp._px2dp(36),
      paddingHorizontal: 6,
      textAlign: 'center',
      fontSize: labelSize(11),
      color: '#fff',
      backgroundColor: colors.theme,
    },
    texts: { flex: 1, marginLeft: 20, justifyContent: 'space-between' },
    discount: {
      marginLeft: 10,
      paddingHorizontal: 6,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.theme,
      fontSize: 10,
      lineHeight: 14,
      color: colors.theme,
    },
  }),
  title: { fontSize: 14, lineHeight: 19, fontWeight: 'bold' },
  line: { flexDirection: 'row', alignItems: 'center' },
  apart: { justifyContent: 'space-between', columnGap: 6 },
  price: { flexShrink: 1, fontSize: 17, fontWeight: '600', color: colors.theme },
  sign: { fontSize: 12, color: colors.theme },
  small: { flexShrink: 1, fontSize: 11, lineHeight: 15, color: colors.content },
  struck: { textDecorationLine: 'line-through' },
});
