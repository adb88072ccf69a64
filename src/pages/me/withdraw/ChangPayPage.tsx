/*
 * Sets the payment password with a code from the user's phone. The three inputs report their
 * changes through `merge` into one ref, and `save` reads it, checks it and sends it. On success
 * the store notes that a password exists, and the screen closes.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { userCenterApi } from '~/services/userCenterApi';
import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { WithdrawPage } from './form/WithdrawPage';
import { SmsCodeInput } from './SmsCodeInput';

/** Sets or changes the payment password. */
export default observer(function ChangPayPage() {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  useKnownUser();
  // A ref, as nothing drawn depends on these values and typing needn't render the page again.
  const form = useRef<Record<string, string>>({});
  // Merges rather than replaces, since a change may carry just one input's field.
  const merge = (change: Record<string, string>) => void Object.assign(form.current, change);
  // The number is also the first input's key: when it arrives or changes, that input is mounted
  // anew with the new value.
  const { user, has_pay_password } = userStore.userinfo;

  const save = async () => {
    const { sms_code, pay_password } = form.current;
    if (!sms_code) return Toast.show('请填写验证码');
    if (!pay_password) return Toast.show('请填写密码');
    if (pay_password.length !== 6) return Toast.show('密码必须设置6位数字');
    try {
      // The number comes from the store's user, not from the collected form.
      const { mobile } = (await userStore.known()).user;
      await userCenterApi.setPayPassword({ mobile, sms_code, pay_password });
    } catch (error) {
      if (screen.isUppermost()) Toast.errorHandle(error);
      return;
    }
    // Only reached after the server has accepted the password, so a failure leaves the store as it
    // was.
    userStore.notePayPassword();
    if (screen.isUppermost()) Toast.show('修改成功');
    screen.close();
  };
  return (
    <WithdrawPage
      title={has_pay_password ? '修改支付密码' : '设置支付密码'}
      button={{ title: '确认修改', onPress: () => void runOnce(save) }}
    >
      <View style={styles.fields}>
        <SmsCodeInput key={user.mobile} placeholder="请输入手机号" useType="mobile" value={user.mobile} onChange={merge} />
        <SmsCodeInput placeholder="请输入手机验证码" type="sms" useType="sms_code" tag onChange={merge} />
        <SmsCodeInput placeholder={has_pay_password ? '请输入新密码' : '请输入密码'} type="show" useType="pay_password" onChange={merge} />
      </View>
    </WithdrawPage>
  );
});

const styles = StyleSheet.create({ fields: { marginTop: 10, paddingHorizontal: 20, paddingVertical: 10, backgroundColor: colors.elbg } });
