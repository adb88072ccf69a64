/*
 * Lays wheels side by side under a bar that gets the remaining props, such as the colour and
 * handler of the confirm button. The wheels keep their own position and report to whoever passed
 * them in, so no choice passes through here.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { PickerSheetBar, type PickerSheetBarProps } from './PickerSheetBar';
import { wheelRowHeight } from './WheelColumn';

export interface WheelSheetProps extends PickerSheetBarProps {
  /** The wheels, side by side. */
  children: ReactNode;
}

/** The content of a sheet with wheels. Its owner closes the sheet. */
export function WheelSheet({ children, ...bar }: WheelSheetProps) {
  return (
    <View>
      <PickerSheetBar {...bar} />
      <LinearGradient colors={['#e6e6e6', colors.bodybg]} style={styles.shadow} />
      <View style={styles.wheels}>
        <View style={styles.window} />
        {children}
      </View>
    </View>
  );
}

/**
 * The window is one row high and centred by `top: '50%'` less half its height, here 25 of 50. It
 * is drawn before the wheels and so lies behind their text.
 */
const styles = StyleSheet.create({
  shadow: { height: 6 },
  wheels: { flexDirection: 'row', backgroundColor: colors.bodybg, paddingHorizontal: 10 },
  window: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: '50%',
    height: wheelRowHeight,
    marginTop: -wheelRowHeight / 2,
    backgroundColor: colors.elbg,
  },
});
