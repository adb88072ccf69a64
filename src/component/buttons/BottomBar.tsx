/*
 * Restyles `Button` as a flat bar with square corners, with the caller's styles last so that they
 * win.
 */
import { StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { Button, type ButtonProps } from './Button';

/** The button across the foot of the after-sale screens. */
export const BottomBar = ({ style, textStyle, ...rest }: ButtonProps) => (
  <Button {...rest} style={[styles.bar, rest.disabled && styles.off, style]} textStyle={[styles.text, textStyle]} />
);

/**
 * `bar` comes after the button's own grey for disabled and covers it, so `off` is what shows that
 * state.
 */
const styles = StyleSheet.create({
  bar: { height: 48, borderRadius: 0, backgroundColor: colors.theme },
  off: { opacity: 0.5 },
  text: { fontSize: 16, color: '#fff' },
});
