import { Dialog } from '~/component/dialog';
import { ConfirmDialog } from '~/component/modals/ConfirmDialog';
import { appStore } from '~/core/appStore';
import { hostApp } from '~/host/app';
import { clipboard } from '~/host/clipboard';
import { checkNotificationEnable, openNotifycationSettingPage } from '~/native/nativeBridge';
import { configApi, type UpdateAnswer } from '~/services/configApi';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { Storage } from '~/utils/storage';
import { isUpdateOffered, offerUpdate, updatePause } from './updateOffer';

function suggestNotifications() {
  checkNotificationEnable(enabled => {
    if (enabled) return;
    ConfirmDialog.open({ title: '检测到您当前未打开系统消息', confirmtext: '去设置', confirmfn: openNotifycationSettingPage });
  });
}

function offerCopiedText(text: string) {
  const { latitude, longitude } = appStore.userLocalInfo;
  Dialog.CopyJump({ text, id: otoLocationStore.localData.id ?? undefined, lat: latitude ?? 0, lon: longitude ?? 0 });
  void clipboard.set('');
}

/**
 * What every opening of a decorated page may offer: a new version, the switch for notifications, the copied text. Each
 * is offered once in a run of the app; one whose time has not come waits for a later page. `beforeCopiedText` runs
 * between the last two.
 */
export async function runOpeningDuties(beforeCopiedText = () => {}) {
  const text = await clipboard.get().catch(() => '');
  let version: Partial<UpdateAnswer>;
  try {
    version = (await configApi.checkUpdate()) ?? {};
  } catch {
    return;
  }
  const refusedAt = Number(await Storage.get('update')) || 0;

  const offersUpdate = appStore.isUpdateLog && Number(version.is_enable) === 1 && Date.now() - refusedAt > updatePause;
  if (offersUpdate) {
    appStore.isUpdateLog = false;
    offerUpdate(version);
  }
  if (appStore.isAndroidNews && hostApp.os !== 'ios' && !text) {
    appStore.isAndroidNews = false;
    suggestNotifications();
  }
  beforeCopiedText();
  // The offer of a new version may also come from a refresh of the page.
  if (appStore.isAlertClip && appStore.isLogin && !offersUpdate && !isUpdateOffered()) {
    appStore.isAlertClip = false;
    if (text) offerCopiedText(text);
  }
}
