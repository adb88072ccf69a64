/*
 * Offers the host's sharing and event module with two methods renamed, passing each call straight
 * on. `Share` is derived from the host's own type, so a changed signature there shows up here when
 * types are checked. `isAppInstalled` builds on this object and turns its callback into a promise.
 */
import { toviShare } from '~/host/toviShare';
import type { ToviShare as HostShare } from '~/host/toviShare/types';

/**
 * Leaves out the two methods that `Share` offers under other names.
 */
type SameNames = Omit<HostShare, 'isInstall' | 'addCustomPlatformWithoutFilted'>;

/** What `isInstallPlatform` calls the platforms. */
const installCodes = { wechat: '1', qq: '2' };

interface Share extends SameNames {
  /** "1" WeChat, "2" QQ. */
  isInstallPlatform: HostShare['isInstall'];
  addCustomPlatformForIOS: HostShare['addCustomPlatformWithoutFilted'];
}

export const ToviShare: Share = {
  onPageStart: name => toviShare.onPageStart(name),
  onPageEnd: name => toviShare.onPageEnd(name),
  onEvent: id => toviShare.onEvent(id),
  onEventWithLable: (id, label) => toviShare.onEventWithLable(id, label),
  onEventWithMap: (id, map) => toviShare.onEventWithMap(id, map),
  onEventWithMapAndCount: (id, map, count) => toviShare.onEventWithMapAndCount(id, map, count),
  onEventObject: (id, record) => toviShare.onEventObject(id, record),
  share: (...content) => toviShare.share(...content),
  auth: (platform, done) => toviShare.auth(platform, done),
  shareboard: (...content) => toviShare.shareboard(...content),
  addCustomPlatformForIOS: (a, b, c) => toviShare.addCustomPlatformWithoutFilted(a, b, c),
  shareForIosSystemWithImageUrl: (images, done) => toviShare.shareForIosSystemWithImageUrl(images, done),
  isInstallPlatform: (platform, done) => toviShare.isInstall(platform, done),
  shareMiniProgramToPlatformType: (...card) => toviShare.shareMiniProgramToPlatformType(...card),
};

/**
 * "qq" is asked for as "2". Only the callback's second argument counts, and the promise stays
 * pending until the host calls back.
 */
export const isAppInstalled = (app: keyof typeof installCodes) =>
  new Promise<boolean>(resolve => ToviShare.isInstallPlatform(installCodes[app], (_, installed) => resolve(Boolean(installed))));
