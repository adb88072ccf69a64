/*
 * Draws a small quantity field between a minus and a plus button. The quantity belongs to the
 * caller: the buttons and the field only report, and the new number comes back through the number
 * prop. Typed text passes through useTypedNumber and then a check that holds back zero.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { useTypedNumber } from '~/component/buttons/useTypedNumber';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface MiniStepperProps {
  /** Empty text: the field stands empty. */
  number: number | string;
  deMent?: () => void;
  addMent?: () => void;
  /** Gets numbers above 0 only, unless the field stands empty. */
  onChangeNumber?: (digits: string) => void;
  /** The user left the empty field. */
  onBlur?: () => void;
  editable?: boolean;
  /** The quantity stays at 1 at least. */
  disallow?: boolean;
}

export function MiniStepper({
  number,
  deMent = noop,
  addMent = noop,
  onChangeNumber = noop,
  onBlur = noop,
  editable = true,
  disallow = false,
}: MiniStepperProps) {
  // Only the empty string counts as empty, the number 0 doesn't.
  const isEmpty = number === '';
  // With number 2, typing "0" or clearing the text gives Number(digits) 0, so nothing is reported.
  // While the field stands empty the digits pass unchecked.
  const field = useTypedNumber(number, digits => {
    if (isEmpty || Number(digits) > 0) onChangeNumber(digits);
  });
  // Works for 1 and "1" alike. Without disallow the minus button stays active at 1, and the caller
  // decides what happens then.
  const isLeast = disallow && Number(number) === 1;
  // Called as a plain function, not used as a component. As a component it would be a new type at
  // each drawing, and React would mount the buttons anew.
  const button = (label: string, sign: string, onPress: () => void, isOff = false) => (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={isOff}
      onPress={onPress}
      containerStyle={[styles.button, isOff && styles.off]}
    >
      <View style={styles.reach} />
      <Text style={styles.sign}>{sign}</Text>
    </Touchable>
  );
  return (
    <View style={styles.box}>
      {button('减少', '－', deMent, isLeast)}
      <TextInput
        {...field}
        accessibilityLabel="数量"
        editable={editable}
        onBlur={() => {
          // This handler replaces the one spread from field, so that one has to be called by hand.
          field.onBlur();
          if (isEmpty) onBlur();
        }}
        keyboardType="numeric"
        selectTextOnFocus
        allowFontScaling={false}
        style={styles.field}
      />
      {button('增加', '＋', addMent)}
    </View>
  );
}

const styles = StyleSheet.create({
  ...px2dp(
    {
      box: { flexDirection: 'row', alignItems: 'center' },
      button: { width: 22, height: 22, borderRadius: 4, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.minebg },
      field: { width: 34, height: 22, padding: 0, fontSize: 13, textAlign: 'center', color: colors.font },
    },
    { uiWidthPx: 375 },
  ),
  // The buttons are smaller than a finger.
  reach: { position: 'absolute', top: -11, bottom: -11, left: -8, right: -8 },
  off: { backgroundColor: '#D4D4D9' },
  sign: { fontSize: 12, lineHeight: 18, color: colors.font },
});
