/*
 * Holds the pieces that the share templates have in common: price texts and their sizing, round
 * logos, the code column, the bill tag and small decorations. Amounts usually pass through
 * `shownPrice` first, whose empty result tells a template to drop a line or print 0, and then go
 * into `Price` or `ListPrice` as text. Apart from `BillTag`, which also asks `appStore`, the
 * components draw just what they are given.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { CapturePicture } from '~/component/CaptureFrame';
import { appStore } from '~/core/appStore';
import { GetPrices } from '~/core/getPrices';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import type { ShareOptions } from '../shareTypes';

/** Empty for a price that is missing, zero or no number. */
export const shownPrice = (price?: Amount) => String(GetPrices(price) || '');

/** A price of more than 7 characters gets smaller, so that it stays within `room`. */
export const fittedSize = (price: string, size: number, room: number) => (price.length > 7 ? room / price.length : size);

interface PriceProps {
  /**
   * Printed as it is. An empty text would leave a lone "￥", so the caller has to hide the line or
   * pass a 0.
   */
  text: string;
  /**
   * Font size for texts of up to 7 characters.
   */
  size: number;
  /**
   * Divided by the number of characters from the eighth on: 203 gives about 25.4 for 8 characters
   * and 20.3 for 10. Keep it below 8 times `size`, or a longer price would get larger instead of
   * smaller.
   */
  room: number;
  /** What the size follows, where it isn't the shown text. */
  measure?: string;
  /**
   * Stays the same when the price shrinks.
   */
  signSize?: number;
}

/** "￥" and the price in the price colour. For use inside a text. */
export const Price = ({ text, size, room, measure = text, signSize = 14 }: PriceProps) => (
  <>
    <Text style={[styles.price, { fontSize: signSize }]}>￥</Text>
    <Text style={[styles.price, styles.bold, { fontSize: fittedSize(measure, size, room) }]}>{text}</Text>
  </>
);

/** The struck-through list price; nothing when there is none. */
export const ListPrice = ({ text, label = '', style }: { text: string; label?: string; style?: StyleProp<TextStyle> }) =>
  text ? (
    <Text numberOfLines={1} style={[styles.listPrice, style]}>
      {label}￥{text}
    </Text>
  ) : null;

/**
 * The outer view cuts the square picture to a circle, which needs both the radius of half the size
 * and the hidden overflow. `style` comes last, so it can add margins but could also undo the
 * shape.
 */
export function RoundPicture({ source, size, style }: { source?: string; size: number; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[{ width: size, height: size, borderRadius: size / 2 }, styles.clip, style]}>
      <CapturePicture source={source} style={{ width: size, height: size }} />
    </View>
  );
}

/**
 * Has a width but no height of its own; the templates give one. A width in `style` wins over the 2
 * set here, as in `ZyShopMiniCard`.
 */
export const Divider = ({ style }: { style: StyleProp<ViewStyle> }) => <View style={[styles.divider, style]} />;

/** The printed code with its caption. */
export const CodeColumn = ({ options }: { options: ShareOptions }) => (
  <View style={styles.codeColumn}>
    <CapturePicture source={options.mnqr} style={styles.code} />
    <Text numberOfLines={1} style={styles.codeTitle}>
      {options.qrTitle}
    </Text>
  </View>
);

/** What the shop gives to those who pay the bill in the app. */
export function BillTag({ options, style }: { options: ShareOptions; style?: StyleProp<ViewStyle> }) {
  // A missing `checkBill` becomes NaN, so it hides the tag just as 0 does.
  if (Number(options.checkBill) !== 1) return null;
  // Mode 2 announces money back in percent from `credit_deduct`; any other mode announces a
  // discount from `deduct`. The conversion to a number drops trailing zeros, so "5.00" prints as
  // 5.
  return (
    <View style={[styles.billTag, style]}>
      {appStore.rebate_mode === 2 ? (
        <Text style={styles.billText}>买单商家返现{Number(options.credit_deduct)}%</Text>
      ) : (
        <Text style={styles.billText}>
          买单
          <Text style={[styles.billText, styles.deduct]}>{options.deduct}折</Text>
          优惠
        </Text>
      )}
    </View>
  );
}

/**
 * A picture of a button for the captured card; it handles no press.
 */
export const ShareButton = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.button, styles.clip, style]}>
    <CapturePicture source={Images.new_share_btn} style={styles.button} />
  </View>
);

/**
 * Runs level from left to right, since both points share the same `y`, and ends in the theme
 * colour.
 */
export const Gradient = ({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) => (
  <LinearGradient colors={['#F89168', colors.theme]} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={style}>
    {children}
  </LinearGradient>
);

/**
 * `codeColumn` needs its `flexShrink`, because views in React Native don't shrink by default and
 * 168 is more than `GoodsPoster` has left beside its text.
 */
const styles = StyleSheet.create({
  price: { color: colors.theme },
  bold: { fontWeight: 'bold' },
  listPrice: { color: colors.content, textDecorationLine: 'line-through' },
  clip: { overflow: 'hidden' },
  divider: { width: 2, backgroundColor: '#EDEDED' },
  codeColumn: { width: 168, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  code: { width: 98, height: 98 },
  codeTitle: { maxWidth: 140, marginTop: 10, fontSize: 14, lineHeight: 18, textAlign: 'center' },
  billTag: { alignSelf: 'flex-start', justifyContent: 'center', paddingHorizontal: 5, borderRadius: 2, backgroundColor: '#FFECE8' },
  billText: { color: colors.theme, fontSize: 11 },
  deduct: { fontSize: 16 },
  button: { width: 103, height: 32, borderRadius: 16 },
});
