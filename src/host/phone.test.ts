// biome-ignore lint/correctness/useReactNativePlatformComponents: stands in for the phone
import { DeviceEventEmitter, NativeModules, PermissionsAndroid, PixelRatio, Platform } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { hostApp } from '~/host/app';
import { captureView } from './capture/index';
import { eventManager } from './eventManager/index';
import { isOwnFile } from './files/isOwnFile';
import { nativeMethod } from './nativeMethod/index';
import { permissions } from './permissions/index';
import { positioning } from './positioning/index';
import { toviShare } from './toviShare/index';
import { zarqPay } from './zarqPay/index';

// The versions for phones, over host modules that the tests put in place.

jest.mock('react-native-view-shot', () => ({ captureRef: jest.fn() }));

/**
 * Only fills the parameter; PermissionsAndroid.request is mocked where it is used.
 */
const rationale = { title: '', message: '', buttonPositive: '', buttonNegative: '' };

// Undoes the spies only. Values assigned to NativeModules or hostApp outlive a test unless it puts
// them back itself.
afterEach(() => jest.restoreAllMocks());

// The module is set after the imports have run, so this fails if toviShare looks its module up
// once while loading.
test('a host module is found also when it comes after the first import', () => {
  const share = jest.fn();
  NativeModules.ToviShare = { share };
  const done = () => {};
  toviShare.share('a', 'b', 'c', 'd', 2, done);
  expect(share).toHaveBeenCalledWith('a', 'b', 'c', 'd', 2, done);
  delete NativeModules.ToviShare;
});

test('a host without the module answers with a failure, never with silence or success', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const shared = jest.fn();
  toviShare.share('', '', '', '', 2, shared);
  expect(shared).toHaveBeenCalledWith(-1, expect.any(String));
  const paid = jest.fn();
  zarqPay.alipay('order', paid);
  // '9000' is the status that must not appear, since no payment took place.
  expect(paid).not.toHaveBeenCalledWith({ resultStatus: '9000' });
  await expect(positioning.init({ ios: '', android: '' })).rejects.toThrow();
  // The promise passes its resolve function as the first argument, which getAppChannel takes as
  // done.
  expect(await new Promise(nativeMethod.getAppChannel)).toBe('');
  // One warning for each of the four calls: share, alipay, init and getAppChannel.
  expect(warn).toHaveBeenCalledTimes(4);
});

test('events of a host module arrive until the subscription ends', () => {
  const listener = jest.fn();
  const stop = zarqPay.on('AliPayResult', listener);
  // NativeEventEmitter listens on the same emitter as DeviceEventEmitter, so emitting here acts as
  // the host's event. The second event comes after stop() and must not reach the listener.
  DeviceEventEmitter.emit('AliPayResult', { resultStatus: '9000' });
  stop();
  DeviceEventEmitter.emit('AliPayResult', { resultStatus: '6001' });
  expect(listener.mock.calls).toEqual([[{ resultStatus: '9000' }]]);
});

test('a map app gets the way in the form of its phone', () => {
  const openMapApp = jest.fn();
  Object.assign(NativeModules, { AmapMethod: { openMapApp }, MapDelegateIOS: { openMapApp } });
  const route = { start: { latitude: 30.27, longitude: 120.15 }, end: { latitude: 28, longitude: 112 }, endAddress: '文艺路 18 号' };
  eventManager.openRoute({ app: '百度地图', ...route });
  // An app name without a known counterpart is still sent, with an empty appName.
  eventManager.openRoute({ app: '别的地图', ...route });
  const { os } = hostApp;
  // hostApp is shared, so the system is put back before the expectations; a failing one then can't
  // leave later tests on iOS.
  Object.assign(hostApp, { os: 'ios' });
  eventManager.openRoute({ app: '苹果地图', ...route });
  Object.assign(hostApp, { os });
  const sent = { startLat: 30.27, startLon: 120.15, startAddress: '我的位置', endLat: 28, endLon: 112, endAddress: '文艺路 18 号' };
  // Android gets one object. The iPhone gets separate arguments in another order, with the start
  // as texts and the end as numbers.
  expect(openMapApp.mock.calls).toEqual([
    [{ appName: 'baidu', ...sent }],
    [{ appName: '', ...sent }],
    ['iPhone', '文艺路 18 号', '30.27', '120.15', 28, 112],
  ]);
});

test('the storage permission is asked only where the system still grants it', async () => {
  const request = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('denied');
  // 33 is the first version at which the storage permission is granted without asking, and 32 the
  // last at which the system is asked. The mocked system refuses everything, so 'granted' can only
  // come from the shortcut.
  const version = jest.spyOn(Platform, 'Version', 'get').mockReturnValue(33);
  expect(await permissions.request('WRITE_EXTERNAL_STORAGE', rationale)).toBe('granted');
  expect(await permissions.request('CAMERA', rationale)).toBe('denied');
  version.mockReturnValue(32);
  expect(await permissions.request('WRITE_EXTERNAL_STORAGE', rationale)).toBe('denied');
  // Two requests for three calls: the storage request under version 33 never reached the system.
  expect(request.mock.calls.map(([permission]) => permission)).toEqual([
    'android.permission.CAMERA',
    'android.permission.WRITE_EXTERNAL_STORAGE',
  ]);
});

// With a pixel ratio of 3, iOS is given 750 / 3 = 250 by 1350 / 3 = 450, while Android is given
// the asked pixels unchanged.
test.each([
  ['android', 750, 1350],
  ['ios', 250, 450],
] as const)('%s captures a view in the asked pixels', async (os, width, height) => {
  jest.spyOn(PixelRatio, 'get').mockReturnValue(3);
  const { os: before } = hostApp;
  Object.assign(hostApp, { os });
  await captureView({} as never, { width: 750, height: 1350, quality: 1 });
  Object.assign(hostApp, { os: before });
  expect(captureRef).toHaveBeenLastCalledWith({}, { width, height, quality: 1, format: 'jpg', result: 'tmpfile' });
});

const androidCache = '/data/user/0/com.example.tovi/cache/';
const iphoneCache = '/var/mobile/App/1/Library/Caches/';

// Own files lie in the given cache, in the same package's cache on shared storage, or in the tmp
// folder of the same iPhone container. Databases and documents are not among them, nor is another
// package's cache. A path that climbs out with .. is refused, also when the dots are written as
// %2e. On iPhones /private/var and /var are the same folder, so both spellings must pass.
test.each([
  [`${androidCache}poster.jpg`, androidCache, true],
  ['/storage/emulated/0/Android/data/com.example.tovi/cache/view.jpg', androidCache, true],
  ['/storage/emulated/0/Android/data/com.other/cache/view.jpg', androidCache, false],
  ['/data/user/0/com.example.tovi/databases/main', androidCache, false],
  [`${androidCache}../databases/main`, androidCache, false],
  [`${androidCache}%2e%2E/databases/main`, androidCache, false],
  ['/var/mobile/App/1/tmp/ReactNative/view.jpg', iphoneCache, true],
  ['/private/var/mobile/App/1/tmp/ReactNative/view.jpg', iphoneCache, true],
  ['/var/mobile/App/1/Documents/main.db', iphoneCache, false],
])('%s under %s: own file %s', (path, cache, own) => {
  expect(isOwnFile(path, cache)).toBe(own);
});
