import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CountBtn } from '~/component/buttons/smsCountdown';
import { Toast } from '~/feedback/Toast';
import { LoginTextInput, type LoginTextInputHandle } from '~/pages/account/form/LoginTextInput';
import { SecureToggle } from '~/pages/account/form/loginInputs';
import { userCenterApi } from '~/services/userCenterApi';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { cutText } from '~/utils/cutText';

const digits = (text: string) => text.replace(/\D/g, '');
const rules: Partial<Record<string, { maxLength: number; filter?: (text: string) => string }>> = {
  sms_code: { maxLength: 8 },
  code: { maxLength: 8 },
  pay_password: { maxLength: 6, filter: digits },
  salary_account: { maxLength: 200, filter: text => text.replace(/[\s\u4e00-\u9fa5]/g, '') },
};

interface SmsCodeInputProps {
  placeholder?: string;
  /** What stands beside the field: a button that sends a code, one that shows the text, or one that empties it. */
  type?: 'sms' | 'show' | 'cancel';
  /** The name under which the text is reported; it also sets the field's rules. "mobile" is read-only. */
  useType: string;
  /** The code is for the payment password, not for an Alipay account. */
  tag?: boolean;
  /** The text at first. */
  value?: string;
  onChange: (change: Record<string, string>) => void;
}

/** One underlined field. Codes always go to the signed-in user's own number. */
export function SmsCodeInput({ placeholder = '内容', type, useType, tag = false, value = '', onChange }: SmsCodeInputProps) {
  const field = useRef<LoginTextInputHandle>(null);
  const reported = useRef(value);
  const { maxLength, filter } = rules[useType] ?? { maxLength: 15 };

  const edit = (raw: string) => {
    const text = cutText(filter?.(raw) ?? raw, maxLength, reported.current);
    if (text !== reported.current) onChange({ [useType]: text });
    reported.current = text;
    return text;
  };
  const sendCode = () => {
    userStore
      .known()
      .then(({ user }) => userCenterApi.smssend({ category: tag ? 'reset_pay_password' : 'bind_alipay', mobile: user.mobile }))
      .then(() => Toast.show('发送验证码成功'), Toast.errorHandle);
  };
  return (
    <View style={styles.row}>
      <LoginTextInput
        ref={field}
        placeholder={placeholder}
        defaultValue={value}
        disabled={useType === 'mobile'}
        clears={type === 'cancel' ? 'always' : 'never'}
        keyboardType={type === 'sms' ? 'numeric' : 'default'}
        secureTextEntry={type === 'show'}
        onTextChange={edit}
      />
      {type === 'show' && <SecureToggle field={field} />}
      {type === 'sms' && <CountBtn getCode={sendCode} fontSize={12} disabledbgColor="#ccc" style={styles.send} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderBottomColor: colors.divider },
  send: { width: 84, height: 30, marginLeft: 10, borderRadius: 15, backgroundColor: colors.theme },
});
