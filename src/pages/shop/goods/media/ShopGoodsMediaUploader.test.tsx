/*
 * Presses the uploader through its film and picture forms with the picker, the upload service and
 * the toast replaced by spies, so nothing leaves the test. The film tests share a helper whose
 * uploads stay pending until the test ends them, which lets each one look at the state in between.
 * The last test covers the pure reordering alone, without rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { MediaUploaderRef } from '~/component/pictures/MediaUploader';
import { Toast } from '~/feedback/Toast';
import { imagePicker } from '~/host/imagePicker';
import { shopGoodsService } from '~/services/shopGoodsService';
import { ShopGoodsMediaUploader } from './ShopGoodsMediaUploader';
import { moveItem } from './SortableGrid';

const pick = jest.spyOn(imagePicker, 'video').mockResolvedValue({ path: 'file:///a.mp4', filename: 'a.mp4' });
const send = jest.spyOn(shopGoodsService, 'uploadVideo');
const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();
// Clears the recorded calls only: the picked file and the silent toast set above stay in force for
// each test.
beforeEach(() => jest.clearAllMocks());

function showFilm() {
  const changeVideo = jest.fn();
  const ref = createRef<MediaUploaderRef>();
  const { unmount } = render(<ShopGoodsMediaUploader type="video" isEdit ref={ref} changeVideo={changeVideo} />);
  // Each upload puts its own resolve and reject here, and `end` reads them when it is called, so
  // it ends the latest one.
  let answer = { resolve: (_: string) => {}, reject: (_: unknown) => {} };
  send.mockImplementation(() => new Promise((resolve, reject) => (answer = { resolve, reject })));
  const start = () => act(async () => fireEvent.press(screen.getByLabelText('上传视频')));
  return { changeVideo, ref, unmount, start, end: (act_: (to: typeof answer) => void) => act(async () => act_(answer)) };
}

test('one upload at a time, which its form can ask about', async () => {
  const film = showFilm();
  expect(film.ref.current?.showProgress()).toBe(false);
  await film.start();
  // The first upload is still pending, so this press must not open the picker again.
  await film.start();
  expect([pick.mock.calls.length, film.ref.current?.showProgress()]).toEqual([1, true]);
  await film.end(({ resolve }) => resolve('https://a/film.mp4'));
  expect(film.changeVideo.mock.calls).toEqual([['https://a/film.mp4']]);
  fireEvent.press(screen.getByLabelText('删除商品视频'));
  expect(film.changeVideo).toHaveBeenLastCalledWith('');
});

test('a failed upload changes nothing, and the next may start', async () => {
  const film = showFilm();
  await film.start();
  await film.end(({ reject }) => reject({ message: '文件过大' }));
  expect(toast).toHaveBeenCalledWith({ message: '文件过大' });
  await film.start();
  expect([film.changeVideo.mock.calls.length, send.mock.calls.length]).toEqual([0, 2]);
});

test('an upload that ends after the form was left is dropped', async () => {
  const film = showFilm();
  await film.start();
  film.unmount();
  await film.end(({ resolve }) => resolve('https://a/film.mp4'));
  expect(film.changeVideo).not.toHaveBeenCalled();
});

test('there is room for nine pictures; each is taken away by itself', () => {
  const changeImg = jest.fn();
  // The ninth address equals the first (8 % 8 = 0), so removing by address instead of by place
  // would take away two.
  const pictures = Array.from({ length: 9 }, (_, index) => `https://a/${index % 8}.jpg`);
  render(<ShopGoodsMediaUploader isEdit images={pictures} changeImg={changeImg} />);
  expect(screen.queryByLabelText('添加图片')).toBeNull();
  fireEvent.press(screen.getByLabelText('删除第9张图片'));
  expect(changeImg).toHaveBeenCalledWith(pictures.slice(0, 8));
  expect(screen.getByLabelText('添加图片')).toBeTruthy();
});

test('a moved item pushes the others on', () => {
  // The target counts in the list without the moved item: 'a' from 0 to 2 leaves 'bcd' and goes in
  // after 'bc'.
  expect([moveItem(['a', 'b', 'c', 'd'], 3, 0), moveItem(['a', 'b', 'c', 'd'], 0, 2)].map(items => items.join(''))).toEqual([
    'dabc',
    'bcad',
  ]);
});
