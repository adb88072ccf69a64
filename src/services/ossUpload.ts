import { files } from '~/host/files';
import type { Photo } from '~/host/imagePicker/types';
import { objectStorage } from '~/host/objectStorage';
import type { StorageOptions } from '~/host/objectStorage/types';
import { configApi } from './configApi';

/** In bytes; a file must be smaller. */
const pictureLimit = 10_485_760;

/** `filename` tells the type: a picked file's own address has no extension everywhere. */
export function storageKey(folder: string, filename: string) {
  const extension = /\.[^.]*$/.exec(filename)?.[0].toLowerCase() ?? '';
  return `${folder}/upload/${new Date().getSeconds()}${Math.random()}${extension}`;
}

/** Puts a picked picture into the object storage and gives its address. Rejects with a message for the user. */
export async function uploadPicture({ path, filename }: Photo, options?: StorageOptions) {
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

/** Rejects with a message for the user when the picture is too large. */
export async function checkPictureSize(path: string) {
  if ((await files.fileSize(path)) >= pictureLimit) throw { message: '不能上传超过10M的图片,请重新选择' };
}
