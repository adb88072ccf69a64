/*
 * Drives `ShareSheetStore` without rendering: the tests press targets through `wechateShare`, hand
 * in finished pictures through the two callbacks, and then read the calls recorded by the fake
 * host and the requests caught by the fake server. They cover album copies and their reuse, the
 * wait for poster and card, closing, the Android and iOS paths, and task reports. Host and server
 * are set up afresh before each test, and the platform goes back to Android afterwards.
 */
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import { fakeServer, reply, type SentRequest } from '~/http/fakeServer';
import { type ShareMedia, ShareSheetStore } from './ShareSheetStore';
import { type ShareKind, shareKinds } from './shareKinds';
import type { ShareOptions, ShareType } from './shareTypes';

const poster = { uri: 'blob:poster', width: 280, height: 440 };
const card = { uri: 'blob:card', width: 200, height: 160 };
/**
 * Lets promise callbacks that are already queued finish. It is needed after calls that start work
 * without returning its promise, such as `miniShotCallBack`.
 */
const settled = () => new Promise(setImmediate);

let sent: SentRequest[];
beforeEach(() => {
  hostControl.reset();
  sent = fakeServer(() => reply(null));
});
afterEach(() => {
  hostApp.os = 'android';
});

/**
 * Calls `begin` at once, since the store ignores presses before it. `modalHide` flips `isOpen` the
 * moment it is called, which is how a sheet that is closed but still fading looks to the store.
 */
function openSheet(type: ShareType = 1, shareOptions: ShareOptions = { goodTitle: '茶' }) {
  let isOpen = true;
  const modalHide = jest.fn(() => {
    isOpen = false;
  });
  const store = new ShareSheetStore(shareKinds[type] as ShareKind, shareOptions, modalHide, () => isOpen);
  store.begin();
  return { store, modalHide };
}

const called = (name: string) => hostControl.callsTo(name);
/**
 * Keeps the second and fifth arguments of `ToviShare.share`, the picture and the platform.
 */
const sharedTo = () => called('toviShare.share').map(([, image, , , platform]) => [image, platform]);
const cards = () => called('nativeMethod.shareMiniProgramForAndroid').map(([title, , thumbnail]) => [title, thumbnail]);

// Two guards are at work. The second press on 2 finds that target in `running` and stops; target 3
// is free to run but finds the copy's promise already in `albumPaths`, so it waits for the same
// copy.
test('two apps get the same album copy; a double press sends once', async () => {
  const { store } = openSheet();
  store.posterCallBack(poster);
  await Promise.all([store.wechateShare(2), store.wechateShare(2), store.wechateShare(3)]);
  expect(sharedTo()).toEqual([
    ['blob:poster', 2],
    ['blob:poster', 3],
  ]);
  expect(called('files.copyToAlbum')).toHaveLength(1);
});

// A failed copy is removed from `albumPaths`. If the rejected promise stayed there, the second
// press would fail again without asking the album.
test('when the album refuses the poster nothing is shared, and the next press tries again', async () => {
  const { store } = openSheet();
  store.posterCallBack(poster);
  hostControl.answer('files.copyToAlbum', () => {
    throw new Error('full');
  });
  await store.wechateShare(2);
  expect(sharedTo()).toEqual([]);
  hostControl.answer('files.copyToAlbum', 'content://1');
  await store.wechateShare(2);
  expect(sharedTo()).toEqual([['content://1', 2]]);
});

test('an album that tells the file itself is not asked for its path', async () => {
  const { store } = openSheet();
  store.posterCallBack(poster);
  hostControl.answer('files.copyToAlbum', 'file:///storage/emulated/0/DCIM/a b.jpg');
  await store.wechateShare(2);
  expect(sharedTo()).toEqual([['/storage/emulated/0/DCIM/a b.jpg', 2]]);
  expect(called('nativeMethod.getRealPathForAndroid')).toEqual([]);
});

// Target 6 is left out because this type draws its card separately and doesn't wait for the
// poster.
test('before the poster exists its targets do nothing', async () => {
  const { store, modalHide } = openSheet();
  for (const target of [0, 2, 3, 4, 5] satisfies ShareMedia[]) await store.wechateShare(target);
  expect([sharedTo(), called('files.saveToAlbum'), modalHide.mock.calls]).toEqual([[], [], []]);
});

// `modalHide` is counted once, for the closing itself: `loadError` returns early and doesn't call
// it again. No request is sent either, because `wechateShare` checks `isOpen` before it reports.
test('a closed sheet that still fades out shares, reports and warns no more', async () => {
  const { store, modalHide } = openSheet();
  store.posterCallBack(poster);
  store.modalHide();
  await store.wechateShare(2);
  store.miniShotCallBack(card);
  store.loadError();
  expect([sharedTo(), cards(), sent, modalHide.mock.calls.length]).toEqual([[], [], [], 1]);
});

test.each([
  ['granted', 1],
  ['denied', 0],
])('saving the poster closes the sheet (permission %s)', async (permission, saves) => {
  hostControl.answer('permissions.WRITE_EXTERNAL_STORAGE', permission);
  const { store, modalHide } = openSheet();
  store.posterCallBack(poster);
  await store.wechateShare(5);
  expect(called('files.saveToAlbum')).toHaveLength(saves);
  expect(modalHide).toHaveBeenCalledTimes(1);
});

// Both early presses find no `miniUri` and merely ask for the drawing. The finished card is then
// sent once for the two of them, and the later press sends it again from the stored `miniUri`.
// That makes two sends from one album copy.
test('the card is drawn once and sent as often as asked', async () => {
  const { store } = openSheet();
  await store.wechateShare(6);
  await store.wechateShare(6);
  expect([store.isDrawingCard, cards()]).toEqual([true, []]);
  store.miniShotCallBack(card);
  await settled();
  await store.wechateShare(6);
  expect([store.isDrawingCard, cards()]).toEqual([false, Array(2).fill(['茶', 'blob:card'])]);
  expect(called('files.copyToAlbum')).toHaveLength(1);
});

// Type 5 has no `Card`, so nothing is drawn. A picture from the options is passed on without an
// album copy; the poster, being a local capture, is copied first.
test.each([
  ['a given picture goes out as it is', 'https://a.example/card.png', 'https://a.example/card.png', 0],
  ['without one the poster takes its place', '', 'blob:poster', 1],
])('%s', async (_name, miniUri, thumbnail, copies) => {
  const { store } = openSheet(5, { qrTitle: '好物季', miniUri });
  store.posterCallBack(poster);
  await store.wechateShare(6);
  expect(cards()).toEqual([['好物季', thumbnail]]);
  expect(called('files.copyToAlbum')).toHaveLength(copies);
});

// There is no wait after `miniShotCallBack` because the iOS branch reaches the native call before
// any `await`.
test('iPhones share the files themselves', async () => {
  hostApp.os = 'ios';
  const { store } = openSheet();
  store.posterCallBack(poster);
  await store.wechateShare(4);
  store.miniShotCallBack(card);
  expect(sharedTo()).toEqual([['blob:poster', 4]]);
  expect(called('toviShare.shareMiniProgramToPlatformType')[0]?.slice(0, 4)).toEqual([1, '茶', '', 'blob:card']);
  expect(called('files.copyToAlbum')).toEqual([]);
});

// The report is sent before the `running` check, so the second press counts although its action is
// dropped. Types 5 and 9 have no `report` and send nothing.
test.each<[ShareType, string[]]>([
  [1, ['1/1', '1/1']],
  [4, ['2/2', '2/2']],
  [5, []],
  [9, []],
  [12, ['2/2', '2/2']],
])('every press on a share of type %i counts for the tasks', async (type, expected) => {
  const { store } = openSheet(type);
  await Promise.all([store.wechateShare(5), store.wechateShare(5)]);
  await settled();
  const reports = sent.filter(({ url }) => url.endsWith('/task/handle')).map(({ body }) => new URLSearchParams(String(body)));
  expect(reports.map(report => `${report.get('page_type')}/${report.get('business_type')}`)).toEqual(expected);
});
