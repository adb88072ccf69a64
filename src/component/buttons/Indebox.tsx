/*
 * Draws a minus button, a number field and a plus button, and keeps no number of its own. Presses
 * and typed text go to the owner through callbacks, and what the field shows changes when a new
 * `number` comes back. The only limit known here is that minus is switched off at 1.
 */
import { StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import { noop } from '~/config/constants';
import { hostApp } from '~/host/app';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

export interface IndeboxProps {
  /**
   * Text is allowed so that the field can be empty while the user types.
   */
  number: number | string;
  /**
   * Neither button passes an amount; the owner works out the new quantity from its own.
   */
  deMent?: () => void;
  addMent?: () => void;
  onChangeNumber?: (text: string) => void;
  /** The user left the empty field. */
  onBlur?: () => void;
}

/** The quantity stepper. Its owner keeps the quantity within its bounds. */
export function Indebox({ number, deMent = noop, addMent = noop, onChangeNumber = noop, onBlur = noop }: IndeboxProps) {
  // Compared as a number, so the text "1" counts too. An empty field becomes 0 here, which leaves
  // minus working, and the owner must be ready for a step from an empty quantity.
  const atLeast = Number(number) === 1;
  // Leaving the field is reported only when it is empty, which is the owner's chance to put a
  // number back. With "3" in it, `onBlur` is not called.
  const isEmpty = number === '';
  return (
    <View style={[styles.box, styles.width]}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="减少"
        disabled={atLeast}
        onPress={deMent}
        style={[styles.button, styles.minus, atLeast && [styles.off, { borderTopWidth: edge(), borderBottomWidth: edge() }]]}
      >
        <Text style={[styles.sign, styles.minusSign]}>－</Text>
        <View style={[styles.reach, styles.reachLeft]} />
      </TouchableOpacity>
      <TextInput
        accessibilityLabel="数量"
        allowFontScaling={false}
        keyboardType="numeric"
        onBlur={isEmpty ? onBlur : undefined}
        onChangeText={onChangeNumber}
        selectTextOnFocus
        style={styles.field}
        value={String(number)}
      />
      <TouchableOpacity accessibilityRole="button" accessibilityLabel="增加" onPress={addMent} style={[styles.button, styles.plus]}>
        <Text style={styles.sign}>＋</Text>
        <View style={[styles.reach, styles.reachRight]} />
      </TouchableOpacity>
    </View>
  );
}

/**
 * Width of the grey lines above and below the minus button when it is off: 2 on iPhones, 1
 * elsewhere.
 */
const edge = () => (hostApp.os === 'ios' ? 2 : 1);

/**
 * The first group is converted from a design 375 wide; the styles after it are used as they stand.
 * In `field`, `flex: 1` with a width of 0 gives the input just the room that the buttons leave,
 * within the 90 to 200 of the whole box.
 */
const styles = StyleSheet.create({
  ...px2dp(
    {
      box: { height: 22, flexDirection: 'row', borderWidth: 1, borderColor: '#D4D4D9', borderRadius: 2 },
      button: { width: 22, justifyContent: 'center', alignItems: 'center', backgroundColor: colors.elbg },
      field: { flex: 1, width: 0, padding: 0, fontSize: 12, color: colors.content, textAlign: 'center' },
    },
    { uiWidthPx: 375 },
  ),
  width: { minWidth: 90, maxWidth: 200 },
  minus: { borderRightWidth: 1, borderRightColor: '#D4D4D9' },
  plus: { borderLeftWidth: 1, borderLeftColor: '#D4D4D9' },
  // The buttons are smaller than a finger, and a browser knows no touch area beyond the element.
  reach: { position: 'absolute', top: -11, bottom: -11 },
  reachLeft: { left: -11, right: 0 },
  reachRight: { left: 0, right: -11 },
  off: { backgroundColor: '#D4D4D9', borderTopColor: '#D4D4D9', borderBottomColor: '#D4D4D9' },
  sign: { fontSize: 12, lineHeight: 20, color: colors.content, textAlign: 'center' },
  minusSign: { lineHeight: 19 },
});
