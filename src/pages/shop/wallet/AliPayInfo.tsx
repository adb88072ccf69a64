/*
 * Draws the form for an Alipay account, with fields for the account, the real name, the phone
 * number and an SMS code. The component holds no state: the inputs get no value from it, and their
 * changes go to noop. The type chooses nothing but the title: 0, also the default, gives the one
 * for adding, and any other number the one for changing.
 */
import { StyleSheet, View } from 'react-native';
import { BaseTextInput } from '~/component/BaseTextInput';
import { FormPage } from '~/component/forms/FormPage';
import { PillButton } from '~/component/modals/PromptCard';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';

/** The form of an Alipay account. The server has no place to keep one yet: withdrawals name theirs. */
export default function AliPayInfo({ type = 0 }: { type?: number }) {
  return (
    <FormPage title={type === 0 ? '添加支付宝' : '修改支付宝'}>
      <View style={styles.card}>
        <BaseTextInput must title="支付宝账号" placeholder="请输入支付宝账号" onChange={noop} />
        <BaseTextInput must title="真实姓名" placeholder="请输入真实姓名" onChange={noop} />
        <BaseTextInput title="手机号码" placeholder="138****0000" useType="mobile" onChange={noop} />
        <BaseTextInput must hideUnderLine title="验证码" placeholder="请输入手机验证码" type="sms" onChange={noop} />
      </View>
      <PillButton label="确定添加" gradient={['#F89168', colors.theme]} style={styles.button} textStyle={styles.buttonText} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  card: { margin: 12, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.elbg },
  button: { height: 46, marginTop: 24, marginHorizontal: 12 },
  buttonText: { fontSize: 16, color: '#fff' },
});
