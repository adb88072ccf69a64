/*
 * Puts a sign in front of a large text field for an amount. The text belongs to the owner, who
 * gives `value` and hears of changes through `onChangeText`.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { CleanInput } from '../forms/CleanInput';

interface AmountFieldProps {
  sign: string;
  value: string;
  /** What may stand of a typed text. */
  clean?: (text: string) => string;
  onChangeText: (text: string) => void;
  placeholder: string;
  maxLength?: number;
  /** Without the menu for copying and pasting. */
  isPlain?: boolean;
}

/**
 * What is left in `field` is spread first, so the fixed settings after it win over a prop of the
 * same name. `isPlain` also brings the clear button while typing, which React Native has on iOS
 * alone.
 */
export const AmountField = ({ sign, isPlain = false, ...field }: AmountFieldProps) => (
  <View style={styles.row}>
    <Text style={styles.sign}>{sign}</Text>
    <CleanInput
      {...field}
      aria-label="提现金额"
      keyboardType="numeric"
      contextMenuHidden={isPlain}
      clearButtonMode={isPlain ? 'while-editing' : 'never'}
      placeholderTextColor="#bbb"
      underlineColorAndroid="transparent"
      allowFontScaling={false}
      selectionColor={colors.theme}
      style={[styles.field, field.value === '' && styles.empty]}
    />
  </View>
);

/**
 * `empty` comes last and takes the type from 28 down to 18 for the placeholder; the fixed height
 * of 60 keeps the row from jumping.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.divider },
  sign: { marginRight: 8, fontSize: 24, fontWeight: 'bold' },
  field: { flex: 1, minWidth: 0, height: 60, padding: 0, fontSize: 28, fontWeight: 'bold', color: colors.font },
  empty: { fontSize: 18, fontWeight: 'normal' },
});
