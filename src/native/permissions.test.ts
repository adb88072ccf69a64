/*
 * Runs the permission functions against scripted native answers, first as Android and then as an
 * iPhone. Android answers are set under the permission's name, iPhone states under the name of the
 * check. The dialog is a mock, so nothing is ever shown: a test takes the options handed to
 * `confirm` and presses the buttons itself. `granted` and `refused` are shared by the tests and
 * cleared before each.
 */
import { openDialog } from '~/feedback/openDialog';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import * as native from './permissions';

jest.mock('~/feedback/openDialog', () => ({ openDialog: { confirm: jest.fn() } }));
jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn() } }));

const confirm = jest.mocked(openDialog.confirm);
/**
 * The options of the latest offer, or undefined when there was none.
 */
const offer = () => confirm.mock.calls.at(-1)?.[0];
/**
 * A timer fires after the queued promise callbacks, which lets the `req…` functions finish
 * although they return nothing to await.
 */
const settle = () => new Promise(resolve => setTimeout(resolve));

const granted = jest.fn();
const refused = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  hostControl.reset();
  hostApp.os = 'android';
});

describe('on Android', () => {
  // The columns are the answer, the promise's result, whether the settings are offered, and the
  // calls of `granted` and `refused`. 'never_ask_again' has 0 and 0 because the refusal waits for
  // the dialog's cancel button.
  test.each([
    ['granted', true, false, 1, 0],
    ['denied', false, false, 0, 1],
    ['never_ask_again', false, true, 0, 0],
  ])('%s', async (answer, result, dialog, grantedCalls, refusedCalls) => {
    hostControl.answer('permissions.CAMERA', answer);
    expect(await native.requestCamera()).toBe(result);
    // Has to stand before `reqCamera`, which makes an offer of its own and would raise the count
    // to 2.
    expect(confirm).toHaveBeenCalledTimes(dialog ? 1 : 0);
    native.reqCamera(granted, refused);
    await settle();
    expect([granted.mock.calls.length, refused.mock.calls.length]).toEqual([grantedCalls, refusedCalls]);
  });

  test('the offer of the settings page names the location, and its "cancel" is the refusal', async () => {
    hostControl.answer('permissions.ACCESS_COARSE_LOCATION', 'never_ask_again');
    native.reqLocal(granted, refused);
    await settle();
    expect(offer()?.contentText).toContain('授权定位信息');
    offer()?.cancelPress?.();
    expect(refused).toHaveBeenCalledTimes(1);

    // With `false` the offer is skipped and the refusal comes straight away: `confirm` stays at 1
    // call, `refused` goes from 1 to 2.
    native.reqLocal(granted, refused, false);
    await settle();
    expect(confirm).toHaveBeenCalledTimes(1);
    expect(refused).toHaveBeenCalledTimes(2);
  });

  test('a caller can wait for the answer to the offer', async () => {
    // The awaited promise is module state that outlives a test. It is settled here because the
    // latest offer, in the test above, was cancelled; one left open would make this line hang.
    await native.settingsDialogAnswered();
    hostControl.answer('permissions.READ_PHONE_STATE', 'never_ask_again');
    await native.requestReadPhone();
    const answered = jest.fn();
    void native.settingsDialogAnswered().then(answered);
    await settle();
    expect(answered).not.toHaveBeenCalled();
    offer()?.confirmPress?.(() => {});
    await settle();
    expect(answered).toHaveBeenCalled();
    expect(hostControl.callsTo('nativeMethod.openSettingPage')).toHaveLength(1);
  });

  test('a failure of the request itself is told, and refuses without the refusal', async () => {
    // A function as the answer can throw, which stands for a request that fails instead of being
    // refused.
    hostControl.answer('permissions.WRITE_EXTERNAL_STORAGE', () => {
      throw new Error('no activity');
    });
    native.reqWrite(granted, refused);
    await settle();
    expect(Toast.show).toHaveBeenCalledWith('出错了请联系客服');
    expect(granted).not.toHaveBeenCalled();
    expect(refused).not.toHaveBeenCalled();
  });

  test('a function given as the title never reaches the system', async () => {
    await native.requestReadPhone(() => {});
    expect(hostControl.callsTo('permissions.READ_PHONE_STATE')[0]?.[0]).toMatchObject({ title: '我要读写权限' });
  });
});

describe('on iPhones', () => {
  beforeEach(() => {
    hostApp.os = 'ios';
  });

  test('the promise forms are granted unasked', async () => {
    expect(await native.requestLocation()).toBe(true);
    // No native call at all: the platform is checked before anything is asked.
    expect(hostControl.calls).toEqual([]);
  });

  test.each([
    ['album', native.reqRead, 'checkPhotos', true],
    ['camera', native.reqCamera, 'checkCamera', true],
    ['location', native.reqLocal, 'checkLocation', false],
  ])('%s: a denied access leads to the settings, except for the location', async (_name, ask, check, offers) => {
    ask(granted, refused);
    await settle();
    expect(granted).toHaveBeenCalledTimes(1);

    // State 2 is the one that counts as denied. The first round above passes without a scripted
    // state.
    hostControl.answer(`privilegesCheck.${check}`, 2);
    ask(granted, refused);
    await settle();
    expect(granted).toHaveBeenCalledTimes(1);
    expect(confirm).toHaveBeenCalledTimes(offers ? 1 : 0);
    expect(refused).toHaveBeenCalledTimes(offers ? 0 : 1);
  });
});
