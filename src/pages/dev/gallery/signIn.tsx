/*
 * Offers rows that open the sign-in screens with sample parameters, and below them two live login
 * forms that differ only in their fields. Submitting a form signs nobody in: its handler just
 * records which fields arrived, and the last line of the page shows them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';
import { FIELD, type FieldKey } from '~/pages/account/form/fieldRules';
import { LoginForm } from '~/pages/account/form/LoginForm';
import { Text } from '~/theme/Text';

/**
 * Row title, route and, where the screen needs them, its parameters. The route name is also the
 * React key, so a route can be listed only once.
 */
const screens: [string, RouteName, object?][] = [
  ['验证码登录', 'phoneLogin'],
  ['一键登录', 'sxLogin'],
  ['填写邀请码', 'inviteCode', { reqParam: { mobile: '13900000002', sms_code: '1234', category: 'sms' } }],
  ['设置密码', 'settingPwd', { mobile: '13800000000' }],
  ['修改密码', 'ChangingPwdPage', { mobile: '13800000000' }],
  ['绑定手机号', 'bindMobile', { reqParam: { open_id: 'o-1' }, wxInfo: { unionid: 'wx-2', nickname: '微信用户' } }],
];

const merchantForms: [string, FieldKey[]][] = [
  ['手机号码登录', [FIELD.MOBILE, FIELD.SMS_CODE]],
  ['账户密码登录', [FIELD.USER_NAME, FIELD.PWD]],
];

/** The sign-in screens that few roads lead to, and the merchants' login form. */
export default function SignIn() {
  // Holds the names of the submitted fields as JSON and not their values, so a typed password
  // never appears on the page.
  const [sent, setSent] = useState('');
  return (
    <View>
      {screens.map(([title, name, params]) => (
        <ListItem key={name} title={title} onPress={() => navigationService.goToRoute(name, params)} />
      ))}
      {merchantForms.map(([title, fields]) => (
        <View key={title} style={styles.form}>
          <Text style={styles.title}>{title}</Text>
          <LoginForm fields={fields} smsType="log_in" onSubmit={values => setSent(JSON.stringify(Object.keys(values)))} />
        </View>
      ))}
      <Text style={styles.title}>{sent}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ form: { marginTop: 20 }, title: { padding: 10 } });
