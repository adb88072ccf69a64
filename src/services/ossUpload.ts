import { files } from '~/host/files';
import type { PickedFile } from '~/host/imagePicker/types';
import { objectStorage } from '~/host/objectStorage';
import type { StorageOptions } from '~/host/objectStorage/types';
import { configApi } from './configApi';

/** A file must be smaller. */
const limits = {
  picture: { bytes: 10_485_760, message: '不能上传超过10M的图片,请重新选择' },
  video: { bytes: 104_857_600, message: '视频的大小不能超过100M,请重新选择' },
};

/** `filename` tells the type: a picked file's own address has no extension everywhere. */
export function storageKey(folder: string, filename: string) {
  const extension = /\.[^.]*$/.exec(filename)?.[0].toLowerCase() ?? '';
  return `${folder}/upload/${new Date().getSeconds()}${Math.random()}${extension}`;
}

/** Puts a picked file into the object storage and gives its address. Rejects with a message for the user. */
export async function uploadToStorage({ path, filename }: PickedFile, options?: StorageOptions) {
  const { SecurityToken, AccessKeyId, AccessKeySecret, Region, Bucket, Path } = await configApi.ossStsToken();
  const target = {
    securityToken: SecurityToken,
    accessKeyId: AccessKeyId,
    accessKeySecret: AccessKeySecret,
    endpoint: Region,
    bucket: Bucket,
    key: storageKey(Path, filename),
  };
  try {
    return await objectStorage.upload(path, target, options);
  } catch {
    throw { message: '上传失败' };
  } finally {
    void files.remove(path).catch(() => {}); // the picker's own copy
  }
}

/** Rejects with a message for the user when the file is too large. */
export async function checkSize(kind: keyof typeof limits, path: string) {
  const { bytes, message } = limits[kind];
  if ((await files.fileSize(path)) >= bytes) throw { message };
}
