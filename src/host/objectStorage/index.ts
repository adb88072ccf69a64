/*
 * Uploads a file through the host's ObjectStorage module and turns its callback into a promise.
 * The module's progress events are shared by all uploads, so each upload takes a fresh id and
 * listens only for its own.
 */
import { nativeModule, notSupported, onNativeEvent } from '../nativeModule';
import type { ObjectStorage, StorageModule, StorageProgress } from './types';

const name = 'ObjectStorage';
/**
 * The entry for upload is needed: the default would call done without an error, which counts as
 * success.
 */
const module = nativeModule<StorageModule>(name, { upload: (_, done) => done(notSupported), cancel: () => {} });

/** In seconds: a day for a whole file. */
const limits = { maxRetryCount: 3, requestTimeout: 30, resourceTimeout: 86400 };
let lastId = 0;

export const objectStorage: ObjectStorage = {
  async upload(path, target, { onProgress, signal } = {}) {
    signal?.throwIfAborted?.();
    lastId += 1;
    const id = lastId;
    const unsubscribe = onNativeEvent<StorageProgress>(name, 'ObjectStorageProgress', progress => {
      // 512 of 2048 bytes gives 25; a total of 0 is skipped, as it has no percentage.
      if (progress.id === id && progress.totalSize > 0) onProgress?.(Math.floor((progress.currentSize / progress.totalSize) * 100));
    });
    const cancel = () => module.cancel(id);
    signal?.addEventListener('abort', cancel);
    try {
      await new Promise<void>((resolve, reject) =>
        module.upload({ ...target, ...limits, id, path }, error => (error ? reject(new Error(error)) : resolve())),
      );
    } finally {
      unsubscribe();
      signal?.removeEventListener('abort', cancel);
    }
    return `https://${target.bucket}.${target.endpoint}/${target.key}`;
  },
};
