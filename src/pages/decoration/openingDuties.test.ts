/*
 * Plays page openings against `runOpeningDuties` and checks which offers come out. The version
 * request and the three offers are spied on, while the store, clipboard and storage are changed
 * directly. `openPage` runs one opening and returns the names of the spies it called, so a test
 * reads as a sequence of openings. Their order matters, because an opening spends store flags and
 * may empty the clipboard for the next one.
 */
import { Dialog } from '~/component/dialog';
import { ConfirmDialog } from '~/component/modals/ConfirmDialog';
import { appStore } from '~/core/appStore';
import { hostApp } from '~/host/app';
import { clipboard } from '~/host/clipboard';
import { hostControl } from '~/host/control';
import { configApi, type UpdateAnswer } from '~/services/configApi';
import { Storage } from '~/utils/storage';
import { runOpeningDuties } from './openingDuties';

const day = 24 * 3600 * 1000;
const version = jest.spyOn(configApi, 'checkUpdate');
const offers = {
  update: jest.spyOn(Dialog, 'checkUpdate').mockReturnValue(undefined),
  notifications: jest.spyOn(ConfirmDialog, 'open').mockImplementation(),
  text: jest.spyOn(Dialog, 'CopyJump').mockImplementation(),
};
/** Which offers an opening makes. */
async function openPage() {
  // Clearing forgets earlier calls but keeps the implementations, so a `mockReturnValueOnce` or
  // `mockRejectedValueOnce` queued before this opening still takes effect.
  jest.clearAllMocks();
  await runOpeningDuties();
  return Object.keys(offers).filter(name => offers[name as keyof typeof offers].mock.calls.length > 0);
}
const answer = (is_enable: unknown) => version.mockResolvedValue({ is_enable } as UpdateAnswer);

beforeEach(async () => {
  // An opening turns these flags off as it makes its offers, so they are raised again for the next
  // test.
  Object.assign(appStore, { isUpdateLog: true, isAndroidNews: true, isAlertClip: true, token: 'token' });
  hostApp.os = 'android';
  hostControl.answer('nativeMethod.checkNotificationEnable', false);
  await clipboard.set('');
  await Storage.delete('update');
  answer(0);
});

test('offers the copied text once, and takes it from the clipboard', async () => {
  await clipboard.set('￥abc￥');
  expect(await openPage()).toEqual(['text']);
  expect(offers.text).toHaveBeenCalledWith(expect.objectContaining({ text: '￥abc￥' }));
  expect(await clipboard.get()).toBe('');
  await clipboard.set('more');
  expect(await openPage()).toEqual([]);
});

test('offers wait for their time: signed out, an update first, text on the clipboard', async () => {
  appStore.token = '';
  await clipboard.set('text');
  expect(await openPage()).toEqual([]);
  appStore.token = 'token';
  answer('1');
  expect(await openPage()).toEqual(['update']);
  // The server still answers '1', but the update flag is spent. The notification offer waits one
  // more opening because text was on the clipboard when this one began.
  expect(await openPage()).toEqual(['text']);
  expect(await openPage()).toEqual(['notifications']);
  expect(await openPage()).toEqual([]);
});

test('copied text waits until the offer of a new version is closed', async () => {
  answer(1);
  let isOpen = true;
  offers.update.mockReturnValueOnce({
    get isOpen() {
      return isOpen;
    },
  } as ReturnType<typeof Dialog.checkUpdate>);
  await clipboard.set('保温杯');
  expect(await openPage()).toEqual(['update']);
  expect(await openPage()).toEqual([]);
  isOpen = false;
  expect(await openPage()).toEqual(['text']);
});

test.each([
  [2, []],
  [4, ['update']],
])('an update refused %i days ago: %j', async (days, expected) => {
  // The pause is three days: a refusal 2 days old still holds the offer back, one 4 days old no
  // longer does.
  answer(1);
  await Storage.set('update', Date.now() - days * day);
  hostApp.os = 'ios';
  expect(await openPage()).toEqual(expected);
});

test('a failed version request leaves all offers for later', async () => {
  await clipboard.set('text');
  version.mockRejectedValueOnce(new Error('offline'));
  expect(await openPage()).toEqual([]);
  expect(await openPage()).toEqual(['text']);
});
