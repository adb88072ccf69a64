/*
 * Sends each call to the host module that carries it out. Calls that exist on both systems pick
 * their module by hostApp.os at the moment of the call; the others go to the NativeMethod module
 * whatever the system. Where the host lacks a module or function, the fallbacks given to
 * nativeModule answer, so a caller waiting for a callback still gets one.
 */
import { hostApp } from '~/host/app';
import { nativeModule, notSupported } from '../nativeModule';
import type { NativeMethod } from './types';

/**
 * The Android function takes three texts where the app's interface has one, so its signature is
 * replaced here and the last two are filled in at the call.
 */
interface AndroidModule extends Omit<NativeMethod, 'errorUpload'> {
  errorUpload(json: string, second: string, third: string): void;
}

/**
 * A function without an entry here still ends its callback, but with no argument. The entries
 * matter where the caller needs a value: getRealPathForAndroid, for example, hands the address
 * back unchanged.
 */
const android = nativeModule<AndroidModule>('NativeMethod', {
  openSettingPage: done => done(notSupported),
  checkNotificationEnable: done => done(false),
  getH5Data: done => done(''),
  getFileOrFolder: (_path, done) => done(''),
  getVersionCode: done => done(''),
  getAppChannel: done => done(''),
  getUrlSchemes: done => done('alipays'),
  getRealPathForAndroid: (address, done) => done(address),
  // The callback is the eighth argument, hence card[7]; -1 with a message reports the failure.
  shareMiniProgramForAndroid: (...card) => card[7](-1, notSupported),
});
const fuelPage = nativeModule<{ pushTuanYouWithUrl(url: string): void }>('TuanYouObject');
const chargingPage = nativeModule<Pick<NativeMethod, 'fastChargeETC'>>('KuaiDIanObject');
const iphone = nativeModule<Pick<NativeMethod, 'getUrlSchemes' | 'clearH5Data'> & { errorUpload(json: string, more: object): void }>(
  'RodirariveRovi',
  {
    getUrlSchemes: done => done('alipays'),
  },
);

const isIphone = () => hostApp.os === 'ios';

export const nativeMethod: NativeMethod = {
  install: path => android.install(path),
  openSettingPage: done => android.openSettingPage(done),
  checkNotificationEnable: done => android.checkNotificationEnable(done),
  openNotifycationSettingPage: () => android.openNotifycationSettingPage(),
  getH5Data: done => android.getH5Data(done),
  getFileOrFolder: (path, done) => android.getFileOrFolder(path, done),
  clearH5Data: () => (isIphone() ? iphone : android).clearH5Data(),
  fastChargeETC: (...position) => (isIphone() ? chargingPage : android).fastChargeETC(...position),
  getVersionCode: done => android.getVersionCode(done),
  shareMutileImage: (platform, images, done) => android.shareMutileImage(platform, images, done),
  getRealPathForAndroid: (address, done) => android.getRealPathForAndroid(address, done),
  shareMiniProgramForAndroid: (...card) => android.shareMiniProgramForAndroid(...card),
  // The iPhone page takes only the address, so loadingAnimation is dropped there.
  startGroupBuyOilPage: (url, loadingAnimation) =>
    isIphone() ? fuelPage.pushTuanYouWithUrl(url) : android.startGroupBuyOilPage(url, loadingAnimation),
  webviewForAndroidWithFile: (...page) => android.webviewForAndroidWithFile(...page),
  webviewForAndroidWithFull: (...page) => android.webviewForAndroidWithFull(...page),
  getAppChannel: done => android.getAppChannel(done),
  getUrlSchemes: done => (isIphone() ? iphone : android).getUrlSchemes(done),
  errorUpload: json => (isIphone() ? iphone.errorUpload(json, {}) : android.errorUpload(json, '', '')),
};
