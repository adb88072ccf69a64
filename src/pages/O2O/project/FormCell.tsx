/*
 * Draws one form row in one of three ways: a button when there is `onPress`, an input when the
 * value can be edited, or plain text. It keeps no state: typed text goes out through
 * `onChangeText`, and the row shows whatever `value` its owner passes back. An owner that refuses
 * a text simply does not pass it on.
 */
import { type KeyboardTypeOptions, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CleanInput } from '~/component/forms/CleanInput';
import { Image } from '~/component/image/Image';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface FormCellProps {
  title?: string;
  value?: string;
  placeholder?: string;
  /** A red mark before the title. */
  required?: boolean;
  /** False: the value is only shown. */
  canEdit?: boolean;
  /** Takes the place of typing. */
  onPress?: () => void;
  /**
   * Has an effect only together with `onPress`.
   */
  nextIcon?: boolean;
  /**
   * Drawn after an input or a plain value, but not in a row with `onPress`.
   */
  unit?: string;
  /**
   * Limits typing only; a longer `value` in a row that is pressed or just shown is not cut here.
   */
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  /** What may stand of a typed text. */
  filter?: (text: string) => string;
  needLine?: boolean;
  onChangeText?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A row of the project's form: a title, and a value that its owner holds. */
export function FormCell({
  title = '',
  value = '',
  placeholder = '',
  required = false,
  canEdit = true,
  onPress,
  nextIcon = false,
  unit,
  maxLength = 20,
  keyboardType = 'default',
  filter,
  needLine = true,
  onChangeText = noop,
  style,
}: FormCellProps) {
  // Shared by the button and the plain text. Only the button falls back to the placeholder, in the
  // hint colour; an empty value that is merely shown stays blank. The input brings its own
  // placeholder.
  const shown = (
    <Text selectable={!onPress} style={[styles.value, onPress && value === '' && styles.hint]}>
      {value || (onPress && placeholder)}
    </Text>
  );
  // `onPress` wins over `canEdit`. The mark is drawn in every row and made transparent where
  // nothing is required, so it keeps its width and all titles start at the same place.
  return (
    <View style={[styles.row, needLine && styles.line, style]}>
      <Text style={styles.title}>
        <Text style={[styles.mark, !required && styles.blank]}>* </Text>
        {title}
      </Text>
      {onPress ? (
        <Touchable accessibilityRole="button" accessibilityLabel={title} onPress={onPress} containerStyle={styles.side}>
          {shown}
          {nextIcon && <Image source={Images.icon_next} style={styles.next} />}
        </Touchable>
      ) : (
        <View style={styles.side}>
          {canEdit ? (
            <CleanInput
              allowFontScaling={false}
              accessibilityLabel={title}
              value={value}
              placeholder={placeholder}
              placeholderTextColor={colors.content}
              maxLength={maxLength}
              keyboardType={keyboardType}
              clean={filter}
              onChangeText={onChangeText}
              style={[styles.value, styles.input]}
            />
          ) : (
            shown
          )}
          {unit && <Text style={styles.unit}>{unit}</Text>}
        </View>
      )}
    </View>
  );
}

/**
 * Order matters where styles are combined: `hint` follows `value` to replace its colour, and
 * `input` follows it so that the undefined `lineHeight` removes the 21 meant for plain text.
 */
const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.lineTip },
  title: { width: px2dp._px2dp(240), fontSize: 15 },
  mark: { color: '#F62828' },
  blank: { opacity: 0 },
  side: { flex: 1, minWidth: 0, minHeight: 46, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  value: { flex: 1, minWidth: 0, paddingVertical: 8, fontSize: 15, lineHeight: 21, textAlign: 'right', color: colors.font },
  input: { height: 46, padding: 0, lineHeight: undefined },
  hint: { color: colors.content },
  unit: { marginLeft: 6, fontSize: 15 },
  next: { width: 7, height: 12, marginLeft: 8 },
});
