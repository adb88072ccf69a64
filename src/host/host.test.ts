/*
 * Checks the host modules through their test doubles: `hostControl` sets answers, sends events and
 * lists the calls made. Its state is shared by the tests, so it is reset after each one.
 */
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import { keyValue } from '~/host/keyValue';
import { nativeMethod } from '~/host/nativeMethod';
import { permissions } from '~/host/permissions';
import { push } from '~/host/push';
import { secureStore } from '~/host/secureStore';

const rationale = { title: '', message: '', buttonPositive: '', buttonNegative: '' };

afterEach(() => hostControl.reset());

test('records calls and gives the answers that were set', async () => {
  hostControl.answer('permissions.CAMERA', 'never_ask_again');
  expect(await permissions.request('CAMERA', rationale)).toBe('never_ask_again');
  // No answer was set for this permission, so the standard one comes back.
  expect(await permissions.request('READ_PHONE_STATE', rationale)).toBe('granted');
  // One entry for each call, each a list of arguments; the other permission is recorded under its
  // own name.
  expect(hostControl.callsTo('permissions.CAMERA')).toEqual([[rationale]]);

  // An answer may be a function, and what it throws reaches the caller as a rejection.
  hostControl.answer('push.registrationId', () => {
    throw new Error('no network');
  });
  await expect(push.registrationId()).rejects.toThrow('no network');
});

test('the newest back handler is asked first, and an unclaimed press leaves the app', () => {
  const asked: string[] = [];
  const removeOld = hostApp.onBackKey(() => {
    asked.push('old');
    return false;
  });
  const removeNew = hostApp.onBackKey(() => {
    asked.push('new');
    // True at the first press, with one entry, which claims it. At the second there are two
    // entries, so the press goes on to the older handler, which declines as well, and the app
    // exits once.
    return asked.length < 2;
  });
  hostControl.emit('app.back');
  expect(asked).toEqual(['new']);
  hostControl.emit('app.back');
  expect(asked).toEqual(['new', 'new', 'old']);
  expect(hostControl.callsTo('app.exitApp')).toHaveLength(1);
  removeNew();
  removeOld();
});

test('stores keep their texts apart', async () => {
  await keyValue.set('token', 'a');
  await secureStore.set('token', 'b');
  await keyValue.remove('token');
  // Both stores use the same key, so removing it from one must not touch the other.
  expect([await keyValue.get('token'), await secureStore.get('token')]).toEqual([null, 'b']);
});

test('only web addresses open in a browser', async () => {
  await expect(hostApp.openURL('tel:10086')).rejects.toThrow('tel');
  await expect(hostApp.openURL('https://example.com')).resolves.toBeUndefined();
});

test('the channel is never empty, since the server knows no tabs for an empty one', async () => {
  // The method takes a callback, so it can serve directly as the promise's executor: the channel
  // goes to `resolve`.
  expect(await new Promise(nativeMethod.getAppChannel)).toBeTruthy();
});
