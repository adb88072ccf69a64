/*
 * Checks the share, WeChat login, push id, JD and position wrappers against a scripted host.
 * `hostControl.answer` sets what a native call gives back, `callsTo` reads the arguments it was
 * called with, and `emit` plays a native event. Each test starts as Android, and a test that needs
 * an iPhone switches `hostApp.os` itself before calling.
 */
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import { GetLocalInformation, getPushId, jdOpenAppByUrl, shareWx, wxGrant } from './nativeBridge';

jest.mock('~/stores/position', () => ({}));
jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn(), errorHandle: jest.fn() } }));

beforeEach(() => {
  jest.clearAllMocks();
  hostControl.reset();
  hostApp.os = 'android';
});

test('a share without content goes to the chosen platform with empty texts', async () => {
  await expect(shareWx()).resolves.toBe(1);
  // The recorded order is description, picture, link, title, platform, with 2 coming from
  // `shareWx`.
  expect(hostControl.callsTo('toviShare.share')).toEqual([['', '', '', '', 2]]);
});

// The pair is the code and message handed to the share callback. Code 0 means a missing app on
// Android and 2008 does on iPhones, but 'cancel' wins over the code, as the second and fourth rows
// show.
test.each([
  ['android', [0, ''], ' 没有安装应用'],
  ['android', [-1, 'cancel'], ' 取消分享'],
  ['ios', [2008, ''], '没有安装应用'],
  ['ios', [0, 'cancel'], ' 取消分享'],
] as const)('a share that fails on %s with %j tells why and rejects with 0', async (os, answer, text) => {
  hostApp.os = os;
  hostControl.answer('toviShare.share', answer);
  await expect(shareWx()).rejects.toBe(0);
  expect(Toast.show).toHaveBeenCalledWith(text);
});

test('the WeChat user comes under the names that the server knows', async () => {
  hostControl.answer('toviShare.auth', [0, { openid: 'o', unionid: 'u', name: '小明', gender: '1', profile_image_url: 'p' }]);
  await expect(wxGrant()).resolves.toMatchObject({ open_id: 'o', unionid: 'u', nickname: '小明', sex: '1', headimgurl: 'p' });
});

test.each([
  [2008, '没有安装微信，请先下载微信或通过其他方式登录'],
  [77, '授权失败！'],
])('WeChat refuses with code %d', async (code, message) => {
  hostControl.answer('toviShare.auth', [code, {}]);
  await expect(wxGrant()).rejects.toEqual({ code, message, result: {} });
});

test.each([
  ['android', 'abc'],
  ['ios', { registerID: 'abc' }],
] as const)('the push id on %s', async (os, answer) => {
  hostApp.os = os;
  hostControl.answer('push.registrationId', answer);
  await expect(getPushId()).resolves.toBe('abc');
  // The iPhone's empty object and Android's empty string both leave no id, so both must reject.
  hostControl.answer('push.registrationId', os === 'ios' ? {} : '');
  await expect(getPushId()).rejects.toEqual({ message: 'registionId 不存在' });
});

test('only a failed start of the JD app shows something', async () => {
  jdOpenAppByUrl('u');
  // The wrapper's result isn't awaited, so pending callbacks get a turn before the check.
  await Promise.resolve();
  expect(Toast.errorHandle).not.toHaveBeenCalled();
  hostControl.answer('toviJdlm.openJdAppByUrl', [404, '未安装京东']);
  jdOpenAppByUrl('u');
  await Promise.resolve();
  expect(Toast.errorHandle).toHaveBeenCalledWith('未安装京东');
});

test('one request for the position gets one fix', async () => {
  const done = jest.fn();
  GetLocalInformation(done);
  await Promise.resolve();
  hostControl.emit('eventManager.amap.location.onLocationResult', { code: 1000 });
  expect(done).toHaveBeenCalledTimes(1);
});
