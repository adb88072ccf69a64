/*
 * Draws the app's text buttons, filled or outlined. `Button` puts together box and label styles
 * and then picks a touchable or, when disabled, a plain view. `BorderButton` only works out a
 * border and hands the rest on to `Button`. In both, the caller's `style` comes last and overrides
 * everything before it.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { PlatformTouchable, type PlatformTouchableProps } from './PlatformTouchable';

/**
 * Fields left out fall back to the values in `shadow`, so an empty object still casts a soft
 * shadow 2 below the box.
 */
export interface ShadowConfig {
  color?: string;
  x?: number;
  y?: number;
  blur?: number;
}

/**
 * `children` is left out because the label comes from `text`.
 */
export interface ButtonProps extends Omit<PlatformTouchableProps, 'children' | 'disabled'> {
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  shadowConfig?: ShadowConfig;
  disabled?: boolean;
}

export function Button({ text, style, textStyle, onPress, hitSlop, shadowConfig, disabled = false, ...rest }: ButtonProps) {
  // Later entries win, so a background in the caller's `style` also replaces the grey of a
  // disabled button.
  const box = [styles.box, disabled && styles.boxDisabled, shadowConfig && shadow(shadowConfig), style];
  const label = <Text style={[styles.label, disabled && styles.labelDisabled, textStyle]}>{text}</Text>;
  // A plain view takes no presses and gives no feedback. `onPress` and `hitSlop` were taken out of
  // `rest` above, so they do not reach it; the role and `aria-disabled` still tell screen readers
  // what it is.
  if (disabled) {
    return (
      <View {...(rest as object)} accessible accessibilityRole="button" aria-disabled style={box}>
        {label}
      </View>
    );
  }
  return (
    <PlatformTouchable {...rest} onPress={onPress} hitSlop={hitSlop} style={box}>
      {label}
    </PlatformTouchable>
  );
}

export interface BorderButtonProps extends ButtonProps {
  borderWidth?: number;
  borderRadius?: number;
  borderColor?: string;
}

/** The outlined button. */
export function BorderButton({
  borderWidth = 1,
  borderRadius = 2,
  borderColor = colors.title,
  style,
  disabled = false,
  ...rest
}: BorderButtonProps) {
  // Disabled, the grey beats even a `borderColor` from the caller. `outlined` then covers the grey
  // fill, so only border and label show the state.
  const border = { borderWidth, borderRadius, borderColor: disabled ? '#EDEDED' : borderColor };
  return <Button {...rest} disabled={disabled} style={[styles.outlined, border, style]} />;
}

const shadow = ({ color = 'rgba(0,0,0,0.2)', x = 0, y = 2, blur = 6 }: ShadowConfig): ViewStyle => ({
  boxShadow: [{ color, offsetX: x, offsetY: y, blurRadius: blur }],
});

/**
 * These sizes go through `px2dp`; the border and shadow numbers given as props are used as they
 * are.
 */
const styles = StyleSheet.create(
  px2dp({
    box: { borderRadius: 6, height: 88, justifyContent: 'center', alignItems: 'center', backgroundColor: colors.mainColor },
    boxDisabled: { backgroundColor: '#EDEDED' },
    outlined: { backgroundColor: 'transparent' },
    label: { fontSize: 15, lineHeight: 21, letterSpacing: 1, color: colors.font },
    labelDisabled: { color: 'rgba(55,55,55,0.3)' },
  }),
);
