import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShopToast } from '~/feedback/ShopToast';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { DebouncedTouchable } from './buttons/DebouncedTouchable';
import { useSmsCountdown } from './buttons/smsCountdown';
import { CleanInput } from './forms/CleanInput';

export interface KitSmsCodeButtonProps {
  /** Where the counter starts; it shows one less after the first second. */
  num?: number;
  getCode?: () => unknown;
  disabled?: boolean;
}

/** Asks for an SMS code once per burst of taps. Taps while it counts down are answered with a toast. */
export function KitSmsCodeButton({ num = 61, getCode, disabled }: KitSmsCodeButtonProps) {
  const { label, press } = useSmsCountdown({ num, getCode, disabled, showToast: ShopToast.show });
  return (
    <DebouncedTouchable onPress={press} style={styles.sms}>
      <Text style={styles.code}>{label}</Text>
    </DebouncedTouchable>
  );
}

export interface BaseTextInputHandle {
  /** True masks the characters. */
  changeSecureType(flag: boolean): void;
}

export interface BaseTextInputProps<K extends string = string> {
  title?: string;
  placeholder?: string;
  must?: boolean;
  /** "sms": digits, and a button that asks for a code. */
  type?: 'sms';
  /** The name under which the text is reported. "mobile" is read-only. */
  useType?: K;
  maxLength?: number;
  hideUnderLine?: boolean;
  /** Shown until the user types. */
  value?: string;
  onChange: (change: Record<K, string>) => void;
  ref?: Ref<BaseTextInputHandle>;
}

const withoutSpaces = (text: string) => text.replaceAll(' ', '');

/** The merchant kit's labelled input row. Its text never holds spaces. */
export function BaseTextInput<K extends string = string>({
  title = '我是标题',
  placeholder = '内容',
  must = false,
  type,
  useType,
  maxLength = 20,
  hideUnderLine = false,
  value = '',
  onChange,
  ref,
}: BaseTextInputProps<K>) {
  const [text, setText] = useState<string>();
  const [secure, setSecure] = useState(false);
  useImperativeHandle(ref, () => ({ changeSecureType: setSecure }), []);

  const edit = (typed: string) => {
    setText(typed);
    onChange({ [useType as string]: typed } as Record<K, string>);
  };
  return (
    <View style={[styles.row, !hideUnderLine && styles.underlined]}>
      <Text style={styles.must}>{must ? '*' : ' '}</Text>
      <Text style={styles.title}>{title}</Text>
      <CleanInput
        aria-label={title}
        value={text ?? value}
        clean={withoutSpaces}
        onChangeText={edit}
        placeholder={placeholder}
        placeholderTextColor={colors.content}
        editable={useType !== 'mobile'}
        keyboardType={type === 'sms' ? 'numeric' : 'default'}
        maxLength={maxLength}
        secureTextEntry={secure}
        underlineColorAndroid="transparent"
        allowFontScaling={false}
        style={styles.input}
      />
      {type === 'sms' && <KitSmsCodeButton />}
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    row: { minHeight: px2dp._px2dp(100), flexDirection: 'row', alignItems: 'center', paddingHorizontal: 30, backgroundColor: colors.elbg },
    underlined: { borderBottomWidth: 1, borderBottomColor: colors.divider },
    must: { width: 20, color: 'red' },
    title: { width: 180, fontSize: labelSize(14) },
    // A browser's input has a width of its own, which would push the button out.
    input: { flex: 1, minWidth: 0, padding: 0, fontSize: labelSize(14), color: colors.font },
    code: { fontSize: labelSize(14) },
    sms: { borderWidth: 1, borderColor: colors.font, borderRadius: px2dp._not(3), padding: px2dp._not(5), marginLeft: 10 },
  }),
);
