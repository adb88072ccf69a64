/*
 * Provides one input component per form field, all built on a shared row that adds an underline,
 * an error line and room for a control on the right. Text flows up from the text input through the
 * row to the form's change callback. Errors flow back through an observable object that the row
 * empties on focus and the form can fill after blur. A lookup table at the end lets a form pick
 * the component by field key.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, type RefObject, useRef, useState } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { cutText } from '~/utils/cutText';
import { keepFocus } from './browserField';
import { type FieldKey, fieldRules, getTip, groupMobile } from './fieldRules';
import { LoginTextInput, type LoginTextInputHandle, type LoginTextInputProps } from './LoginTextInput';

/** Observable; a field and its error line share it. */
export interface FieldError {
  /**
   * Empty while there is nothing to blame.
   */
  error: string;
}

export interface FieldInputProps {
  defaultValue?: string;
  onChange?: (value: string) => void;
  /**
   * Written to as well as read: entering the field empties its error.
   */
  obText?: FieldError;
  onBlur?: () => void;
  /** Only the mobile number can be read-only. */
  disabled?: boolean;
  /** Keep the error line below the field. */
  needError?: boolean;
  /** Colour of the selected text. */
  accent?: ColorValue;
  /** Beside the SMS code. */
  smsButton?: ReactNode;
  /** The password is a new one. */
  isNew?: boolean;
  /** The invite code may stay empty. */
  require_invite_code?: boolean;
}

/**
 * Reads the error inside its own observer, so a new message redraws this line and not the input.
 */
export const FieldErrorText = observer(function FieldErrorText({ obText }: { obText?: FieldError }) {
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.8} role="alert" style={styles.error}>
      {obText?.error}
    </Text>
  );
});

type RowProps = FieldInputProps & LoginTextInputProps & { field?: RefObject<LoginTextInputHandle | null>; right?: ReactNode };

/**
 * The order of the props matters. An onTextChange among the spread ones replaces report, which is
 * how the phone field formats its text, while onFocus and onBlur come last so that nothing spread
 * can displace the row's own handlers.
 */
function LoginFieldRow({ obText, onBlur, needError = true, accent, onChange, right, field, ...input }: RowProps) {
  const [focused, setFocused] = useState(false);
  const focus = () => {
    setFocused(true);
    // An old complaint disappears while the user corrects the value; the next blur is the moment
    // to judge it again.
    if (obText) obText.error = '';
  };
  const blur = () => {
    setFocused(false);
    onBlur?.();
  };
  // For fields without formatting: the form gets the raw text and the input shows it unchanged.
  const report = (raw: string) => {
    onChange?.(raw);
    return raw;
  };
  return (
    <View>
      <View style={styles.row}>
        <LoginTextInput ref={field} onTextChange={report} selectionColor={accent} {...input} onFocus={focus} onBlur={blur} />
        {right}
      </View>
      <View style={[styles.underline, focused && styles.underlineFocused]} />
      {needError && <FieldErrorText obText={obText} />}
    </View>
  );
}

/** The eye that shows a hidden text. */
export function SecureToggle({ field }: { field: RefObject<LoginTextInputHandle | null> }) {
  // Starts as true to match a password field, which mounts masked. The two states are separate, so
  // an input that started unmasked would disagree with the icon.
  const [hidden, setHidden] = useState(true);
  // While hidden is true this passes false, which unmasks the text, and then flips the icon and
  // label to match.
  const toggle = () => {
    field.current?.changeSecureType(!hidden);
    setHidden(!hidden);
  };
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={hidden ? '显示密码' : '隐藏密码'}
      onPress={toggle}
      containerStyle={styles.eye}
      {...keepFocus}
    >
      <ToviIcon name={hidden ? 'yincang1' : 'xianshi1'} size={20} color={colors.content} />
    </Touchable>
  );
}

/** Gives an input the rules of its field. */
const withRules = <C extends object>(key: FieldKey, input: C) =>
  Object.assign(input, { validator: fieldRules[key].validator, getTip: (value: string) => getTip(key, value) });

/**
 * Pasted "+86 138 0000 0001" becomes "8613800000001", loses the 86 because exactly eleven digits
 * starting with 1 follow it, is reported as "13800000001" and shown as "138 0000 0001". An 86
 * followed by anything else stays.
 */
export const PhoneInput = withRules('mobile', function PhoneInput({ onChange, ...rest }: FieldInputProps) {
  // The digits of the previous edit, passed to cutText along with the limit of 11. A ref is
  // enough, as nothing drawn depends on it.
  const held = useRef('');
  const edit = (raw: string) => {
    const digits = cutText(raw.replace(/\D/g, '').replace(/^86(?=1\d{10}$)/, ''), 11, held.current);
    held.current = digits;
    onChange?.(digits);
    return groupMobile(digits);
  };
  return <LoginFieldRow {...rest} placeholder="请输入手机号码" autoComplete="tel" onTextChange={edit} />;
});

export const SmsInput = withRules('sms_code', ({ smsButton, ...rest }: FieldInputProps) => (
  <LoginFieldRow {...editable(rest)} placeholder="短信验证码" autoComplete="one-time-code" right={smsButton} />
));

/**
 * The ref is shared between the row, which attaches it to the text input, and the eye, which uses
 * it to switch the mask. A new password changes only the placeholder and the autofill hint, not
 * the rule.
 */
export const PwdInput = withRules('password', function PwdInput({ isNew = false, ...rest }: FieldInputProps) {
  const field = useRef<LoginTextInputHandle>(null);
  return (
    <LoginFieldRow
      {...editable(rest)}
      field={field}
      placeholder={isNew ? '请输入新密码' : '请输入密码'}
      keyboardType="ascii-capable"
      autoComplete={isNew ? 'new-password' : 'current-password'}
      secureTextEntry
      right={<SecureToggle field={field} />}
    />
  );
});

export const UserNameInput = withRules('username', (props: FieldInputProps) => (
  <LoginFieldRow {...editable(props)} placeholder="请输入用户名" keyboardType="default" autoComplete="username" maxLength={14} />
));

/**
 * When the flag is true the placeholder carries 选填, "optional".
 */
export const InviteCodeInput = withRules('invite_code', ({ require_invite_code = false, ...rest }: FieldInputProps) => (
  <LoginFieldRow
    {...editable(rest)}
    placeholder={require_invite_code ? '请输入邀请码(选填)' : '请输入邀请码'}
    keyboardType="default"
    autoComplete="off"
  />
));

/**
 * Overrides a disabled flag from the form, so only the phone input, which doesn't use this, can be
 * read-only. It is called during rendering, when this constant has long been set, so standing
 * below its users does no harm.
 */
const editable = (props: FieldInputProps): FieldInputProps => ({ ...props, disabled: false });

/**
 * The check by satisfies makes a missing field key a type error, yet each entry keeps its own
 * component type with the attached validator and getTip.
 */
export const loginInputs = {
  mobile: PhoneInput,
  sms_code: SmsInput,
  password: PwdInput,
  username: UserNameInput,
  invite_code: InviteCodeInput,
} satisfies Record<FieldKey, unknown>;

/**
 * The error line has its full height even when empty, so a message that appears doesn't move the
 * fields below.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  underline: { height: 1, backgroundColor: colors.divider },
  underlineFocused: { backgroundColor: colors.title },
  error: { height: 22, lineHeight: 22, fontSize: 12, color: colors.theme },
  eye: { width: 36, height: 48, alignItems: 'center', justifyContent: 'center' },
});
