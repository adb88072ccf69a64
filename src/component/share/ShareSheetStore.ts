import { makeAutoObservable, runInAction } from 'mobx';
import { appJson } from '~/config/appJson';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { files } from '~/host/files';
import { nativeMethod } from '~/host/nativeMethod';
import type { SharePlatform } from '~/host/toviShare/types';
import { saveImgToAlbum } from '~/native/media';
import { androidShare } from '~/native/nativeBridge';
import { reqWrite } from '~/native/permissions';
import { ToviShare } from '~/native/ToviShare';
import { userStore } from '~/stores/userStore';
import type { ShareKind } from './shareKinds';
import type { ShareOptions } from './shareTypes';
import type { CapturedPicture } from './templates/Template';

/** An app to send the poster to, 5 the photo album, 6 a mini-program card. */
export type ShareMedia = SharePlatform | 5 | 6;

/** Puts a picture where other apps can read it. */
async function albumPath(picture: string) {
  const address = await files.copyToAlbum(picture);
  if (address.startsWith('file://')) return address.slice('file://'.length);
  return new Promise<string>(resolve => nativeMethod.getRealPathForAndroid(address, resolve));
}

/** One open share sheet: its pictures and what its targets do. */
export class ShareSheetStore {
  /** The sheet has come to rest, so that drawing can't make it stutter. */
  canShare = false;
  poster: CapturedPicture | undefined = undefined;
  /** The card's picture is being made. */
  isDrawingCard = false;
  miniUri = '';

  private readonly albumPaths = new Map<string, Promise<string>>();
  private readonly running = new Set<ShareMedia>();

  constructor(
    readonly kind: ShareKind,
    readonly shareOptions: ShareOptions,
    readonly modalHide: () => void,
    /** False from the moment of closing, while the sheet still fades out. */
    readonly isOpen: () => boolean,
  ) {
    makeAutoObservable<this, 'albumPaths' | 'running'>(
      this,
      { kind: false, shareOptions: false, modalHide: false, isOpen: false, albumPaths: false, running: false },
      { autoBind: true },
    );
  }

  begin() {
    this.canShare = true;
  }

  posterCallBack(poster: CapturedPicture) {
    this.poster = poster;
  }

  miniShotCallBack({ uri }: CapturedPicture) {
    if (!this.isOpen()) return;
    this.miniUri = uri;
    this.isDrawingCard = false;
    void this.shareMiniProgramToPlatformType();
  }

  loadError() {
    if (!this.isOpen()) return;
    Toast.show('分享失败，资源错误');
    this.modalHide();
  }

  /** Each press counts for the tasks, whatever comes of it; the action itself never runs twice at a time. */
  async wechateShare(sharemedia: ShareMedia) {
    if (!this.canShare || !this.isOpen()) return;
    const { report } = this.kind;
    if (report) void userStore.taskHandle({ category: 2, num: 1, ...report });
    if (this.running.has(sharemedia)) return;
    this.running.add(sharemedia);
    try {
      if (sharemedia === 5) await this.savePoster();
      else if (sharemedia === 6) await this.shareCard();
      else if (hostApp.os === 'android') await this.shareAndroidHB(sharemedia);
      else if (this.poster) ToviShare.share('', this.poster.uri, '', '', sharemedia, noop);
    } finally {
      this.running.delete(sharemedia);
    }
  }

  private async savePoster() {
    if (!this.poster) return;
    const isSaved = await saveImgToAlbum({ fromUrl: this.poster.uri });
    this.modalHide();
    if (!isSaved) reqWrite();
    Toast.show(isSaved ? '已保存到系统相册' : '保存失败，请检查权限');
  }

  private async shareAndroidHB(platform: SharePlatform) {
    const img = this.poster && (await this.sharedFile(this.poster.uri));
    // It tells the user itself when nothing was shared.
    if (img) androidShare({ img, platform }).catch(noop);
  }

  private async shareCard() {
    if (!this.kind.Card) {
      // A page without a picture for its card lends it the poster.
      const picture = this.shareOptions.miniUri || this.poster?.uri;
      if (!picture) return;
      runInAction(() => {
        this.miniUri = picture;
      });
    }
    if (this.miniUri) await this.shareMiniProgramToPlatformType();
    else this.isDrawingCard = true;
  }

  private async shareMiniProgramToPlatformType() {
    const { cardTitle } = this.kind;
    const { h5qr = '', mnRouter = '', miniUri: given } = this.shareOptions;
    const title = (cardTitle && this.shareOptions[cardTitle]) || '';
    const { mini_app } = appStore.appConfig;
    const { MiniType } = appJson;
    if (hostApp.os === 'ios') {
      ToviShare.shareMiniProgramToPlatformType(1, title, '', this.miniUri, h5qr, mini_app, mnRouter, MiniType, noop);
      return;
    }
    const thumbnail = this.miniUri === given ? given : await this.sharedFile(this.miniUri);
    if (thumbnail) nativeMethod.shareMiniProgramForAndroid(title, '', thumbnail, h5qr, mini_app, mnRouter, MiniType, noop);
  }

  /** The path of a picture's copy in the album, made once. Nothing when it can't be saved; the next share tries again. */
  private async sharedFile(picture: string) {
    const path = this.albumPaths.get(picture) ?? albumPath(picture);
    this.albumPaths.set(picture, path);
    try {
      return await path;
    } catch {
      this.albumPaths.delete(picture);
      return undefined;
    }
  }
}
