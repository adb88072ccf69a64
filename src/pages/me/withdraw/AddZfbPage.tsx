/*
 * Takes the name and account for Alipay payouts, confirmed by a code sent to the user's phone. The
 * fields live in local state, filled from the route's data where there is any. `sendCode` and
 * `save` both take the phone number from the store, so the code is sent to the same user that the
 * account is saved for. After a successful save the store's withdrawal info is asked for again and
 * the screen closes.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SmsCodeButton } from '~/component/sms/SmsCodeButton';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { userCenterApi } from '~/services/userCenterApi';
import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';
import { checkRule } from '~/utils/checkRule';
import { FormInputCell } from './form/FormInputCell';
import { WithdrawPage } from './form/WithdrawPage';
import { withdrawFormStyles } from './form/withdrawFormStyles';

interface AddZfbParams {
  /** 1: the account is there already. */
  type?: number;
  /**
   * Fills the form at the start; `type` alone decides between the wordings for adding and
   * changing.
   */
  zfbData?: { name?: string; salary_account?: string };
}

/** Adds or changes the Alipay account that is paid out to. */
export default observer(function AddZfbPage({ route: { params } }: { route: { params?: AddZfbParams } }) {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  useKnownUser();
  const isChange = params?.type === 1;
  // Data without a name is ignored as a whole, so its account isn't filled in either.
  const stored = params?.zfbData?.name ? params.zfbData : undefined;
  // Initial values only: later changes of the params don't overwrite what the user has typed.
  const [name, setName] = useState(stored?.name ?? '');
  const [account, setAccount] = useState(stored?.salary_account ?? '');
  const [code, setCode] = useState('');

  // Answers SmsCodeButton with true once the request has gone through and false when it failed, so
  // no error leaves this function.
  const sendCode = async () => {
    try {
      // Awaits the known user, as the number shown in the form may not have arrived yet.
      const { mobile } = (await userStore.known()).user;
      await userCenterApi.smssend({ category: 'bind_alipay', mobile });
    } catch (error) {
      if (screen.isUppermost()) Toast.errorHandle(error);
      return false;
    }
    if (screen.isUppermost()) Toast.show('验证码发送成功');
    return true;
  };

  // The checks follow the order of the fields and stop at the first that fails, so one message
  // shows at a time and nothing is sent.
  const save = async () => {
    if (!checkRule(name, 'RealName')) return Toast.show('请输入支付宝真实姓名');
    if (!checkRule(account, 'ZfbAccount')) return Toast.show('请输入支付宝账号');
    if (!checkRule(code, 'Number')) return Toast.show('请输入验证码');
    try {
      const { mobile } = (await userStore.known()).user;
      await userCenterApi.reflectalipay({ salary_account: account, real_name: name, mobile, code });
    } catch (error) {
      if (screen.isUppermost()) Toast.errorHandle(error);
      // Leaves the screen open with the input kept, so the user can correct it and try again.
      return;
    }
    // Not awaited: the account is saved by now, and closing needn't wait for the refresh.
    void userStore.getWithdrawalInfo();
    // Asked before close(), while this screen can still be the uppermost.
    if (screen.isUppermost()) Toast.show(isChange ? '修改成功' : '添加成功');
    screen.close();
  };
  return (
    <WithdrawPage
      title={isChange ? '修改支付宝' : '添加支付宝'}
      button={{ title: isChange ? '确认修改' : '确认添加', onPress: () => void runOnce(save) }}
    >
      <View style={withdrawFormStyles.group}>
        <FormInputCell
          type="alipay_name"
          title="支付宝真实姓名"
          placeholder="请输入支付宝真实姓名"
          value={name}
          onChangeText={setName}
          required
        />
        <FormInputCell
          type="alipay_account"
          title="支付宝账号"
          placeholder="请输入支付宝账号"
          value={account}
          onChangeText={setAccount}
          required
        />
        <FormInputCell
          type="mobile"
          title="绑定手机号"
          placeholder="请输入手机号"
          value={userStore.userinfo.user.mobile}
          canEdit={false}
          required
        />
        <View style={styles.code}>
          <View style={styles.field}>
            <FormInputCell
              type="salary_account"
              title="验证码"
              placeholder="请输入验证码"
              value={code}
              onChangeText={setCode}
              required
              needLine={false}
            />
          </View>
          <SmsCodeButton ready asyncDo={sendCode} />
        </View>
      </View>
    </WithdrawPage>
  );
});

const styles = StyleSheet.create({ code: { flexDirection: 'row', alignItems: 'center', gap: 10 }, field: { flex: 1 } });
