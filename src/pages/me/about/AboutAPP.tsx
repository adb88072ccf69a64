/*
 * Shows the app's icon, name and version, with a row that asks the server for a newer version. The
 * icon and the audit flag come from appStore.appConfig, which the observer follows, and name and
 * version from hostApp. A press runs check through runOnce; its answer ends in the update dialog,
 * a toast, or nothing.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Dialog } from '~/component/dialog';
import { Image } from '~/component/image/Image';
import { ListItem } from '~/component/rows/ListItem';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { hostApp } from '~/host/app';
import { configApi } from '~/services/configApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/** The app's name and version, and whether there is a newer one. */
export default observer(function AboutAPP() {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  // Both are read during render, so the page redraws when the configuration arrives or changes.
  // With is_audit_version truthy the update row is left out.
  const { app_market_icon, is_audit_version } = appStore.appConfig;

  const check = async () => {
    try {
      const answer = await configApi.checkUpdate();
      // The viewer may have left while the request ran, so the screen is asked after the await; a
      // dialog or toast would otherwise appear over another page. An empty answer ends without a
      // word.
      if (!answer || !screen.isOnTop()) return;
      // Number() lets both 1 and '1' count as enabled; any other value gives the toast that the
      // version is current.
      if (Number(answer.is_enable) === 1) Dialog.checkUpdate(answer);
      else Toast.show('当前已是最新版本');
    } catch (error) {
      if (screen.isOnTop()) Toast.errorHandle(error);
    }
  };

  return (
    <SafeAreaView>
      <Header title="关于我们" containerStyle={styles.header} />
      <View style={styles.app}>
        <Image source={app_market_icon?.ios} style={styles.icon} />
        <Text style={styles.name}>{hostApp.displayName}</Text>
        <Text style={styles.version}>当前版本号 V{hostApp.version}</Text>
      </View>
      {!is_audit_version && <ListItem title="版本更新" onPress={() => void runOnce(check)} />}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  ...px2dp({ app: { paddingVertical: 80, alignItems: 'center' }, icon: { width: 176, height: 176, borderRadius: 36 } }),
  name: { marginTop: 16, fontSize: 17, fontWeight: 'bold' },
  version: { marginTop: 8, color: colors.content },
});
