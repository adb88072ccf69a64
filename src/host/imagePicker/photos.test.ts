/*
 * Tests how the phone's photo picker prepares what the system hands it, with the picker, the image
 * editor and the file module replaced by mocks. `album` sets what the library returns, and the
 * tests then look at the resulting paths and names, at resizing and at the removal of picked
 * files.
 */
import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { files } from '../files';
import { imagePicker } from './index';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only if
 * their names begin with `mock`.
 */
const mockResize = jest.fn();
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(),
  launchCameraAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(),
  VideoExportPreset: { H264_1280x720: 6 },
}));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    // `resize` is looked up when `manipulate` runs, by which time `mockResize` exists. Whatever
    // goes in, the saved file has this one address.
    manipulate: () => ({ resize: mockResize, renderAsync: async () => ({ saveAsync: async () => ({ uri: 'file:///cache/small.jpg' }) }) }),
  },
}));
jest.mock('../files', () => ({ files: { remove: jest.fn(async () => {}) } }));

const album = (...assets: object[]) => jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never);
/**
 * Below the limit of 1,000,000 bytes and with an accepted extension, so it counts as ready despite
 * its measurements.
 */
const photo = { uri: 'file:///cache/1.jpeg', width: 3000, height: 4000, fileName: 'IMG_1.jpeg', fileSize: 900_000 };

// Forgets the calls but keeps the set results, so each test sets the results it depends on.
beforeEach(() => jest.clearAllMocks());

test('small photos are handed on as they are, and never more than asked for', async () => {
  // Three photos for a limit of two: the third is dropped. The second has no file name, so its
  // name comes from the address.
  album(photo, { ...photo, uri: 'file:///cache/2.png', fileName: null }, photo);
  expect(await imagePicker.photos('album', 2)).toEqual([
    { path: photo.uri, filename: 'IMG_1.jpeg' },
    { path: 'file:///cache/2.png', filename: '2.png' },
  ]);
  expect(files.remove).not.toHaveBeenCalled();
});

// The last column lists the expected calls to `resize`. 3000 × 4000 shrinks to a width of 1440;
// the screenshot's short side, 1080, is under 1440, so it is only encoded anew; the HEIC is small
// enough in bytes but has the wrong extension.
test.each([
  ['a large photo', { fileSize: 8_000_000 }, [[{ width: 1440 }]]],
  ['a long screenshot', { fileSize: 8_000_000, width: 1080, height: 12_000 }, []],
  ["an iPhone's own type", { uri: 'file:///cache/1.heic', fileName: 'IMG_1.HEIC', width: 800, height: 600 }, []],
])('%s becomes a JPEG', async (_, details, resized) => {
  const asset = { ...photo, ...details };
  album(asset);
  expect(await imagePicker.photos('album')).toEqual([{ path: 'file:///cache/small.jpg', filename: 'IMG_1.jpg' }]);
  expect(mockResize.mock.calls).toEqual(resized);
  // The picked copy is deleted once the JPEG has been saved.
  expect(files.remove).toHaveBeenCalledWith(asset.uri);
});

test('going back gives nothing, and a failure has words for the user', async () => {
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({ canceled: true, assets: null });
  expect(await imagePicker.photos('album')).toEqual([]);
  // The picker logs the real error before it throws the user's text; this keeps the test output
  // quiet.
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(launchImageLibraryAsync).mockRejectedValueOnce(new Error('Failed to parse PhotoPicker result'));
  await expect(imagePicker.photos('album')).rejects.toEqual({ message: '图片获取失败，请重试' });
});

// The expected photos also give the number of camera launches: one when allowed, none when
// refused.
test.each([
  [true, [{ path: photo.uri, filename: 'IMG_1.jpeg' }]],
  [false, []],
])('the camera opens only once the system allows it (%s)', async (granted, photos) => {
  jest.mocked(requestCameraPermissionsAsync).mockResolvedValue({ granted } as never);
  jest.mocked(launchCameraAsync).mockResolvedValue({ canceled: false, assets: [photo] } as never);
  expect(await imagePicker.photos('camera')).toEqual(photos);
  expect(launchCameraAsync).toHaveBeenCalledTimes(photos.length);
});

test('a video keeps its name, which tells its type', async () => {
  album({ uri: 'file:///cache/7f3.mp4', fileName: 'VID_1.MP4' });
  expect(await imagePicker.video()).toEqual({ path: 'file:///cache/7f3.mp4', filename: 'VID_1.MP4' });
  expect(launchImageLibraryAsync).toHaveBeenCalledWith({ mediaTypes: 'videos', videoExportPreset: 6 });
  // An empty list of assets gives no film, and so `undefined`.
  album();
  expect(await imagePicker.video()).toBeUndefined();
});
