import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import type { ApiError } from '~/http/types';
import { workLeft } from '~/http/workLeft';
import type { VoucherCode, VoucherGoods } from '~/services/otoCardApi';
import { pause } from '~/utils/pause';
import { timestamp } from '~/utils/relativeTime';
import type { VoucherCalls, WriteOff } from './voucherCalls';

/**
 * "earlier": an earlier write-off is done, and the staff say what they want now. "changed": another number of uses is gone
 * than expected. "refused": the code can't be used, or not any more.
 */
export type Outcome = 'done' | 'earlier' | 'open' | 'changed' | 'refused';

const textOf = ({ count, sentAt }: WriteOff, left: number) =>
  left > 0 ? `该券码上次已核销${count}次，还可核销${left}次` : `该券码已于${timestamp(sentAt / 1000)}核销${count}次，已无剩余次数`;

/** One voucher, and how many of its uses are to be written off. */
export class VoucherWriteOff {
  /** Stays empty for a code that stands for nothing. */
  goods?: VoucherGoods = undefined;
  count = 1;
  state: 'loading' | 'ready' | 'writing' = 'loading';
  /** What the staff are told of an earlier write-off before they go on, and the uses that are left. */
  earlier?: { text: string; left: number } = undefined;
  /** The last one from this screen. */
  private sent?: WriteOff = undefined;

  constructor(
    private readonly code: VoucherCode,
    private readonly calls: VoucherCalls,
    /** The staff can still see what comes of it. */
    private readonly isOpen: () => boolean,
  ) {
    makeAutoObservable<this, 'sent' | 'code' | 'calls' | 'isOpen'>(
      this,
      { goods: observableRef, earlier: observableRef, sent: false, code: false, calls: false, isOpen: false },
      { autoBind: true },
    );
  }

  /** For the opening. Settles an earlier write-off first. Throws when the code can't be looked up. */
  async load(): Promise<Outcome> {
    try {
      const outcome = await this.settle();
      if (outcome === 'open' && !this.goods) await this.lookUp();
      return outcome;
    } finally {
      runInAction(() => {
        this.state = 'ready';
      });
    }
  }

  /** Takes what the stepper hands back, unless more is asked for than is left. */
  choose(value: number | string) {
    const count = value === '' ? 1 : Number(value);
    if (count <= this.left) this.count = count;
  }

  get left() {
    return this.goods?.remain_goods_num ?? 0;
  }

  /** One at a time. While the end of an earlier one isn't known, nothing is written off. */
  async writeOff(): Promise<Outcome> {
    if (this.state !== 'ready') return 'open';
    this.state = 'writing';
    const { code, calls, left, count } = this;
    try {
      if (!calls.unseen.has(code.no)) {
        this.sent = { left, count, sentAt: Date.now(), answer: calls.writeOff(code, count) };
        calls.unseen.set(code.no, this.sent);
      }
      return await this.settle();
    } catch (error) {
      Toast.errorHandle(error);
      return 'open';
    } finally {
      runInAction(() => {
        this.state = 'ready';
      });
    }
  }

  /** The staff know of it now. */
  forgetEarlier() {
    this.earlier = undefined;
    this.calls.unseen.delete(this.code.no);
  }

  /** Finds out what became of the last write-off. Throws as long as nobody can tell. */
  private async settle(): Promise<Outcome> {
    const { unseen } = this.calls;
    const { no } = this.code;
    const last = unseen.get(no);
    if (!last) return 'open';
    // What an earlier visit wrote off, or another number, isn't what the staff ask for now.
    const isAskedFor = last === this.sent && last.count === this.count;
    const seen = (outcome: Outcome) => {
      if (this.isOpen() && unseen.get(no) === last) unseen.delete(no);
      return outcome;
    };

    const failure = await last.answer.then(
      () => undefined,
      error => ({ error }),
    );
    if (failure) {
      const { error } = failure;
      if (!hasNoAnswer(error)) {
        Toast.errorHandle(error);
        return seen('open');
      }
      if (this.isOpen()) await pause(workLeft(last.sentAt, error));
      // A lost connection takes the screen away; the next scan goes on here.
      if (!this.isOpen()) throw error;
    } else if (isAskedFor) return seen('done');

    const refusal = await this.lookUp().catch(reason => {
      // The end of a session says nothing about the voucher.
      if (hasNoAnswer(reason) || Number(reason.code) === 401 || unseen.get(no) !== last) throw reason;
      return reason as ApiError;
    });
    const left = refusal ? 0 : this.left;
    if (failure && left === last.left) {
      Toast.errorHandle(failure.error);
      return seen('open');
    }
    const isDone = left === last.left - last.count || !(failure || refusal);
    if (isDone && isAskedFor) return seen('done');
    if (isDone) {
      runInAction(() => {
        this.earlier = { text: textOf(last, left), left };
      });
      return 'earlier';
    }
    Toast.errorHandle(refusal ?? '可核销次数已变化，请核对后再操作');
    // A refusal may have other reasons than that no use is left, so the next scan settles it anew.
    return refusal ? 'refused' : seen('changed');
  }

  private async lookUp() {
    const goods = await this.calls.lookUp(this.code);
    runInAction(() => {
      this.goods = goods;
      this.count = Math.max(1, Math.min(this.count, this.left));
    });
  }
}
