import { makeAutoObservable, observableRef } from 'mobx';
import { Toast } from '~/feedback/Toast';
import { businessCollegeService } from '~/services/businessCollegeService';
import type { Amount } from '~/services/userCenterTypes';

/** A play counts so long after the film has been started, whatever the viewer does then. */
const countedAfter = 5000;

interface PlaybackOptions {
  hasCover: boolean;
  /** Moves the film that plays. */
  seek: (second: number) => void;
  /** The content whose play is counted; nothing for other films. */
  contentId: () => Amount | undefined;
}

/** The one that plays: another start stops it. */
let playing: Playback | undefined;

/** What a player with controls does, apart from the film itself and all drawing. */
export class Playback {
  isPaused = true;
  /** In seconds. */
  position = 0;
  duration = 0;
  areControlsShown = false;
  isCoverShown: boolean;
  isMuted = false;
  /** Where the screen holds the player in full, with the player's size there. */
  fullScreen?: { width: number; height: number } = undefined;
  /** The phone loads a film only when it is first wanted. */
  isWanted = false;
  /** Changes when the film has to be loaded anew. */
  load = 0;

  private startsOver = false;
  private hasFailed = false;
  private isCounted = false;
  private countTimer?: ReturnType<typeof setTimeout> = undefined;

  constructor(private readonly options: PlaybackOptions) {
    this.isCoverShown = options.hasCover;
    makeAutoObservable<this, 'options' | 'startsOver' | 'hasFailed' | 'isCounted' | 'countTimer'>(
      this,
      { fullScreen: observableRef, options: false, startsOver: false, hasFailed: false, isCounted: false, countTimer: false },
      { autoBind: true },
    );
  }

  /** A film over the whole screen is there before it plays. */
  get hasFilm() {
    return this.isWanted || this.fullScreen !== undefined;
  }

  /** Of the whole screen; without one the player stands in its page. */
  fill(size?: { width: number; height: number }) {
    this.fullScreen = size;
  }

  toggle() {
    if (!this.isPaused) return this.pause();
    this.areControlsShown = true;
    this.start();
  }

  pause() {
    if (this.isPaused) return;
    this.isPaused = true;
    this.areControlsShown = false;
  }

  toggleControls() {
    this.areControlsShown = !this.areControlsShown;
  }

  toggleSound() {
    this.isMuted = !this.isMuted;
  }

  loaded(duration: number, startAt: number, plays: boolean) {
    this.duration = Number.isFinite(duration) ? duration : 0;
    // After a failure the film begins anew.
    if (!this.startsOver) {
      this.position = startAt;
      if (startAt > 0) this.options.seek(startAt);
    }
    this.startsOver = false;
    if (plays && this.isPaused) this.start();
  }

  progressed(second: number) {
    if (!this.isPaused) this.position = second;
  }

  ended() {
    this.rewind();
    this.isCoverShown = this.options.hasCover;
  }

  failed() {
    Toast.show('视频加载失败');
    this.hasFailed = true;
    this.rewind();
  }

  seek(second: number) {
    this.startsOver = false;
    this.position = second;
    this.options.seek(second);
    if (this.isPaused) this.start();
  }

  /** Gives the film back; the next start loads it again. */
  stop() {
    this.pause();
    this.position = 0;
    this.isWanted = false;
    this.isCoverShown = this.options.hasCover;
    this.startsOver = false;
  }

  /** The player is gone: a play that hasn't counted yet won't. */
  end() {
    clearTimeout(this.countTimer);
    if (playing === this) playing = undefined;
  }

  private start() {
    if (playing !== this) playing?.pause();
    playing = this;
    this.isPaused = false;
    this.isCoverShown = false;
    this.isWanted = true;
    this.countSoon();
    if (this.hasFailed) {
      this.hasFailed = false;
      this.load += 1;
    } else if (this.startsOver) {
      this.startsOver = false;
      this.options.seek(0);
    }
  }

  private rewind() {
    this.isPaused = true;
    this.position = 0;
    this.startsOver = true;
  }

  private countSoon() {
    if (this.isCounted || this.countTimer !== undefined) return;
    this.countTimer = setTimeout(() => {
      this.countTimer = undefined;
      void this.count();
    }, countedAfter);
  }

  private async count() {
    const id = this.options.contentId();
    if (this.isCounted || id === undefined) return;
    this.isCounted = true;
    try {
      await businessCollegeService.addPlayTimes({ id });
    } catch {
      this.isCounted = false; // the next start of the film tries again
    }
  }
}
