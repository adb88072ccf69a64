/*
 * Draws a short text centred in a coloured circle, alone or at the head of a row that ends with an
 * amount. MoneyBadge keeps what belongs to the row and hands the rest to RoundBadge, so both forms
 * share the circle's defaults. The style sheet's sizes pass through px2dp, while `textSize` is
 * used as given.
 */
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

export interface BadgeProps extends ViewProps {
  /** One character. */
  text?: string;
  textSize?: number;
  /** Of the character. */
  badgeColor?: string;
  backgroundColor?: string;
}

function RoundBadge({ text = '岚', textSize = 10, badgeColor = colors.elbg, backgroundColor = colors.theme, style, ...rest }: BadgeProps) {
  return (
    <View {...rest} style={[styles.circle, { backgroundColor }, style]}>
      <Text style={{ fontSize: textSize, color: badgeColor }}>{text}</Text>
    </View>
  );
}

export interface MoneyBadgeProps extends BadgeProps {
  money: number | string;
  textColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * `style` and the remaining view props land on the circle, not on the row, which takes
 * `containerStyle` alone. `style` comes after the right margin of 6 and can override that gap.
 */
function MoneyBadge({ money, textColor = colors.elbg, containerStyle, style, ...badge }: MoneyBadgeProps) {
  return (
    <View style={[styles.row, containerStyle]}>
      <RoundBadge {...badge} style={[styles.beforeMoney, style]} />
      <Text style={[styles.sign, { color: textColor }]}> ￥ </Text>
      <Text style={[styles.money, { color: textColor }]}>{money}</Text>
    </View>
  );
}

/** A round badge with one character; `Badge.Text` puts an amount of money after it. */
export const Badge = Object.assign(RoundBadge, { Text: MoneyBadge });

const styles = StyleSheet.create(
  px2dp({
    circle: { width: 32, height: 32, borderRadius: 16, justifyContent: 'center', alignItems: 'center' },
    row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
    beforeMoney: { marginRight: 6 },
    sign: { fontSize: 10, fontWeight: '600' },
    money: { fontSize: 15, fontWeight: '600' },
  }),
);
