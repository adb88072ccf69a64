import { noop } from '~/config/constants';
import { hostApp } from '~/host/app';
import type { MultiShareTarget } from '~/host/nativeMethod/types';
import { shareMutileImage, shareQq, shareQqZone, shareWx } from '~/native/nativeBridge';
import { ToviShare } from '~/native/ToviShare';
import { openProgress } from '../openProgress';

const singleShares = { wx: shareWx, qq: shareQq, qq_zone: shareQqZone };

/**
 * Hands pictures to another app; `done` runs once they have been shared. A text goes along with a single picture where the
 * phone can send both.
 */
export function sendPictures(app: MultiShareTarget, pictures: string[], { text, done = noop }: { text?: string; done?: () => void } = {}) {
  const isIphone = hostApp.os === 'ios';
  const [img, ...others] = pictures;
  if (text !== undefined && img && others.length === 0 && (isIphone || app === 'qq_zone')) {
    singleShares[app]({ img, description: text }).then(done, noop); // it tells the user itself when nothing was shared
  } else if (isIphone) {
    ToviShare.shareForIosSystemWithImageUrl(pictures, code => code === 200 && done());
  } else {
    shareMutileImage(app, pictures, done);
  }
}

/** One entry for each picture: its address, or false when it wasn't saved. None when saving isn't permitted. */
export type SaveResults = (string | false)[];
export type SaveToPhoto = (done: () => void) => Promise<SaveResults>;

export async function saveWithProgress(saveToPhoto: SaveToPhoto) {
  const progress = openProgress('保存图片中');
  try {
    return await saveToPhoto(progress.destroy);
  } finally {
    progress.destroy();
  }
}

export const notSaved = '保存失败，请检查权限';
export const areSaved = (results: SaveResults) => results.length > 0 && results.every(Boolean);
