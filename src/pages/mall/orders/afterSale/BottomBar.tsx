/*
 * Wraps the shared Button as a square-cornered bar in the theme colour. The caller's style and
 * textStyle come last in their arrays, so they win over these defaults.
 */
import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '~/component/buttons/Button';
import { colors } from '~/theme/colors';

/** The button across the foot of the after-sale screens. */
export const BottomBar = ({ style, textStyle, ...rest }: ButtonProps) => (
  <Button {...rest} style={[styles.bar, style]} textStyle={[styles.text, textStyle]} />
);

const styles = StyleSheet.create({
  bar: { height: 48, borderRadius: 0, backgroundColor: colors.theme },
  text: { fontSize: 16, color: '#fff' },
});
