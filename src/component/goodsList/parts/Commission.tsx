/*
 * Draws the earnings of goods in two forms, a small text mark and a gradient button face. The mark
 * picks its amount from the goods record through `pillCommission`, while the button is handed its
 * amount as text. Both take the wording from `commissionName` and the number format from
 * `GetPrices`, and neither handles touches.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { type CommissionKind, commissionName } from '~/core/commissionName';
import { GetPrices } from '~/core/getPrices';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { pillCommission, toAmount } from '../commission';
import type { GoodsItem } from '../goodsItem';

/** What the goods earn, as a small mark inside a cell. Nothing when they earn nothing. */
export const CommissionPill = observer(function CommissionPill({ goods, kind = 'share' }: { goods: GoodsItem; kind?: CommissionKind }) {
  // With a share of 3.2, an upgrade commission of 4 and `upgrade_earn` 1, this gives 4; without
  // the upgrade flag it gives 3.2.
  const amount = pillCommission(goods, kind);
  if (amount === undefined) return null;
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.pill}>
      {commissionName(kind)}¥{GetPrices(amount)}
    </Text>
  );
});

export interface GoodBPBtnProps {
  text?: number | string;
  /** "fxz" for sharing; anything else for buying it oneself. */
  type?: string;
  /**
   * Applied after the button's own style, so a cell can override its height or radius.
   */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Looks like a button; the whole cell takes the touch. */
export const GoodBPBtn = observer(function GoodBPBtn({ text, type = 'fxz', style, textStyle }: GoodBPBtnProps) {
  // Missing or non-numeric text becomes 0, which drops the label but keeps the gradient, so the
  // cell's layout doesn't shift. "12.5元" gives 12.5.
  const amount = toAmount(text);
  return (
    <LinearGradient colors={['#F89168', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={[styles.button, style]}>
      {amount !== 0 && (
        <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.buttonText, textStyle]}>
          {commissionName(type === 'fxz' ? 'share' : 'self')} ￥{GetPrices(amount)}
        </Text>
      )}
    </LinearGradient>
  );
});

const styles = StyleSheet.create(
  px2dp({
    pill: {
      flexShrink: 1,
      paddingHorizontal: 10,
      borderRadius: px2dp._not(3),
      overflow: 'hidden',
      fontSize: 10,
      lineHeight: 16,
      color: colors.theme,
      backgroundColor: '#FFEDE8',
    },
    button: { height: 60, borderRadius: 30, justifyContent: 'center', alignItems: 'center' },
    buttonText: { fontSize: 13, fontWeight: '500', color: '#fff' },
  }),
);
