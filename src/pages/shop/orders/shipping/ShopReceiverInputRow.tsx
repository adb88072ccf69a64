/*
 * Draws one row of a form in one of two shapes: a text input, or, when `onPress` is given, a
 * button that shows the value and an arrow. The input's props reach only the first shape; the
 * second uses just the value. An error text and a dividing line can go with both.
 */
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * With `onPress` the handlers for typing and focus have no effect, as no input is drawn.
 */
interface ShopReceiverInputRowProps
  extends Pick<TextInputProps, 'value' | 'onChangeText' | 'onFocus' | 'onBlur' | 'multiline' | 'keyboardType'> {
  /**
   * Also the accessibility label, so a filled row still tells what it asks for.
   */
  placeholder: string;
  /** The row is pressed in place of being typed in. */
  onPress?: () => void;
  /**
   * Stands below the row, inside the dividing line.
   */
  error?: string;
  /**
   * Drawn unless false is passed.
   */
  isShowLine?: boolean;
}

/** A row of the receiver's form. */
export const ShopReceiverInputRow = ({ placeholder, onPress, error, isShowLine = true, ...input }: ShopReceiverInputRowProps) => (
  <View style={isShowLine && styles.line}>
    {onPress ? (
      <Touchable accessibilityRole="button" accessibilityLabel={placeholder} onPress={onPress} containerStyle={styles.row}>
        <Text style={[styles.text, !input.value && styles.hint]}>{input.value || placeholder}</Text>
        <Image source={Images.ziying_next} resizeMode="contain" style={styles.arrow} />
      </Touchable>
    ) : (
      <TextInput
        {...input}
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        placeholderTextColor={colors.content}
        underlineColorAndroid="transparent"
        allowFontScaling={false}
        style={[styles.input, input.multiline && styles.lines]}
      />
    )}
    {error && <Text style={styles.error}>{error}</Text>}
  </View>
);

/**
 * `lines` comes after `input` in the style list, so a multiline row is 90 high and not 50. A
 * pressed row has only a minimum height and grows with a long value.
 */
const styles = StyleSheet.create({
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.lineTip },
  row: { minHeight: 50, paddingVertical: 10, flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, fontSize: 14, lineHeight: 20 },
  hint: { color: colors.content },
  arrow: { width: 14, height: 14, marginLeft: 10 },
  input: { height: 50, padding: 0, fontSize: 14, color: colors.font },
  lines: { height: 90, paddingVertical: 14, lineHeight: 20, textAlignVertical: 'top' },
  error: { marginBottom: 10, fontSize: 12, color: colors.theme },
});
