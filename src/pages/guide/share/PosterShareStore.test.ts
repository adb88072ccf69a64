/*
 * Runs the poster store without its view: the tests report drawn posters themselves and then share
 * them. The server, the host app and the album are faked, and the outcome is read from the
 * recorded host calls, the toasts and the number of uploads. `openReady` brings a sheet to the
 * point where sharing is possible.
 */
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import { fakeServer, reply } from '~/http/fakeServer';
import * as media from '~/native/media';
import * as guide from './momentsGuide';
import { PosterShareStore } from './PosterShareStore';

const toast = jest.spyOn(Toast, 'show').mockImplementation();
const errorHandle = jest.spyOn(Toast, 'errorHandle').mockImplementation();
const saveImgsToAlbum = jest.spyOn(media, 'saveImgsToAlbum');
const shareZhuanWxq = jest.spyOn(guide, 'shareZhuanWxq').mockImplementation();

let uploads: number;
let isDown: boolean;
beforeEach(() => {
  jest.clearAllMocks();
  hostControl.reset();
  uploads = 0;
  isDown = false;
  fakeServer(() => {
    uploads += 1;
    return isDown ? { body: { code: 422, message: '图片太大' } } : reply(`https://pic/${uploads}`);
  });
});
afterEach(() => {
  hostApp.os = 'android';
});

const poster = (uri: string) => ({ uri, width: 280, height: 440 });

/**
 * Hiding flips `isOpen`, as closing a real sheet would, so the store refuses whatever comes after
 * it.
 */
function open(count = 2) {
  let isOpen = true;
  const hide = jest.fn(() => {
    isOpen = false;
  });
  const store = new PosterShareStore(Array(count).fill({}), hide, () => isOpen);
  return { store, hide };
}

function openReady(count = 2) {
  const sheet = open(count);
  // Sharing does nothing until every place has reported, hence the loop over all of them.
  for (let place = 0; place < count; place++) sheet.store.report(place, poster(`blob:${place}`));
  return sheet;
}

test('several broken pictures of one poster don’t cost the others', () => {
  const { store } = open();
  store.report(0);
  // A second failure of place 0 must not stand in for place 1, which is still being drawn.
  store.report(0);
  expect(store.posters).toBeUndefined();
  store.report(1, poster('blob:1'));
  expect(store.posters).toEqual([poster('blob:1')]);
});

test('without any poster the sheet closes and says so', () => {
  const { store, hide } = open();
  store.report(1);
  store.report(0);
  expect(hide).toHaveBeenCalled();
  expect(toast).toHaveBeenCalledWith('分享失败，资源错误');
});

test('posters are uploaded once; a refused upload is tried again', async () => {
  hostApp.os = 'ios';
  const { store } = openReady();
  isDown = true;
  await store.wechateShare(2);
  expect(errorHandle).toHaveBeenCalledWith(expect.objectContaining({ message: '图片太大' }));
  isDown = false;
  // Starts the count again, so the refused attempts don't shift the numbers in the addresses.
  uploads = 0;
  // The first call turns `showLoading` on before it waits, so the second returns at once. The
  // later call for target 4 reuses the addresses: two uploads and two shares in all.
  await Promise.all([store.wechateShare(2), store.wechateShare(0)]);
  await store.wechateShare(4);
  expect(uploads).toBe(2);
  expect(hostControl.callsTo('toviShare.shareForIosSystemWithImageUrl')).toEqual([
    [['https://pic/1', 'https://pic/2']],
    [['https://pic/1', 'https://pic/2']],
  ]);
});

test.each([
  [2, 'wx'],
  [0, 'qq'],
  [4, 'qq_zone'],
] as const)('Android hands target %s to %s and closes the sheet', async (media, app) => {
  const { store, hide } = openReady();
  await store.wechateShare(media);
  // Lets the promises still pending after the share settle before the calls are checked.
  await new Promise(setImmediate);
  expect(hostControl.callsTo('nativeMethod.shareMutileImage')).toEqual([[app, ['https://pic/1', 'https://pic/2']]]);
  expect(hide).toHaveBeenCalled();
});

// The texts come from both actions in order. Without permission saving stops silently, while
// posting goes on for a single picture and gives up for two.
test.each([
  ['all pictures saved', 2, 'granted', ['图片以保存至相册'], 1],
  ['none saved', 2, 'granted', ['保存失败，请检查权限', '保存失败，请检查权限'], 0],
  ['one picture and no permission', 1, 'denied', [], 1],
  ['two pictures and no permission', 2, 'denied', [], 0],
])('saving, then posting to moments: %s', async (title, count, permission, texts, guides) => {
  hostControl.answer('permissions.WRITE_EXTERNAL_STORAGE', permission);
  saveImgsToAlbum.mockImplementation(async addresses => addresses.map(address => title !== 'none saved' && address));
  // Each action gets a sheet of its own, because a finished one closes its sheet.
  await openReady(count).store.wechateShare(5);
  await openReady(count).store.wechateShare(3);
  expect(toast.mock.calls.map(([text]) => text)).toEqual(texts);
  expect(shareZhuanWxq).toHaveBeenCalledTimes(guides);
});
