import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import type { ApiError } from '~/http/types';
import { pause, workLeft } from '~/http/workLeft';
import type { VoucherCode, VoucherGoods } from '~/services/otoCardApi';
import type { VoucherCalls } from './voucherCalls';

/** "changed": another number of uses is gone than expected. "refused": the code can't be used, or not any more. */
export type Outcome = 'done' | 'open' | 'changed' | 'refused';

/** One voucher, and how many of its uses are to be written off. */
export class VoucherWriteOff {
  /** Stays empty for a code that stands for nothing. */
  goods?: VoucherGoods = undefined;
  count = 1;
  state: 'loading' | 'ready' | 'writing' = 'loading';

  constructor(
    private readonly code: VoucherCode,
    private readonly calls: VoucherCalls,
    /** The staff can still see what comes of it. */
    private readonly isOpen: () => boolean,
  ) {
    makeAutoObservable<this, 'code' | 'calls' | 'isOpen'>(
      this,
      { goods: observableRef, code: false, calls: false, isOpen: false },
      { autoBind: true },
    );
  }

  /** For the opening. Settles an earlier write-off first. Throws when the code can't be looked up. */
  async load(): Promise<Outcome> {
    try {
      const outcome = await this.settleEarlier();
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
      if (calls.unseen.has(code.no)) return await this.settleEarlier();
      calls.unseen.set(code.no, { left, count, sentAt: Date.now(), answer: calls.writeOff(code, count) });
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

  private async settleEarlier() {
    const earlier = this.calls.unseen.get(this.code.no);
    const outcome = await this.settle();
    if (outcome === 'done' && this.isOpen()) Toast.show(`上次已核销${earlier?.count}次`);
    return outcome;
  }

  /** Finds out what became of the last write-off. Throws as long as nobody can tell. */
  private async settle(): Promise<Outcome> {
    const { unseen } = this.calls;
    const { no } = this.code;
    const last = unseen.get(no);
    if (!last) return 'open';
    const seen = (outcome: Outcome) => {
      if (this.isOpen() && unseen.get(no) === last) unseen.delete(no);
      return outcome;
    };

    const failure = await last.answer.then(
      () => undefined,
      error => ({ error }),
    );
    if (!failure) return seen('done');
    const { error } = failure;
    if (!hasNoAnswer(error)) {
      Toast.errorHandle(error);
      return seen('open');
    }
    if (this.isOpen()) await pause(workLeft(last.sentAt, error));
    // A lost connection takes the screen away; the next scan goes on here.
    if (!this.isOpen()) throw error;

    const refusal = await this.lookUp().catch(reason => {
      // The end of a session says nothing about the voucher.
      if (hasNoAnswer(reason) || Number(reason.code) === 401 || unseen.get(no) !== last) throw reason;
      return reason as ApiError;
    });
    const left = refusal ? 0 : this.left;
    if (left === last.left) {
      Toast.errorHandle(error);
      return seen('open');
    }
    if (left === last.left - last.count) return seen('done');
    Toast.errorHandle(refusal ?? '可核销次数已变化，请核对后再操作');
    return seen(refusal ? 'refused' : 'changed');
  }

  private async lookUp() {
    const goods = await this.calls.lookUp(this.code);
    runInAction(() => {
      this.goods = goods;
      this.count = Math.max(1, Math.min(this.count, this.left));
    });
  }
}
