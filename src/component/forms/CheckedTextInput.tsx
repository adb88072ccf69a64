import { useState } from 'react';
import { type KeyboardTypeOptions, type NativeSyntheticEvent, StyleSheet, TextInput, View } from 'react-native';
import { noop } from '~/config/constants';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { cutText } from '~/utils/cutText';
import type { Amount } from '~/utils/money';
import { PartBoundary } from '../CatchError';

interface CheckedTextInputProps {
  title?: string;
  /** Shown, or what the input starts with. */
  value?: Amount & (string | number | null | undefined);
  type?: 'show' | 'input';
  /** Leaves out the red mark of a needed field. */
  hideSign?: boolean;
  hideLine?: boolean;
  placeholder?: string;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  /** What every new text must match; any may stand without it. */
  reg?: RegExp | '';
  /** Says why a change was refused. */
  toast?: string;
  /** Gets each accepted text. */
  onBlur?: (text: string) => void;
  /** Told whether the field shows a text that isn't accepted yet. */
  onDraft?: (isDraft: boolean) => void;
}

/** A row of a form: a label, and at its right a text or an input that only takes what fits. */
export const CheckedTextInput = (props: CheckedTextInputProps) => (
  <PartBoundary name="FormItem">
    <View style={[styles.row, !props.hideLine && styles.line]}>
      <Text style={styles.title}>
        {!props.hideSign && <Text style={styles.sign}>* </Text>}
        {props.title}
      </Text>
      {props.type === 'input' ? (
        <Field {...props} />
      ) : (
        <Text selectable style={styles.value}>
          {props.value}
        </Text>
      )}
    </View>
  </PartBoundary>
);

type Change = NativeSyntheticEvent<{ text: string; isComposing?: boolean }>;

function Field({
  title,
  value,
  placeholder = '',
  maxLength = Infinity,
  keyboardType = 'default',
  reg = '',
  toast = '输入格式错误',
  onBlur = noop,
  onDraft = noop,
}: CheckedTextInputProps) {
  const [text, setText] = useState(String(value ?? ''));
  // Chinese is typed in Latin letters, which pass through the field on their way.
  const [draft, setDraft] = useState<string>();
  const hold = (next?: string) => {
    setDraft(next);
    onDraft(next !== undefined);
  };
  const fits = (next: string) => reg === '' || next === '' || reg.test(next);
  const refuse = () => {
    hold();
    Toast.show(toast);
  };
  const change = ({ nativeEvent: { text: typed, isComposing } }: Change) => {
    // Numbers are pasted in groups. A single blank is refused like any other sign.
    const joined = typed.replace(/\s/g, '');
    const isNumber = keyboardType === 'numeric' || !fits(typed);
    const next = isNumber && joined !== text && fits(joined) ? joined : typed;
    if (fits(next)) {
      const taken = cutText(next, maxLength, text);
      hold();
      setText(taken);
      onBlur(taken);
      return;
    }
    // Phones don't tell whether the input method has finished.
    const mayChange = isComposing ?? (reg !== '' && reg.test('汉'));
    if (mayChange) hold(next);
    else refuse();
  };
  return (
    <TextInput
      allowFontScaling={false}
      accessibilityLabel={title}
      value={draft ?? text}
      onChange={change as never}
      onBlur={() => draft !== undefined && refuse()}
      placeholder={placeholder}
      placeholderTextColor={colors.content}
      keyboardType={keyboardType}
      style={styles.input}
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.lineTip },
  title: { marginRight: 12, fontSize: 14 },
  sign: { color: '#F62828' },
  value: { flex: 1, minWidth: 0, paddingVertical: 8, fontSize: 14, textAlign: 'right', color: colors.textColor66 },
  input: { flex: 1, minWidth: 0, height: 46, padding: 0, fontSize: 14, textAlign: 'right', color: colors.font },
});
