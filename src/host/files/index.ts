import { stallWatch } from '../stallWatch';
import { isOwnFile } from './isOwnFile';
import type { Files } from './types';

// Loaded at their first use: start-up needs neither, and a host may lack them.
const fileSystem = () => require('expo-file-system/legacy') as typeof import('expo-file-system/legacy');
const mediaLibrary = () => require('expo-media-library/legacy') as typeof import('expo-media-library/legacy');

const toUri = (path: string) => (path.startsWith('/') ? `file://${path}` : path);
const toPath = (uri: string) => uri.replace(/^file:\/\//, '');

function cacheFolder() {
  const folder = fileSystem().cacheDirectory;
  if (!folder) throw new Error('The phone offers no cache folder');
  return folder;
}

export const files: Files = {
  // React Native's own form of a file: it reads the file itself when the form is sent.
  formFile: async (path, name, type) => ({ uri: toUri(path), name, type }) as unknown as Blob,

  async fileSize(path) {
    const info = await fileSystem().getInfoAsync(toUri(path));
    if (!info.exists) throw new Error('The file is gone');
    return info.size;
  },

  async download(url, name, onProgress) {
    const task = fileSystem().createDownloadResumable(url, cacheFolder() + name, {}, progress => {
      watch.alive();
      const total = progress.totalBytesExpectedToWrite;
      if (total > 0) onProgress?.((progress.totalBytesWritten / total) * 100);
    });
    // A cancelled download ends without a result.
    const watch = stallWatch(() => void task.cancelAsync());
    try {
      const result = await task.downloadAsync();
      if (!result) throw new Error('下载超时，请稍后再试');
      return { code: result.status, file: toPath(result.uri) };
    } finally {
      watch.end();
    }
  },

  remove: path => fileSystem().deleteAsync(toUri(path), { idempotent: true }),

  isOwn: path => isOwnFile(toPath(path), toPath(cacheFolder())),

  copyToAlbum: async path => (await mediaLibrary().createAssetAsync(toUri(path))).uri,

  // The system tells photos from videos by the file's extension.
  saveToAlbum: path => mediaLibrary().saveToLibraryAsync(toUri(path)),
};
