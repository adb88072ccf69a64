/*
 * Stands in for the phone's native pages and services in a browser. Each call goes to hostControl
 * under the name nativeMethod.<method>, together with its arguments but without its callback.
 * Calls with a callback pass through reply, which supplies a standard answer; calls that open a
 * web page pass through openPage. Where a phone would show something of its own, notice tells the
 * user instead.
 */
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import { notice } from '../notice';
import type { NativeMethod } from './types';

const record = (method: keyof NativeMethod, ...args: unknown[]) => hostControl.call(`nativeMethod.${method}`, args, undefined);

/** Asks for a settable answer, which comes a moment later, as from a phone. */
function reply<T>(method: keyof NativeMethod, args: unknown[], standard: T, done: (answer: T) => void) {
  // The answer is fetched at once and only its delivery waits for a microtask, so done never runs
  // before the calling method has returned. Callers can't come to rely on a synchronous callback.
  const answer = hostControl.call(`nativeMethod.${method}`, args, standard);
  Promise.resolve().then(() => done(answer));
}

/**
 * The address comes separately because its place among the arguments differs: startGroupBuyOilPage
 * has it first, the web-view pages after the title. args holds the full list for the record, the
 * address included.
 */
function openPage(method: keyof NativeMethod, url: string, ...args: unknown[]) {
  record(method, ...args);
  hostApp.openURL(url).catch((error: Error) => notice(error.message));
}

export const nativeMethod: NativeMethod = {
  install(path) {
    record('install', path);
    notice('安装新版本');
  },
  // The standard answer is undefined, so done has no text to show.
  openSettingPage(done) {
    notice('打开系统设置');
    reply('openSettingPage', [], undefined, done);
  },
  checkNotificationEnable: done => reply('checkNotificationEnable', [], true, done),
  openNotifycationSettingPage() {
    record('openNotifycationSettingPage');
    notice('打开通知设置');
  },
  getH5Data: done => reply('getH5Data', [], '0 KB', done),
  getFileOrFolder: (path, done) => reply('getFileOrFolder', [path], '0 KB', done),
  clearH5Data: () => record('clearH5Data'),
  fastChargeETC(...position) {
    record('fastChargeETC', ...position);
    notice('打开充电页面');
  },
  getVersionCode: done => reply('getVersionCode', [], '1', done),
  shareMutileImage(platform, images, done) {
    notice(`分享 ${images.length} 张图片`);
    reply('shareMutileImage', [platform, images], undefined, done);
  },
  getRealPathForAndroid: (address, done) => reply('getRealPathForAndroid', [address], address, done),
  // The seven values are gathered without done, which keeps the callback out of the recorded
  // arguments. The standard answer is 200, against -1 from a phone without the module.
  shareMiniProgramForAndroid(title, description, thumbnail, pageUrl, userName, path, miniType, done) {
    notice(`分享小程序：${title}`);
    const card = [title, description, thumbnail, pageUrl, userName, path, miniType];
    reply('shareMiniProgramForAndroid', card, 200, done);
  },
  startGroupBuyOilPage: (url, loadingAnimation) => openPage('startGroupBuyOilPage', url, url, loadingAnimation),
  webviewForAndroidWithFile: (title, url, loadingAnimation) => openPage('webviewForAndroidWithFile', url, title, url, loadingAnimation),
  webviewForAndroidWithFull: (title, url, loadingAnimation) => openPage('webviewForAndroidWithFull', url, title, url, loadingAnimation),
  // The server knows no tabs for an empty channel.
  getAppChannel: done => reply('getAppChannel', [], 'web', done),
  getUrlSchemes: done => reply('getUrlSchemes', [], 'alipays', done),
  errorUpload(json) {
    record('errorUpload', json);
    console.error(json);
  },
};
