/*
 * Runs the app's dialogs through a real overlay host, from button taps and the back key to the
 * update prompt. Each test starts with a fresh host and ends by removing the overlays, since their
 * list is shared between tests. Downloads are mocked, and calls to the device are read back from
 * `hostControl`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { appStore } from '~/core/appStore';
import type { DialogOptions } from '~/feedback/createDialog';
import { OverlayHost } from '~/feedback/overlay/OverlayHost';
import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import { keyValue } from '~/host/keyValue';
import { downloadFile } from '~/native/media';
import { Dialog } from '.';

// The update prompt reaches this function through its own import, so the whole module is replaced.
jest.mock('~/native/media', () => ({ downloadFile: jest.fn() }));
const download = jest.mocked(downloadFile);

beforeEach(() => void render(<OverlayHost />));
afterEach(() =>
  act(() => {
    // Removes the entries outright, without waiting for them to close.
    for (const { id } of overlay.entries()) overlay.remove(id);
  }),
);

const press = (label: string) => fireEvent.press(screen.getByText(label));
/**
 * The tests give their dialogs this text as content, so its presence tells whether one is on
 * screen.
 */
const isOpen = () => screen.queryByText('正文') !== null;

// The columns are the title, the options, the text to tap, the callback with the dialog's state
// when it ran, and whether the dialog is still there afterwards.
test.each<[string, DialogOptions, string, string, boolean]>([
  ['cancel runs, then closes', {}, '取消', 'cancel while open', false],
  ['cancel may leave it open', { isCancelClose: true }, '取消', 'cancel while open', true],
  ['confirm closes, then runs', {}, '确定', 'confirm after closing', false],
  ['confirm may leave it open', { confirmHide: false }, '确定', 'confirm while open', true],
  ['a tap on the text is an outside tap', {}, '正文', 'outside while open', true],
  ['an outside tap may close first', { overflowHide: true }, '正文', 'outside after closing', false],
  ['a needed answer ignores outside taps', { isNeed: true, overflowHide: true }, '正文', '', true],
])('%s', (_, options, button, action, staysOpen) => {
  // Stays empty when no callback runs, as the needed answer expects for an outside tap.
  let ran = '';
  let handle: OverlayHandle | undefined;
  const note = (name: string) => () => {
    // Reads the handle at the moment of the call, which shows whether the dialog closed before or
    // after its callback.
    ran = `${name} ${handle?.isOpen ? 'while open' : 'after closing'}`;
  };
  act(() => {
    handle = Dialog.open({
      contentText: '正文',
      ...options,
      cancelPress: note('cancel'),
      confirmPress: note('confirm'),
      overflowPress: note('outside'),
    });
  });
  press(button);
  expect([ran, isOpen()]).toEqual([action, staysOpen]);
});

test('the owner closes a dialog through the function that confirm hands over', () => {
  // With `confirmHide: false` the tap alone leaves the dialog open, so only the handed-over
  // `close` can end it.
  act(() => Dialog.confirm({ isAlert: true, contentText: '正文', confirmHide: false, confirmPress: close => close() }));
  screen.getByText('取消'); // `confirm` has two buttons whatever the options say
  press('确定');
  expect(isOpen()).toBe(false);
});

describe('update prompt', () => {
  // An optional update; the tests override single fields.
  const answer = { is_enable: 1, is_force: 0, version: '5.0.0', update_content: '正文', update_url: 'https://example.com/app.apk' };

  test('opens only for an enabled update', () => {
    expect(Dialog.checkUpdate({ ...answer, is_enable: 0 })).toBeUndefined();
    expect(Dialog.checkUpdate()).toBeUndefined();
  });

  test('a refusal is remembered with its time', async () => {
    act(() => void Dialog.checkUpdate(answer));
    await act(async () => press('残忍拒绝'));
    expect(isOpen()).toBe(false);
    // The time is taken during the tap, so the check allows a second instead of an exact match.
    expect(Date.now() - Number(await keyValue.get('update'))).toBeLessThan(1000);
    expect(Date.now() - Number(appStore.updateTime)).toBeLessThan(1000);
  });

  test('a forced update stays whatever the user tries, and installs only a complete download', async () => {
    // Lets the test skip the waiting between the attempts and the life of a toast.
    jest.useFakeTimers();
    act(() => void Dialog.checkUpdate({ ...answer, is_force: 1 }));
    expect(screen.queryByText('残忍拒绝')).toBeNull();
    // The back key and a tap on the backdrop come first; the attempts below need the prompt to
    // have survived both.
    act(() => hostControl.emit('app.back'));
    // The backdrop is hidden from accessibility, so the query must include hidden elements.
    fireEvent.press(screen.getByTestId('overlay-backdrop', { includeHiddenElements: true }));

    const tryUpdate = async () => {
      await act(async () => press('立即更新'));
      // Moves the clock on after each tap, before the next attempt.
      await act(async () => jest.advanceTimersByTime(300));
    };
    const installed = () => hostControl.callsTo('nativeMethod.install');
    download.mockRejectedValueOnce(new Error('no network'));
    await tryUpdate();
    expect(screen.getAllByText('下载失败，请重试')).toHaveLength(1);
    // The first toast must be gone by now, otherwise the count of one below couldn't prove a
    // second message.
    await act(async () => jest.advanceTimersByTime(5000));
    // The download resolves here, but with an error page: it must be deleted and not installed.
    download.mockResolvedValueOnce({ code: 404, file: '/cache/error.html' });
    await tryUpdate();
    expect(screen.getAllByText('下载失败，请重试')).toHaveLength(1);
    expect(installed()).toEqual([]);
    expect(hostControl.callsTo('files.remove')).toEqual([['/cache/error.html']]);
    download.mockResolvedValueOnce({ code: 200, file: '/cache/app.apk' });
    await tryUpdate();
    expect(installed()).toEqual([['/cache/app.apk']]);
    // Even a started installation leaves the forced prompt on screen.
    expect(isOpen()).toBe(true);
    jest.useRealTimers();
  });

  test.each([
    ['https://apps.apple.example/app', true],
    ['itms-apps://apps.apple.example/app', true],
    ['http://apps.apple.example/app', true],
    ['tel:10086', false],
  ])('an iPhone opens %s: %s', async (update_url, opens) => {
    hostControl.reset();
    hostControl.answer('app.openURL', true);
    // `update` looks at the system when it runs, so the switch has to surround the tap. It is set
    // back before the checks, so that a failing one doesn't leave later tests on iOS.
    hostApp.os = 'ios';
    act(() => void Dialog.checkUpdate({ ...answer, update_url }));
    await act(async () => press('立即更新'));
    hostApp.os = 'android';
    // The `tel:` address fails the scheme test, so the host is never asked and the toast appears
    // instead.
    expect(hostControl.callsTo('app.openURL')).toEqual(opens ? [[update_url]] : []);
    expect(screen.queryAllByText('无法打开更新页面')).toHaveLength(opens ? 0 : 1);
  });
});

test.each([
  ['closes a tip', { isTip: true }, false],
  ['leaves a question open', {}, true],
])('the back key %s', (_, options, staysOpen) => {
  let handle: OverlayHandle | undefined;
  act(() => {
    handle = Dialog.open({ contentText: '正文', ...options });
  });
  // Sent as the host's event, so the path from the device key to the overlay is tested too.
  act(() => hostControl.emit('app.back'));
  expect(handle?.isOpen).toBe(staysOpen);
});
