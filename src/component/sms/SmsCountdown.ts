import { makeAutoObservable } from 'mobx';
import { hostApp } from '~/host/app';
import { withAsyncLock } from '~/utils/asyncLock';

const wait = 60;

export interface SmsLabels {
  idle: string;
  waiting: (seconds: number) => string;
  /** Say the whole wait at once, not from the first second on. */
  fromStart?: boolean;
}

const buttonLabels: SmsLabels = { idle: '获取验证码', waiting: seconds => `${seconds}s后重发` };

/** The state of a button that sends an SMS code and then counts down until the next one, also while the app is away. */
export class SmsCountdown {
  label: string;
  disabled = true;
  private remaining = wait;
  private counting = false;
  private timer: ReturnType<typeof setInterval> | undefined = undefined;
  private leftAt: number | undefined = undefined;
  private removed = false;

  /** `asyncDo` resolves true when a code was sent. */
  constructor(
    readonly asyncDo: () => Promise<boolean>,
    readonly labels = buttonLabels,
  ) {
    this.label = labels.idle;
    makeAutoObservable<this, 'remaining' | 'counting' | 'timer' | 'leftAt' | 'removed'>(
      this,
      { asyncDo: false, labels: false, press: false, remaining: false, counting: false, timer: false, leftAt: false, removed: false },
      { autoBind: true },
    );
  }

  press = withAsyncLock(async () => {
    this.disabled = true;
    const sent = await this.asyncDo().catch(() => false);
    if (this.removed) return;
    this.disabled = sent;
    if (!sent) return;
    this.counting = true;
    if (this.labels.fromStart) this.label = this.labels.waiting(this.remaining);
    this.startTicks();
  });

  /** A running countdown decides alone. */
  setupDisabled(flag: boolean) {
    if (this.remaining === wait && !this.counting) this.disabled = flag;
  }

  /** Follows the app to the background and back, until the returned function is called. */
  mount() {
    this.removed = false;
    const stopListening = hostApp.onStateChange(state => {
      if (state === 'active') this.comeBack();
      else if (state === (hostApp.os === 'ios' ? 'inactive' : 'background')) this.leave();
    });
    return () => {
      this.removed = true;
      this.stopTicks();
      stopListening();
    };
  }

  private startTicks() {
    this.stopTicks();
    this.timer = setInterval(this.tick, 1000);
  }

  private stopTicks() {
    clearInterval(this.timer);
  }

  private tick() {
    this.remaining -= 1;
    if (this.remaining <= 0) this.reset();
    else this.label = this.labels.waiting(this.remaining);
  }

  private leave() {
    if (!this.counting) return;
    this.leftAt = Date.now();
    this.stopTicks();
  }

  private comeBack() {
    if (!this.counting || this.leftAt === undefined) return;
    this.remaining -= Math.ceil((Date.now() - this.leftAt) / 1000);
    this.leftAt = undefined;
    if (this.remaining <= 0) this.reset();
    else this.startTicks();
  }

  private reset() {
    this.stopTicks();
    this.counting = false;
    this.remaining = wait;
    this.label = this.labels.idle;
    this.disabled = false;
  }
}
