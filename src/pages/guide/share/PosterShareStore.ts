import { makeAutoObservable, observableRef } from 'mobx';
import type { ShareOptions } from '~/component/share/shareTypes';
import type { CapturedPicture } from '~/component/share/templates/Template';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import type { SharePlatform } from '~/host/toviShare/types';
import { saveImgsToAlbum } from '~/native/media';
import { requestWriteStorage } from '~/native/permissions';
import { shareApi } from '~/services/shareApi';
import { shareZhuanWxq } from './momentsGuide';
import { areSaved, notSaved, sendPictures } from './sendPictures';

/** An app, or 5 for the photo album. */
export type PosterMedia = SharePlatform | 5;

const apps = { 0: 'qq', 2: 'wx', 4: 'qq_zone' } as const;

/** The posters of one opened sheet, and where they go. */
export class PosterShareStore {
  /** The sheet has come to rest. */
  canShare = false;
  /** Those that could be drawn, once all have been tried. */
  posters: readonly CapturedPicture[] | undefined = undefined;
  showLoading = false;

  private readonly captured: CapturedPicture[] = [];
  private readonly reported = new Set<number>();
  private uploaded: string[] = [];

  constructor(
    readonly shareOptions: readonly ShareOptions[],
    readonly modalHide: () => void,
    /** False from the moment of closing. */
    readonly isOpen: () => boolean,
  ) {
    makeAutoObservable<this, 'captured' | 'reported' | 'uploaded'>(
      this,
      { shareOptions: false, modalHide: false, isOpen: false, posters: observableRef, captured: false, reported: false, uploaded: false },
      { autoBind: true },
    );
  }

  begin() {
    this.canShare = true;
  }

  /** How the drawing of one poster went. Each of its pictures may fail by itself: only the first report counts. */
  report(place: number, poster?: CapturedPicture) {
    if (!this.isOpen() || this.reported.has(place)) return;
    this.reported.add(place);
    if (poster) this.captured.push(poster);
    if (this.reported.size < this.shareOptions.length) return;
    if (this.captured.length > 0) {
      this.posters = [...this.captured];
      return;
    }
    Toast.show('分享失败，资源错误');
    this.modalHide();
  }

  async wechateShare(sharemedia: PosterMedia) {
    if (!this.posters || this.showLoading || !this.isOpen()) return;
    const addresses = await this.upload(this.posters);
    if (!addresses || !this.isOpen()) return;
    if (sharemedia === 3) return this.post(addresses);
    if (!(await requestWriteStorage())) return;
    if (sharemedia === 5) await this.save(addresses);
    else sendPictures(apps[sharemedia], addresses, { done: hostApp.os === 'android' ? this.modalHide : undefined });
  }

  /** Once for each sheet. Nothing when it fails; the next share tries again. */
  private async upload(posters: readonly CapturedPicture[]) {
    if (this.uploaded.length > 0) return this.uploaded;
    this.showLoading = true;
    try {
      this.uploaded = await Promise.all(posters.map(({ uri }) => shareApi.uploadPoster(uri)));
      return this.uploaded;
    } catch (error) {
      Toast.errorHandle(error);
      return undefined;
    } finally {
      this.setLoading(false);
    }
  }

  private async post(addresses: string[]) {
    const [img = ''] = addresses;
    const isPermitted = await requestWriteStorage();
    // A single picture can be posted without lying in the album.
    if (!isPermitted && addresses.length > 1) return;
    const isSaved = !isPermitted || (await this.saveAll(addresses)).some(Boolean);
    this.modalHide();
    if (isSaved) shareZhuanWxq({ img }, { isTextCopied: false });
    else Toast.show(notSaved);
  }

  private async save(addresses: string[]) {
    const results = await this.saveAll(addresses);
    this.modalHide();
    Toast.show(areSaved(results) ? '图片以保存至相册' : notSaved);
  }

  private async saveAll(addresses: string[]) {
    this.showLoading = true;
    const results = await saveImgsToAlbum(addresses);
    this.setLoading(false);
    return results;
  }

  private setLoading(isLoading: boolean) {
    this.showLoading = isLoading;
  }
}
