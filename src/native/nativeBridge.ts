/*
 * Gathers calls into the native modules behind plain functions for the rest of the app. Many
 * simply forward their arguments, with `noop` standing in for a callback the caller leaves out.
 * Sharing, the push id and the position do more: they turn a callback into a promise, level out a
 * platform difference, or cut a stream of events down to one. No state is kept here between calls.
 */
import { noop } from '~/config/constants';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { eventManager } from '~/host/eventManager';
import type { MapEvents } from '~/host/eventManager/types';
import { nativeMethod } from '~/host/nativeMethod';
import type { MultiShareTarget } from '~/host/nativeMethod/types';
import { push } from '~/host/push';
import { rongCloud } from '~/host/rongCloud';
import type { SharePlatform } from '~/host/toviShare/types';
import { ToviAlbc } from './ToviAlbc';
import { ToviShanyan } from './ToviShanyan';
import { ToviShare } from './ToviShare';

export { clearBadge } from './clearBadge';
export { jdOpenAppByUrl } from './jdOpenAppByUrl';
export { type WxUser, wxGrant } from './wxGrant';

export interface ShareContent {
  title?: string;
  description?: string;
  /** The picture's address. */
  img?: string;
  shareLink?: string;
}

/** Fulfils with 1 when shared; else the user has seen why not, and it rejects with 0. */
export function androidShare({
  description = '',
  img = '',
  shareLink = '',
  title = '',
  platform,
}: ShareContent & { platform: SharePlatform }) {
  // Settles only through the host's callback: while that doesn't come, the promise stays pending.
  return new Promise<1>((resolve, reject) => {
    // Description comes first and title fourth. The first four are strings, so the compiler
    // wouldn't notice a swap.
    ToviShare.share(description, img, shareLink, title, platform, (code, message) => {
      // Both parts count: code 200 together with 'cancel' is still a failure.
      if (code === 200 && message !== 'cancel') return resolve(1);
      // The same code reads differently per platform: 0 without a message is "not installed" on
      // Android, but on an iPhone it falls through to '分享失败'.
      const notInstalled = hostApp.os === 'ios' ? 2008 : 0;
      // Must be tested before the code, or an Android cancel that arrives with code 0 would be
      // told as a missing app.
      if (message === 'cancel') Toast.show(' 取消分享');
      else if (code === notInstalled) Toast.show(hostApp.os === 'ios' ? '没有安装应用' : ' 没有安装应用');
      else Toast.show(message || '分享失败');
      // Reached after every failure text, so callers need a catch but no message of their own.
      reject(0);
    });
  });
}

/**
 * Binds a platform to a share function. `platform` stands after the spread, so a stray field of
 * that name in the content can't replace it. Called without content, the spread of undefined adds
 * nothing and the empty defaults apply.
 */
const shareTo = (platform: SharePlatform) => (content?: ShareContent) => androidShare({ ...content, platform });

export const shareQq = shareTo(0);
export const shareWx = shareTo(2);
export const shareWxq = shareTo(3);
export const shareQqZone = shareTo(4);

export const albcOpenByUrl = (url: string) => ToviAlbc.authByUrl(url);
export const albcGrant = albcOpenByUrl;
export const albcShopCar = () => ToviAlbc.openShopCar();

export const connectRongCloud = (token: string, done: () => void = noop) => rongCloud.connectRongCloud(token, done);
/** Who chats with whom. */
export const setUserInfo = (...users: Parameters<typeof rongCloud.rongCloudCurrentUserId>) => rongCloud.rongCloudCurrentUserId(...users);
/**
 * The arguments are typed unknown, so the compiler checks their number but not their order.
 */
export const rongCloudRefreshUserInfoCache = (a: unknown, b: unknown, c: unknown) => rongCloud.rongCloudRefreshUserInfoCache(a, b, c);
export const openPrivateChatPage = (targetId: string, title: string) => rongCloud.openPrivateChatPage(targetId, title);
export const rongCloudDisconnect = () => rongCloud.rongCloudDisconnect();

export const install = (path: string) => nativeMethod.install(path);
/** `done` can receive a text to show. */
export const openSetting = (done: (text?: string) => void = noop) => nativeMethod.openSettingPage(done);
export const checkNotificationEnable = (done: (enabled: boolean) => void) => nativeMethod.checkNotificationEnable(done);
export const openNotifycationSettingPage = () => nativeMethod.openNotifycationSettingPage();
export const getH5Data = (done: (size: string) => void) => nativeMethod.getH5Data(done);
export const getFileOrFolderSize = (path: string, done: (size: string) => void) => nativeMethod.getFileOrFolder(path, done);
export const clearH5Data = () => nativeMethod.clearH5Data();
/**
 * The code may be a string or a number, so convert it before comparing.
 */
export const getVersionCode = (done: (code: string | number) => void) => nativeMethod.getVersionCode(done);
export const getAndroidAppChannel = (done: (channel: string) => void) => nativeMethod.getAppChannel(done);
export const shareMutileImage = (platform: MultiShareTarget, images: string[], done: () => void = noop) =>
  nativeMethod.shareMutileImage(platform, images, done);

export const fastChargeETC = (mobile: string, latitude: string, longitude: string) =>
  nativeMethod.fastChargeETC(mobile, latitude, longitude);
export const pushTuanYouH5 = (url: string, loadingAnimation: number) => nativeMethod.startGroupBuyOilPage(url, loadingAnimation);
export const toH5ForAndroidWithFile = (title: string, url: string, loadingAnimation: number) =>
  nativeMethod.webviewForAndroidWithFile(title, url, loadingAnimation);
export const toH5ForAndroidWithFullPlay = (title: string, url: string, loadingAnimation: number) =>
  nativeMethod.webviewForAndroidWithFull(title, url, loadingAnimation);

/** The device's id at the push service. Rejects when it has none. */
export async function getPushId() {
  const answer = await push.registrationId();
  // The answer is either the id itself or an object that holds it. With null or undefined, the
  // optional chaining yields undefined, which ends in the rejection below instead of a TypeError.
  const id = typeof answer === 'string' ? answer : answer?.registerID;
  if (!id) throw { message: 'registionId 不存在' };
  return id;
}

/** Fetches the phone number for the one-tap login ahead. */
export const SyGetPhone = () => ToviShanyan.getPhoneInfo(noop);

/** One position fix. */
export function GetLocalInformation(done: (fix: MapEvents['amap.location.onLocationResult']) => void) {
  // The listener removes itself before it calls `done`, so a `done` that throws or asks again
  // leaves no old listener behind. The result is handed on unchecked, whatever its code.
  const stopListening = eventManager.on('amap.location.onLocationResult', fix => {
    stopListening();
    done(fix);
  });
  // Started only after the listener is in place, so that a quick fix isn't missed.
  eventManager.startLocation();
}
