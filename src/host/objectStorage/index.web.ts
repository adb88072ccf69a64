/*
 * Uploads a file from the browser in two steps: fetch reads the path into a blob, then an
 * XMLHttpRequest posts it and reports progress. The signal ends either step.
 */
import { settings } from '~/config/settings';
import type { ObjectStorage } from './types';

/** The sandbox server keeps the files. */
export const objectStorage: ObjectStorage = {
  async upload(path, { key }, { onProgress, signal } = {}) {
    const address = `${settings.storageUrl}/${key}`;
    const file = await (await fetch(path, { signal })).blob();
    await new Promise<void>((resolve, reject) => {
      const request = new XMLHttpRequest();
      request.upload.onprogress = ({ loaded, total }) => onProgress?.(Math.floor((loaded / total) * 100));
      // Only status 200 counts as stored; another success code such as 204 rejects too.
      request.onload = () => (request.status === 200 ? resolve() : reject(new Error(`The storage answered ${request.status}`)));
      request.onerror = () => reject(new Error('The storage could not be reached'));
      request.onabort = () => reject(new Error('The upload was cancelled'));
      // Aborting fires onabort, which rejects the promise.
      signal?.addEventListener('abort', () => request.abort());
      request.open('POST', address);
      request.send(file);
    });
    return address;
  },
};
