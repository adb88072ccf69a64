import { files } from '~/host/files';
import { objectStorage } from '~/host/objectStorage';
import { checkPictureSize, storageKey, uploadPicture } from './ossUpload';

jest.mock('./configApi', () => ({
  configApi: {
    ossStsToken: async () => ({
      SecurityToken: 't',
      AccessKeyId: 'i',
      AccessKeySecret: 's',
      Region: 'oss.example.cn',
      Bucket: 'b',
      Path: 'p',
    }),
  },
}));
jest.mock('~/host/objectStorage', () => ({ objectStorage: { upload: jest.fn() } }));
jest.mock('~/host/files', () => ({ files: { fileSize: jest.fn(), remove: jest.fn(async () => {}) } }));

test.each([
  ['IMG.JPG', /^p\/upload\/[1-5]?\d0\.\d+\.jpg$/],
  ['a.b.png', /^p\/upload\/[1-5]?\d0\.\d+\.png$/],
  ['scan', /^p\/upload\/[1-5]?\d0\.\d+$/],
])('%s gets a key of its own type', (name, key) => {
  expect(storageKey('p', name)).toMatch(key);
});

test('a picture of ten megabytes is refused', async () => {
  jest.mocked(files.fileSize).mockResolvedValueOnce(10_485_759).mockResolvedValueOnce(10_485_760);
  await checkPictureSize('a');
  await expect(checkPictureSize('a')).rejects.toEqual({ message: '不能上传超过10M的图片,请重新选择' });
});

test('a failing storage has words for the user', async () => {
  jest.mocked(objectStorage.upload).mockRejectedValueOnce(new Error('InvalidAccessKeyId'));
  await expect(uploadPicture({ path: 'a', filename: 'a.png' })).rejects.toEqual({ message: '上传失败' });
});
