/*
 * Handles files in a browser, where a file is an object address with its name behind "#".
 * `download` collects a reply in memory and creates such an address, which the other methods read,
 * save or release. Addresses hold their data until they are revoked, so `cached` remembers the
 * latest one for each name.
 */
import { hostControl } from '~/host/control';
import { stallWatch } from '../stallWatch';
import type { Download, Files } from './types';

/** Object addresses have no extension, which callers look at: the file's name stands behind "#". */
const nameOf = (path: string) => /#(.+)$/.exec(path)?.[1];

/**
 * From file name to the bare object address, without "#" and name.
 */
const cached = new Map<string, string>();

/**
 * Works with the name still attached, since fetching ignores what follows "#".
 */
async function read(path: string) {
  const reply = await fetch(path);
  return reply.blob();
}

async function load(url: string, name: string, onProgress?: (percent: number) => void): Promise<Download> {
  const abort = new AbortController();
  // The reason given to `abort` is what the pending fetch or read rejects with, so the user sees
  // this text.
  const watch = stallWatch(() => abort.abort(new Error('下载超时，请稍后再试')));
  try {
    const reply = await fetch(url, { signal: abort.signal });
    // A missing header gives 0, and progress is then not reported.
    const total = Number(reply.headers.get('content-length'));
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let loaded = 0;
    for (const reader = reply.body?.getReader(); reader; ) {
      const { done, value } = await reader.read();
      if (done) break;
      watch.alive();
      parts.push(value);
      loaded += value.length;
      // A compressed reply names its shorter length.
      if (total) onProgress?.(Math.min((loaded / total) * 100, 100));
    }
    // Released only after the new reply has arrived whole: a failed download leaves the older file
    // usable.
    const older = cached.get(name);
    if (older) URL.revokeObjectURL(older);
    const address = URL.createObjectURL(new Blob(parts, { type: reply.headers.get('content-type') ?? '' }));
    cached.set(name, address);
    return { code: reply.status, file: `${address}#${name}` };
  } finally {
    watch.end();
  }
}

export const files: Files = {
  formFile: async (path, name, type) => new File([await read(path)], name, { type }),

  fileSize: async path => (await read(path)).size,

  download: async (url, name, onProgress) =>
    hostControl.call<Promise<Download> | undefined>('files.download', [url, name, onProgress], undefined) ?? load(url, name, onProgress),

  async remove(path) {
    hostControl.call('files.remove', [path], undefined);
    const name = nameOf(path);
    // Data addresses and object addresses without a name have nothing to release here.
    if (!name || !path.startsWith('blob:')) return;
    cached.delete(name);
    // The browser may still be saving the file.
    setTimeout(() => URL.revokeObjectURL(path.slice(0, -name.length - 1)), 60_000);
  },

  isOwn: path => /^(blob:|data:image\/)/.test(path),

  // No other app waits for it here, so the user is not given a file to save.
  copyToAlbum: async path => hostControl.call('files.copyToAlbum', [path], path),

  async saveToAlbum(path, kind) {
    hostControl.call('files.saveToAlbum', [path, kind], undefined);
    if (typeof document === 'undefined') return;
    const link = document.createElement('a');
    link.href = path;
    // The name behind "#" gives the saved file its extension; without one the kind decides.
    link.download = nameOf(path) ?? (kind === 'video' ? 'video.mp4' : 'picture.jpg');
    link.click();
  },
};
