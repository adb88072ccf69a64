/*
 * Prompts for a newer version and carries out the update. `checkUpdate` builds the dialog from the
 * server's answer, and its confirm button runs `update`, which opens a page on iOS and elsewhere
 * downloads and installs an APK. Failures are told by a toast while the prompt stays open.
 */
import { ScrollView } from 'react-native';
import { appStore } from '~/core/appStore';
import { openDialog } from '~/feedback/openDialog';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { files } from '~/host/files';
import { nativeMethod } from '~/host/nativeMethod';
import { downloadFile } from '~/native/media';
import type { UpdateAnswer } from '~/services/configApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { withAsyncLock } from '~/utils/asyncLock';
import { Storage } from '~/utils/storage';

async function update(url: string) {
  if (hostApp.os === 'ios') {
    // Any other scheme, such as `tel:`, is never opened and ends in the toast below.
    const isPage = /^(https?|itms-appss?):\/\//i.test(url);
    const isOpen =
      isPage &&
      (await hostApp.openURL(url).then(
        () => true,
        () => false,
      ));
    if (!isOpen) Toast.show('无法打开更新页面');
    return;
  }
  // The marker keeps a rejected download apart from an empty result, which ends quietly.
  const download = await downloadFile({ url, fileType: 'apk', text: '下载新版本中' }).catch(() => 'failed' as const);
  if (!download) return; // not permitted
  // A finished download isn't enough: a 404 also leaves a file, and that one must not be
  // installed.
  if (download !== 'failed' && download.code === 200) return nativeMethod.install(download.file);
  Toast.show('下载失败，请重试');
  if (download !== 'failed') await files.remove(download.file); // an error page
}

/** Offers a new version when the server has one. A forced update can't be closed. */
export function checkUpdate({ is_enable, is_force, version, update_content, update_url = '' }: Partial<UpdateAnswer> = {}) {
  // A code of "1" passes too. A missing one becomes NaN and opens nothing.
  if (Number(is_enable) !== 1) return undefined;
  return openDialog.open({
    title: '发现新版本',
    outlivesSession: true,
    contentComponent: (
      <ScrollView style={styles.scroll} alwaysBounceVertical={false}>
        <Text style={styles.version}>版本号: V {version}</Text>
        <Text style={styles.notes}>{update_content}</Text>
      </ScrollView>
    ),
    cancelText: '残忍拒绝',
    confirmText: '立即更新',
    isAlert: Number(is_force) === 1,
    confirmHide: false,
    // A failed download leaves the prompt open for another try.
    confirmPress: withAsyncLock(() => update(update_url)),
    cancelPress() {
      // Runs only on a refusal. A forced update has no cancel button, so it records no time.
      void Storage.set('update', Date.now());
      appStore.saveUpDateTime();
    },
  });
}

const styles = px2dp({
  scroll: { flexGrow: 0, flexShrink: 1, marginBottom: 40 },
  version: { marginVertical: 20, color: colors.font, fontSize: 14, textAlign: 'center' },
  notes: { color: colors.content, fontSize: 14, lineHeight: 20 },
});
