/*
 * Plays sharing, WeChat sign-in and analytics in a browser. Calls go to hostControl under
 * "toviShare." and the method's name, together with a default answer, which is success where one
 * is needed. Methods with a callback answer it in a microtask, after the caller's own code has run
 * on; the analytics calls are only recorded.
 */
import { hostControl } from '~/host/control';
import { notice } from '../notice';
import type { AuthResult, ShareDone, ToviShare } from './types';

/**
 * The user that `auth` grants by default.
 */
const sampleUser: AuthResult = {
  openid: 'sandbox-openid',
  unionid: 'sandbox-unionid',
  name: '微信用户',
  gender: '1',
  profile_image_url: '',
  province: '湖南',
  city: '长沙',
  country: '中国',
};

const record = (method: keyof ToviShare, ...args: unknown[]) => hostControl.call(`toviShare.${method}`, args, undefined);

/** Answers code and message a moment later; [200] unless told otherwise. */
function share(method: keyof ToviShare, args: unknown[], done: ShareDone) {
  // An answer of [2008], for example, shows no notice and leads to done(2008, undefined).
  const [code, message] = hostControl.call<[number, string?]>(`toviShare.${method}`, args, [200, 'success']);
  if (code === 200) notice('分享成功');
  Promise.resolve().then(() => done(code, message));
}

export const toviShare: ToviShare = {
  // `done` travels apart from the list, so the recorded arguments hold only data.
  share: (text, image, link, title, platform, done) => share('share', [text, image, link, title, platform], done),
  shareboard: (text, image, link, title, platforms, done) => share('shareboard', [text, image, link, title, platforms], done),
  shareForIosSystemWithImageUrl: (images, done) => share('shareForIosSystemWithImageUrl', [images], done),
  shareMiniProgramToPlatformType: (platformType, title, description, thumbnail, pageUrl, userName, path, miniType, done) =>
    share('shareMiniProgramToPlatformType', [platformType, title, description, thumbnail, pageUrl, userName, path, miniType], done),
  auth(platform, done) {
    // Success is 0 here, unlike the 200 of a share.
    const [code, result] = hostControl.call<[number, AuthResult]>('toviShare.auth', [platform], [0, sampleUser]);
    Promise.resolve().then(() => done(code, result));
  },
  isInstall(platform, done) {
    // The control decides only whether the app is installed; the code stays 0.
    const installed = hostControl.call('toviShare.isInstall', [platform], true);
    Promise.resolve().then(() => done(0, installed));
  },
  addCustomPlatformWithoutFilted: (a, b, c) => record('addCustomPlatformWithoutFilted', a, b, c),

  onPageStart: name => record('onPageStart', name),
  onPageEnd: name => record('onPageEnd', name),
  onEvent: id => record('onEvent', id),
  onEventWithLable: (id, label) => record('onEventWithLable', id, label),
  onEventWithMap: (id, map) => record('onEventWithMap', id, map),
  onEventWithMapAndCount: (id, map, count) => record('onEventWithMapAndCount', id, map, count),
  onEventObject: (id, values) => record('onEventObject', id, values),
};
