/*
 * Supplies the card and button that coupon screens are built from, along with the rule for where a
 * coupon can be used. A coupon's type picks its scope, and the scope gives the chip on the card, a
 * label for the button and, for some types, the screen to open. The caller puts the button or
 * other content into the card and wires the press to `showWhereUsable`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';
import type { MallCoupon } from '~/services/makerCouponApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** By what a coupon is for: the whole mall, chosen shops, chosen goods. */
const scopes: Record<number, { chip: string; action: string; route?: RouteName } | undefined> = {
  1: { chip: '全平台可用', action: '去购买' },
  2: { chip: '指定商家可用', action: '可用店铺', route: 'CouponShops' },
  3: { chip: '指定商品可用', action: '可用商品', route: 'CouponGoods' },
};
/**
 * `Number` lets 2 and "2" find the same scope. A type outside the table gets the chip for chosen
 * goods but no route, so `showWhereUsable` goes back for it.
 */
export const scopeOf = ({ type }: MallCoupon) => scopes[Number(type)] ?? { chip: '指定商品可用', action: '已领取', route: undefined };

/** Shows where a coupon can be used: shops, goods, or the screen that the user came from. */
export function showWhereUsable(coupon: MallCoupon, coupon_id: number | undefined, goBack: () => void) {
  // Type 2 opens the shops and type 3 the goods, each with nothing but `coupon_id`. That id comes
  // as its own argument, so the caller decides which one the next screen gets.
  const { route } = scopeOf(coupon);
  if (route) navigationService.goToRoute(route, { coupon_id });
  else goBack();
}

/**
 * Compared as a number, so "0.00" also means no minimum spend. With a condition of 0 and money of
 * 10 the text names just the 10 off; with a condition of 100 it reads as 10 off from 100.
 */
const worthOf = ({ condition_money, money }: MallCoupon) =>
  Number(condition_money) === 0 ? `${GetPrices(money)}元优惠券` : `满${GetPrices(condition_money)}减${GetPrices(money)}`;

interface CouponCardProps {
  coupon: MallCoupon;
  /** Below what it is worth. */
  time?: ReactNode;
  /** Used or expired. */
  isOver?: boolean;
  /** At the right. */
  children: ReactNode;
}

/**
 * `isOver` greys the chip, the name and the worth. `time` and `children` are drawn as they come,
 * so the caller has to leave out a timer or button that no longer fits.
 */
export const CouponCard = ({ coupon, time, isOver = false, children }: CouponCardProps) => (
  <View style={styles.card}>
    <View style={styles.texts}>
      <Text style={[styles.chip, isOver && styles.greyChip]}>{scopeOf(coupon).chip}</Text>
      <Text numberOfLines={1} style={[styles.name, isOver && styles.grey]}>
        {coupon.name}
      </Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.worth, isOver && styles.grey]}>
        {worthOf(coupon)}
      </Text>
      {time}
    </View>
    <View style={styles.divider} />
    <View style={styles.side}>{children}</View>
  </View>
);

/**
 * Each key must also be the name of a style below, because `CouponButton` finds its background or
 * border through `styles[look]`. A new look needs an entry in both places.
 */
const looks = { filled: 'filled', outlined: 'outlined', dark: 'dark', idle: 'idle' } as const;

/**
 * White is the label's normal colour; the outlined look has no fill behind it, so its label turns
 * gold to stay readable.
 */
export const CouponButton = ({ label, look = 'filled', onPress }: { label: string; look?: keyof typeof looks; onPress: () => void }) => (
  <Touchable accessibilityRole="button" onPress={onPress} containerStyle={[styles.button, styles[look]]}>
    <Text style={[styles.label, look === 'outlined' && styles.gold]}>{label}</Text>
  </Touchable>
);

/**
 * Sizes inside `px2dp` pass through that conversion, while those above it go to React Native as
 * written. Moving an entry from one group to the other can therefore change its size on screen.
 */
const styles = StyleSheet.create({
  texts: { flex: 1 },
  name: { marginTop: 8, fontSize: 15, fontWeight: 'bold' },
  worth: { marginVertical: 6, fontSize: 14, color: colors.theme },
  grey: { color: colors.content },
  label: { fontSize: 12, color: '#fff' },
  gold: { color: colors.colorCBAA6B },
  filled: { backgroundColor: colors.colorCBAA6B },
  outlined: { borderWidth: 1, borderColor: colors.colorCBAA6B },
  dark: { backgroundColor: colors.title },
  idle: { backgroundColor: '#C8C8C8' },
  ...px2dp({
    card: {
      marginHorizontal: 20,
      marginTop: 20,
      padding: 24,
      borderRadius: 16,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.elbg,
    },
    chip: {
      alignSelf: 'flex-start',
      paddingHorizontal: 12,
      paddingVertical: 4,
      borderRadius: 6,
      overflow: 'hidden',
      fontSize: 10,
      color: colors.colorCBAA6B,
      backgroundColor: '#F8F2E6',
    },
    greyChip: { color: colors.content, backgroundColor: colors.minebg },
    divider: {
      alignSelf: 'stretch',
      width: 0,
      marginHorizontal: 20,
      borderWidth: StyleSheet.hairlineWidth,
      borderStyle: 'dashed',
      borderColor: colors.lineTip,
    },
    side: { width: 150, alignItems: 'center' },
    button: { width: 150, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
  }),
});
