import { noop } from '~/config/constants';
import { openDialog } from '~/feedback/openDialog';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { nativeMethod } from '~/host/nativeMethod';
import { permissions } from '~/host/permissions';
import type { Permission, Rationale } from '~/host/permissions/types';
import { privilegesCheck } from '~/host/privilegesCheck';
import type { PrivilegeKind } from '~/host/privilegesCheck/types';

interface AndroidRequest {
  permissionType: Permission;
  title: string;
  message?: string;
  buttonPositive?: string;
  buttonNegative?: string;
  callBack?: () => void;
  callBack2?: () => void;
  /** Offer the settings page when the user has refused for good. */
  needDialog?: boolean;
}

interface SettingsQuestion {
  title?: string;
  contentText: string;
  openSettings: () => void;
  refused: () => void;
}

const locationText = '请检查您是否授权定位信息，如未授权将会影响您正常使用';

let settingsAnswer = Promise.resolve();

/** Fulfils when the user has answered the latest offer of the settings page; at once when none is open. */
export const settingsDialogAnswered = () => settingsAnswer;

function offerSettings({ title = '', contentText, openSettings, refused }: SettingsQuestion) {
  hostApp.hideSplash(); // start-up asks too, and the question must not lie under the splash
  settingsAnswer = new Promise(answered => {
    openDialog.confirm({
      title,
      contentText,
      outlivesSession: true,
      confirmText: '去设置',
      isConfirmFull: true,
      confirmPress() {
        openSettings();
        answered();
      },
      cancelPress() {
        refused();
        answered();
      },
    });
  });
}

async function requestAndroid({
  permissionType,
  title,
  message = '没权限我不能工作，同意就好了',
  buttonPositive = '打开',
  buttonNegative = '取消',
  callBack = noop,
  callBack2 = noop,
  needDialog = true,
}: AndroidRequest) {
  if (hostApp.os === 'ios') return true;
  const result = await permissions.request(permissionType, { title, message, buttonPositive, buttonNegative }).catch(() => null);
  if (result === 'granted') {
    callBack();
    return true;
  }
  if (result === null) Toast.show('出错了请联系客服');
  else if (result === 'never_ask_again' && needDialog) {
    offerSettings({
      contentText: permissionType === 'ACCESS_COARSE_LOCATION' ? locationText : '关闭了权限，去设置中打开',
      openSettings: () => nativeMethod.openSettingPage(noop),
      refused: callBack2,
    });
  } else callBack2();
  return false;
}

// Some callers hand these functions on as handlers: what isn't a text must not reach the system's prompt.
const ask = (permissionType: Permission, standardTitle: string) => (title?: unknown) =>
  requestAndroid({ permissionType, title: typeof title === 'string' ? title : standardTitle });

/** These four tell whether the permission is granted. iPhones ask by themselves at the first use. */
export const requestReadPhone = ask('READ_PHONE_STATE', '我要读写权限');
export const requestLocation = ask('ACCESS_COARSE_LOCATION', '请打开手机定位权限，否则将影响功能使用');
export const requestWriteStorage = ask('WRITE_EXTERNAL_STORAGE', '我要读写权限');
export const requestCamera = ask('CAMERA', '我要获取相机权限');

/** Asks an iPhone for the state of one permission: true unless it is denied. */
function isAllowed(kind: PrivilegeKind, check: () => void) {
  return new Promise<boolean>(resolve => {
    const stopListening = privilegesCheck.on(kind, state => {
      stopListening();
      resolve(state !== 2);
    });
    check();
  });
}

/** For a screen that says itself what a refusal means. */
export async function mayUseCamera(rationale: Rationale) {
  if (hostApp.os === 'ios') return isAllowed('CAMERA', () => privilegesCheck.checkCamera());
  return (await permissions.request('CAMERA', rationale).catch(() => 'denied')) === 'granted';
}

interface Access {
  android: Pick<AndroidRequest, 'permissionType' | 'title'>;
  iphone: { kind: PrivilegeKind; check: () => void; title: string; contentText: string };
}

type Continuation = () => void;

async function reqAccess(
  { android, iphone }: Access,
  granted: Continuation,
  refused: Continuation,
  offer: { android?: boolean; iphone: boolean } = { iphone: true },
) {
  if (hostApp.os === 'android') {
    await requestAndroid({ ...android, callBack: granted, callBack2: refused, needDialog: offer.android });
  } else if (await isAllowed(iphone.kind, iphone.check)) granted();
  else if (offer.iphone) {
    const { title, contentText } = iphone;
    offerSettings({ title, contentText, openSettings: () => privilegesCheck.requestAuthorizationForiOS(), refused });
  } else refused();
}

const album: Access = {
  android: { permissionType: 'WRITE_EXTERNAL_STORAGE', title: '申请读写权限' },
  iphone: {
    kind: 'PHOTOS',
    check: () => privilegesCheck.checkPhotos(),
    title: '警告',
    contentText: '你没有对App开放访问相册权限，去设置中打开，就可以了哦！',
  },
};

const camera: Access = {
  android: { permissionType: 'CAMERA', title: '申请相机权限' },
  iphone: {
    kind: 'CAMERA',
    check: () => privilegesCheck.checkCamera(),
    title: '警告',
    contentText: '你没有对App开放相机权限，去设置中打开，就可以了哦！',
  },
};

const position: Access = {
  android: { permissionType: 'ACCESS_COARSE_LOCATION', title: '申请定位权限' },
  iphone: { kind: 'LOCATION', check: () => privilegesCheck.checkLocation(), title: '', contentText: locationText },
};

/** These run `granted` or `refused` by the user's answer. This one guards saving and sharing pictures and files. */
export function reqWrite(granted: Continuation = noop, refused: Continuation = noop) {
  void reqAccess(album, granted, refused);
}

/** Guards picking from the album. */
export const reqRead = reqWrite;

export function reqCamera(granted: Continuation = noop, refused: Continuation = noop) {
  void reqAccess(camera, granted, refused);
}

/** Without `needDialog` only Android offers the settings page. */
export function reqLocal(granted: Continuation = noop, refused: Continuation = noop, needDialog?: boolean) {
  void reqAccess(position, granted, refused, { android: needDialog, iphone: Boolean(needDialog) });
}

/** Asks for what the app can't run without. Fails with step code 0 when either is refused. */
export async function setupPermission() {
  if ((await requestReadPhone()) && (await requestLocation())) return;
  // Refused for good: the app's settings are offered, and leaving at once would take the offer away.
  await settingsDialogAnswered();
  throw { stepCode: 0 };
}
