/*
 * Shows the back-office address of a mall shop with a button to copy it and, on a first visit, the
 * account and password too. Whether it is a first visit is decided once, on mount, from
 * `enterModal`; an effect then calls `seeResult` and leaves `lookPwd` to run when the screen goes.
 * As an observer the screen also redraws when the store values it reads change.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemeButton } from '~/component/buttons/ThemeButton';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { failureTeller } from '~/feedback/failureTeller';
import { hostApp } from '~/host/app';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { copyAddress } from './copyAddress';

/** Where the owner of a mall shop manages it; the first login data stand here once. */
export default observer(function Informationview() {
  const { url, account, pwd } = enterModal.admin_account;
  // A link may open the screen before anything is loaded: then nobody has seen a password.
  const [isFirstVisit] = useState(() => enterModal.isSeepsw === 0 && Boolean(account));
  // `isFirstVisit` has no setter, so the effect doesn't run again because of a redraw. React calls
  // the returned `lookPwd` as a plain function on unmount, so it has to work without its object
  // before the dot.
  useEffect(() => {
    if (!isFirstVisit) return;
    enterModal.seeResult().catch(failureTeller());
    return enterModal.lookPwd;
  }, [isFirstVisit]);
  // The login lines need both the stored flag and the current `isSeepsw`. They go as soon as
  // `isSeepsw` is no longer 0, and an account that arrives after mounting doesn't bring them up.
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="商家登陆信息" containerStyle={styles.header} />
      <ScrollView>
        <View style={styles.card}>
          <Text style={styles.label}>商家后台地址</Text>
          <Text style={styles.line}>{url}</Text>
          {enterModal.isSeepsw === 0 && isFirstVisit && (
            <>
              <Text style={styles.line}>{`商家后台登录账号：${account}`}</Text>
              <Text style={styles.line}>{`商家后台登录密码：${pwd ?? ''}`}</Text>
            </>
          )}
        </View>
        <ThemeButton title="复制商家管理地址" borderRadius={3} style={styles.button} onPress={() => copyAddress(url)} />
        <View style={styles.notes}>
          <Text style={styles.red}>注：</Text>
          <Text style={styles.note}>1、商家后台账号为当前APP账号绑定的手机号码</Text>
          <Text style={styles.note}>2、商家后台初始密码为绑定手机号码的后六位</Text>
          <Text style={styles.note}>{`3、${hostApp.displayName}与商家后台登录密码独立管理请尽快登陆商家后台修改密码`}</Text>
        </View>
      </ScrollView>
    </SafeAreaView>
  );
});

const styles = StyleSheet.create(
  px2dp(
    {
      header: { backgroundColor: colors.elbg },
      card: { padding: 15 },
      label: { fontSize: 15, fontWeight: 'bold' },
      line: { marginTop: 12, fontSize: 14, lineHeight: 20 },
      button: { marginHorizontal: 15, marginTop: 10, marginBottom: 24 },
      notes: { padding: 15, borderTopWidth: 1, borderTopColor: colors.divider },
      red: { fontSize: 14, color: colors.theme },
      note: { marginTop: 8, fontSize: 13, lineHeight: 20, color: colors.content },
    },
    { uiWidthPx: 375 },
  ),
);
