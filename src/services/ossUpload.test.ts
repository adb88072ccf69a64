import { files } from '~/host/files';
import { objectStorage } from '~/host/objectStorage';
import { checkSize, storageKey, uploadToStorage } from './ossUpload';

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

test.each([
  ['picture', 10_485_760, '不能上传超过10M的图片,请重新选择'],
  ['video', 104_857_600, '视频的大小不能超过100M,请重新选择'],
] as const)('a %s of %i bytes is refused', async (kind, bytes, message) => {
  jest
    .mocked(files.fileSize)
    .mockResolvedValueOnce(bytes - 1)
    .mockResolvedValueOnce(bytes);
  await checkSize(kind, 'a');
  await expect(checkSize(kind, 'a')).rejects.toEqual({ message });
});

test('a failing storage has words for the user', async () => {
  jest.mocked(objectStorage.upload).mockRejectedValueOnce(new Error('InvalidAccessKeyId'));
  await expect(uploadToStorage({ path: 'a', filename: 'a.png' })).rejects.toEqual({ message: '上传失败' });
});
