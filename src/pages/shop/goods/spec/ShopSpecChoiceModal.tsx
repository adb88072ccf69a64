/*
 * Draws titled number inputs whose values belong to the parent. Typed text passes through
 * numberText, and what that accepts goes to onChange; the parent must return it in values for the
 * field to show it.
 */
import { type KeyboardTypeOptions, StyleSheet, TextInput, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { numberText } from '../../form/numberText';
import type { SpecAmounts, SpecField } from './specEdits';
import type { SpecNumber } from './specFields';

interface ShopSpecChoiceModalProps {
  /**
   * A single entry gets an empty half beside it, so its input is as wide as those in rows of two.
   */
  row: readonly SpecNumber[];
  /**
   * A missing amount shows as an empty field, while 0 shows as '0'.
   */
  values: Partial<Record<SpecField, SpecAmounts[SpecField] | number>>;
  isEdit: boolean;
  /** Whose amounts they are, for screen readers. */
  owner?: string;
  keyboardType?: KeyboardTypeOptions;
  onChange: (field: SpecField, value: string) => void;
}

/** One or two titled amounts side by side. What isn't part of a number can't be typed. */
export const ShopSpecChoiceModal = ({ row, values, isEdit, owner = '', keyboardType = 'numeric', onChange }: ShopSpecChoiceModalProps) => (
  <View style={styles.row}>
    {row.map(({ field, title, isInteger }) => (
      <View key={field} style={styles.half}>
        <Text style={styles.title}>{title}</Text>
        <TextInput
          accessibilityLabel={`${owner}${title}`}
          allowFontScaling={false}
          keyboardType={keyboardType}
          editable={isEdit}
          value={String(values[field] ?? '')}
          onChangeText={text => {
            const clean = numberText(text, { isInteger });
            // Undefined means refused, and the value stays as it was. The test isn't for falsy
            // values, so an empty string gets through and clears the field.
            if (clean !== undefined) onChange(field, clean);
          }}
          style={[styles.input, !isEdit && styles.still]}
        />
      </View>
    ))}
    {row.length === 1 && <View style={styles.half} />}
  </View>
);

const styles = StyleSheet.create({
  row: { marginTop: 12, flexDirection: 'row', gap: 12 },
  half: { flex: 1, minWidth: 0 },
  title: { marginBottom: 6, fontSize: 12, textAlign: 'center', color: colors.content },
  input: { height: 36, padding: 0, borderRadius: 4, fontSize: 14, textAlign: 'center', color: colors.font, backgroundColor: colors.minebg },
  still: { backgroundColor: 'transparent' },
});
