/*
 * Draws the bar at the foot of a shop: a cart button with badge and sums on the left, the order
 * button on the right. It is driven by props alone and works nothing out beyond whether the cart
 * is empty. That one flag picks the picture, the badge and the colours, and switches both buttons
 * off together.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { storedPicture } from '../../storedPictures';

interface OtoCheckoutBarProps {
  text?: string;
  /**
   * Both sums arrive as finished text and are printed behind the currency sign without rounding or
   * checks.
   */
  money?: string;
  oldMoney?: string;
  /**
   * The count alone decides whether the cart is empty, whatever the sums say.
   */
  number?: number;
  /** The cart was tapped. */
  showModal?: () => void;
  submit?: () => void;
}

/**
 * A gradient needs at least two colours, and the const assertion keeps the pair a tuple that the
 * types accept.
 */
const orange = ['#F89168', colors.theme] as const;
/**
 * Two equal stops give a flat grey, so the same gradient component can serve the switched-off
 * button.
 */
const grey = ['#D1D1D1', '#D1D1D1'] as const;

/** What lies in a shop's cart, and the way to the order. */
export function OtoCheckoutBar({
  text = '去结算',
  money = '0.00',
  oldMoney = '0',
  number = 0,
  showModal = noop,
  submit = noop,
}: OtoCheckoutBarProps) {
  // A missing number defaults to 0 and counts as empty. With 3 the badge shows 3 and both buttons
  // react.
  const isEmpty = number <= 0;
  // Since an empty cart disables both buttons, a tap can't call showModal or submit without goods.
  // The sums stay visible, by default as 0.00 and 0.
  return (
    <View style={[styles.bar, styles.shadow]}>
      <Touchable accessibilityRole="button" accessibilityLabel="购物车" disabled={isEmpty} onPress={showModal} containerStyle={styles.cart}>
        <View>
          <PlainImage source={storedPicture(isEmpty ? 'icon_shopcar_grey' : 'icon_shopcar')} style={styles.picture} />
          {!isEmpty && (
            <View style={styles.badge}>
              <Text style={styles.count}>{number}</Text>
            </View>
          )}
        </View>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.money}>
          {`¥ ${money} `}
          <Text style={styles.oldMoney}>{`¥${oldMoney}`}</Text>
        </Text>
      </Touchable>
      <Touchable accessibilityRole="button" disabled={isEmpty} onPress={submit}>
        <LinearGradient colors={isEmpty ? grey : orange} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
          <Text style={styles.text}>{text}</Text>
        </LinearGradient>
      </Touchable>
    </View>
  );
}

/**
 * The badge lies over the picture without moving it, and its minimum width lets it grow for longer
 * numbers. The sums take the space left beside the picture and shrink their font to stay on one
 * line.
 */
const styles = StyleSheet.create({
  ...px2dp(
    {
      bar: { height: 50, paddingHorizontal: 15, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
      picture: { width: 28, height: 28 },
      badge: {
        position: 'absolute',
        top: -4,
        left: 18,
        minWidth: dp(14),
        height: 14,
        paddingHorizontal: 3,
        borderRadius: 7,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: colors.theme,
      },
      money: { flex: 1, marginLeft: 20, fontSize: 17, fontWeight: 'bold', color: colors.theme },
      button: { width: 90, height: 31, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
    },
    { uiWidthPx: 375 },
  ),
  shadow: { boxShadow: '0 -2px 6px rgba(0,0,0,0.06)' },
  cart: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  count: { fontSize: 9, lineHeight: 12, color: '#fff' },
  oldMoney: { fontSize: 11, fontWeight: 'normal', color: colors.content, textDecorationLine: 'line-through' },
  text: { fontSize: 14, color: '#fff' },
});
