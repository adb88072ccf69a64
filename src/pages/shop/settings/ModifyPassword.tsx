/*
 * Changes a password in two steps on one screen: first a texted code is checked, then the new
 * password is entered. The checked code is the state that ties them together; once it is set, the
 * second step replaces the first, and the code is sent again with the new password. After a
 * successful change the login screen opens.
 */
import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { CountBtn } from '~/component/buttons/smsCountdown';
import { FormPage } from '~/component/forms/FormPage';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { withAsyncCatch } from '~/feedback/withAsyncCatch';
import { kitPhoneHelper } from '~/native/kitPhoneHelper';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { pause } from '~/utils/pause';
import { ShopPasswordInput } from './ShopPasswordInput';
import { shopAccountService } from './shopAccountService';

type Params = { ModifyPassword: { mobile?: string } | undefined };

const steps = ['1.手机验证', '2.设置新密码'];

/** A new password for the back-office account, after a check of its phone. */
export default function ModifyPassword({ route }: ScreenProps<Params, 'ModifyPassword'>) {
  const mobile = route.params?.mobile;
  // Unset until the phone check reports its code. Nothing sets it back, so step two can't return
  // to step one.
  const [code, setCode] = useState<string>();
  return (
    <FormPage title="修改密码">
      <View style={styles.steps}>
        {steps.map((step, index) => (
          <Text key={step} style={[styles.step, index === (code ? 1 : 0) && styles.current]}>
            {step}
          </Text>
        ))}
      </View>
      {code ? <NewPassword code={code} /> : <PhoneCheck mobile={mobile} onChecked={setCode} />}
    </FormPage>
  );
}

/**
 * Takes no number: the mobile on the screen is used for display and for checkCode only.
 */
const sendCode = withAsyncCatch(async () => {
  await shopAccountService.doSendSms();
  Toast.show('验证码发送成功');
});

function PhoneCheck({ mobile, onChecked }: { mobile?: string; onChecked: (code: string) => void }) {
  const answer = useAnswer();
  const [code, setCode] = useState('');
  // The keyboard's "go" also takes the focus away, which must not check the code again.
  const isEdited = useRef(false);
  // Runs on submit and on blur. Submitting clears the flag, so the blur that follows returns at
  // the first line; a new focus sets it again. A code under four characters returns without a
  // message and keeps the flag, so the merchant can go on typing.
  const check = () => {
    if (!isEdited.current || code.length < 4) return;
    isEdited.current = false;
    void answer(
      () => shopAccountService.checkCode({ mobile, category: 'change_password', sms_code: code }),
      () => onChecked(code),
    );
  };
  return (
    <View style={styles.block}>
      <Text style={styles.mobile}>{kitPhoneHelper.dataDesensitization(mobile)}</Text>
      <View style={styles.codeRow}>
        <TextInput
          value={code}
          onChangeText={setCode}
          onFocus={() => {
            isEdited.current = true;
          }}
          onBlur={check}
          onSubmitEditing={check}
          placeholder="请输入验证码"
          placeholderTextColor={colors.content}
          keyboardType="numeric"
          maxLength={8}
          returnKeyType="go"
          allowFontScaling={false}
          style={styles.code}
        />
        <CountBtn getCode={sendCode} fontSize={13} style={styles.send} />
      </View>
    </View>
  );
}

/** Why the new password can't be taken. */
export function passwordFault(password: string, confirmation: string) {
  // The order decides which message appears: abc and abd are both too short, yet the mismatch is
  // reported first.
  if (!password || !confirmation) return '请填写您的新密码！';
  if (password !== confirmation) return '两次密码不一致';
  // Anchored at both ends, so the whole text must be 6 to 12 ASCII letters or digits: abc12 has
  // five and fails, and so does abc_123 because of the underscore. Letters alone or digits alone
  // pass.
  return /^[a-zA-Z0-9]{6,12}$/.test(password) ? undefined : '请输入6-12位字母、数字的密码';
}

function NewPassword({ code }: { code: string }) {
  const screen = useScreen();
  const answer = useAnswer();
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const save = () => {
    // Checked before the request, so a fault costs no call and keeps both fields as typed.
    const fault = passwordFault(password, confirmation);
    if (fault) return Toast.show(fault);
    void answer(
      () => shopAccountService.changePwd({ code, password, confirm_password: confirmation }),
      async () => {
        Toast.show('修改成功');
        // Leaves a second for the toast before the login opens.
        await pause(1000);
        // The merchant may have left during that second; without the check, the login would open
        // over another screen.
        if (screen.isOnTop()) navigationService.openScreen('ShopAuthLogin');
      },
    );
  };
  return (
    <>
      <View style={styles.block}>
        <PasswordField label="设置新密码" value={password} onChange={setPassword} />
        <PasswordField label="确认密码" value={confirmation} onChange={setConfirmation} />
      </View>
      <BottomBar text="确认修改" onPress={save} style={styles.save} />
    </>
  );
}

/**
 * The input's right padding of 32 makes room for the clear button, which is an icon of size 16
 * with 8 of padding on either side. The button exists only while there is text, and maxLength 12
 * matches the upper limit in passwordFault.
 */
const PasswordField = ({ label, value, onChange }: { label: string; value: string; onChange: (text: string) => void }) => (
  <View>
    <ShopPasswordInput
      label={label}
      value={value}
      onChangeText={onChange}
      secureTextEntry
      autoCapitalize="none"
      autoCorrect={false}
      maxLength={12}
      paddingRight={32}
      underlineActiveColor={colors.lineTip}
      underlineActiveHeight={1}
    />
    {value !== '' && (
      <Touchable accessibilityRole="button" accessibilityLabel={`清空${label}`} onPress={() => onChange('')} containerStyle={styles.clear}>
        <ToviIcon name="shanchu" size={16} color="#C9C9C9" />
      </Touchable>
    )}
  </View>
);

const styles = StyleSheet.create({
  steps: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around', backgroundColor: colors.elbg },
  step: { fontSize: 15, color: colors.content },
  current: { color: colors.theme },
  block: { marginTop: 10, paddingHorizontal: 16, paddingVertical: 8, backgroundColor: colors.elbg },
  mobile: { minHeight: 44, lineHeight: 44, fontSize: 15 },
  codeRow: { flexDirection: 'row', alignItems: 'center', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
  // A browser's input has a width of its own, which would push the button out.
  code: { flex: 1, minWidth: 0, height: 50, padding: 0, fontSize: 15, color: colors.font },
  send: { height: 32, paddingHorizontal: 12, borderRadius: 16, backgroundColor: colors.theme },
  clear: { position: 'absolute', right: 0, top: 14, padding: 8 },
  save: { marginTop: 30, marginHorizontal: 20, borderRadius: 24 },
});
