/** The two halves of the capsule at the foot of a goods detail. */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { commissionName } from '~/core/commissionName';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * The colours at the left and the right edge, in that order.
 */
export type Gradient = readonly [string, string];

/**
 * The flat ones name their colour twice, because a gradient needs two. `satisfies` checks that
 * each entry is a pair while `as const` keeps the keys and colours exact.
 */
export const gradients = {
  share: ['#FFB271', '#FF6565'],
  remind: ['#A37AFF', '#6149D3'],
  buy: [colors.theme, colors.theme],
  joined: ['#FFA08B', '#FFA08B'],
  off: ['#C3C3C3', '#C3C3C3'],
} as const satisfies Record<string, Gradient>;

interface CapsuleHalfProps {
  /** Two lines at most. */
  title: string;
  gradient: Gradient;
  /**
   * Also the name of the style that rounds the outer corners, so the values must match the keys
   * `left` and `right` in the styles below.
   */
  side: 'left' | 'right';
  /** Without it the button does nothing. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Whether it can be pressed follows from onPress alone. Callers switch a half off by passing
 * undefined, and choose the grey gradient themselves.
 */
export const CapsuleHalf = ({ title, gradient, side, onPress, style }: CapsuleHalfProps) => (
  <Touchable accessibilityRole="button" disabled={!onPress} onPress={onPress} containerStyle={[styles.half, styles[side], style]}>
    <LinearGradient colors={gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.fill}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
    </LinearGradient>
  </Touchable>
);

/**
 * Amounts above 10,000 are told in units of ten thousand with one decimal: 12345 gives 1.2w.
 * Exactly 10000 stays 10000, and '8.50' becomes 8.5.
 */
export const commissionAmount = (amount: Amount) =>
  Number(amount) > 10_000 ? `${(Number(amount) / 10_000).toFixed(1)}w` : String(Number(amount));

interface OtoShareButtonProps {
  share_commission?: Amount;
  toShare: () => void;
  disable?: boolean;
  shareContainer?: StyleProp<ViewStyle>;
}

export const OtoShareButton = observer(function OtoShareButton({
  share_commission = 0,
  toShare,
  disable,
  shareContainer,
}: OtoShareButtonProps) {
  // Compared as a number, since a text such as '0.00' would count as true. Without a commission
  // the title is just 分享.
  const earns = Number(share_commission) > 0;
  return (
    <CapsuleHalf
      side="left"
      title={earns ? `${commissionName('share')}\n¥${commissionAmount(share_commission)}` : '分享'}
      gradient={disable ? gradients.off : gradients.share}
      onPress={disable ? undefined : toShare}
      style={shareContainer}
    />
  );
});

interface OtoRemindButtonProps {
  self_buy_commission?: Amount;
  toBuy: () => void;
  /** Sets the reminder, or cancels it. */
  toSet?: () => void;
  /** The sale is yet to begin. */
  isRemind?: boolean;
  is_booking?: boolean;
  /**
   * Counts for buying only; it has no effect while isRemind is set.
   */
  disable?: boolean;
  selfPurchaseContainer?: StyleProp<ViewStyle>;
}

export const OtoRemindButton = observer(function OtoRemindButton(props: OtoRemindButtonProps) {
  const { self_buy_commission = 0, toBuy, toSet, isRemind, is_booking, disable, selfPurchaseContainer: style } = props;
  // Empty when nothing is saved. That makes it serve as the condition too: both titles below leave
  // out their second line then.
  const saving = Number(self_buy_commission) > 0 ? commissionAmount(self_buy_commission) : '';
  // Comes before buying, so until the sale begins a press goes to toSet and never to toBuy. With a
  // reminder set and a commission of '3.50' the title reads 取消提醒 above 省 ¥3.5.
  if (isRemind) {
    const title = `${is_booking ? '取消提醒' : '设置提醒'}${saving && `\n省 ¥${saving}`}`;
    return <CapsuleHalf side="right" title={title} gradient={gradients.remind} onPress={toSet} style={style} />;
  }
  return (
    <CapsuleHalf
      side="right"
      title={saving ? `${commissionName('self')}\n¥${saving}` : '立即购买'}
      gradient={disable ? gradients.off : gradients.buy}
      onPress={disable ? undefined : toBuy}
      style={style}
    />
  );
});

/**
 * The radius of 40 is half the height of 80, so each outer end is a half circle. Without overflow:
 * 'hidden' the gradient inside would paint over the rounded corners. Two halves side by side make
 * a capsule 360 wide.
 */
const styles = StyleSheet.create(
  px2dp({
    half: { width: 180, height: 80, overflow: 'hidden' },
    left: { borderTopLeftRadius: 40, borderBottomLeftRadius: 40 },
    right: { borderTopRightRadius: 40, borderBottomRightRadius: 40 },
    fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    title: { fontSize: 13, lineHeight: 17, textAlign: 'center', color: '#fff' },
  }),
);
