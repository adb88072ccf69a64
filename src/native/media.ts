import { Animated } from 'react-native';
import { openDialog } from '~/feedback/openDialog';
import { files } from '~/host/files';
import type { Download } from '~/host/files/types';
import { md5 } from '~/http/apiCrypto';
import { requestWriteStorage } from './permissions';

/** The same address always names the same file, and no text from outside gets into a path. */
const cacheName = (url: string, extension: string) => `${md5(url)}.${extension}`;

const pictureExtension = (url: string) => /\.(png|gif)$/.exec(url)?.[1] ?? 'jpg';

/** Any other text would put a file of the phone into the album, which other apps can read. */
const isWebAddress = (url: string) => /^https?:\/\//i.test(url);

async function savePicture(fromUrl: string) {
  if (files.isOwn(fromUrl)) {
    if (!(await requestWriteStorage())) return false;
    await files.saveToAlbum(fromUrl, 'photo');
    return true;
  }
  const url = fromUrl.startsWith('//') ? `https:${fromUrl}` : fromUrl;
  if (!isWebAddress(url)) return false;
  const { code, file } = await files.download(url, cacheName(url, pictureExtension(url)));
  if (code !== 200 || !(await requestWriteStorage())) return false;
  await files.saveToAlbum(file, 'photo');
  return true;
}

/** Puts a picture into the phone's album. `fromUrl` is its address or a file of the app. False when it isn't saved. */
export async function saveImgToAlbum({ fromUrl }: { fromUrl?: string }): Promise<string | false> {
  try {
    return fromUrl && (await savePicture(fromUrl)) ? fromUrl : false;
  } catch {
    return false;
  }
}

/** One result for each address; an empty list when saving isn't permitted. */
export async function saveImgsToAlbum(urls: string[]) {
  if (!(await requestWriteStorage())) return [];
  return Promise.all(urls.map(fromUrl => saveImgToAlbum({ fromUrl })));
}

interface DownloadOptions {
  url: string;
  /** Shows the progress over the screen. */
  needDialog?: boolean;
  /** The line under the progress. */
  text?: string;
  /** The file's extension. */
  fileType?: string;
}

/** Loads a file into the cache. Nothing is answered when writing isn't permitted; a failed download rejects. */
export async function downloadFile({ url, needDialog = true, text, fileType = '' }: DownloadOptions): Promise<Download | undefined> {
  if (!(await requestWriteStorage())) return undefined;
  const name = cacheName(url, fileType);
  if (!needDialog) return files.download(url, name);

  const fill = new Animated.Value(0);
  const dialog = openDialog.progress({ fill, text });
  try {
    const download = await files.download(url, name, percent => fill.setValue(percent));
    fill.setValue(100);
    setTimeout(dialog.destroy, 100);
    return download;
  } catch (error) {
    dialog.destroy();
    throw error;
  }
}

/** Puts a video into the phone's album. False when it isn't saved; a failure rejects. */
export async function saveVideo(url: string) {
  if (!isWebAddress(url)) return false;
  const download = await downloadFile({ url, fileType: 'mp4' });
  if (download?.code !== 200) return false;
  await files.saveToAlbum(download.file, 'video');
  await files.remove(download.file);
  return true;
}
