import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import type { VoucherCode, VoucherGoods } from '~/services/otoCardApi';
import type { VoucherCalls } from './voucherCalls';

/** "refused": the code can't be used, or not any more. */
type Outcome = 'done' | 'open' | 'refused';

/** One voucher, and how many of its uses are to be written off. */
export class VoucherWriteOff {
  /** Stays empty for a code that stands for nothing. */
  goods?: VoucherGoods = undefined;
  count = 1;
  state: 'loading' | 'ready' | 'writing' = 'loading';
  /** The server may have written uses off without our knowing. */
  private isUnsure = false;

  constructor(
    private readonly code: VoucherCode,
    private readonly calls: VoucherCalls,
  ) {
    makeAutoObservable<this, 'code' | 'calls' | 'isUnsure'>(
      this,
      { goods: observableRef, code: false, calls: false, isUnsure: false },
      { autoBind: true },
    );
  }

  /** For the opening. Throws when the code can't be looked up. */
  async load() {
    try {
      await this.lookUp();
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

  /** One at a time. */
  async writeOff(): Promise<Outcome> {
    if (this.state !== 'ready') return 'open';
    this.state = 'writing';
    try {
      if (this.isUnsure) {
        const { left } = this;
        const outcome = await this.lookUpAgain();
        // Uses have gone meanwhile: the user decides anew.
        if (outcome === 'refused' || this.isUnsure || this.left !== left) return outcome;
      }
      await this.calls.writeOff(this.code, this.count);
      return 'done';
    } catch (error) {
      Toast.errorHandle(error);
      if (!hasNoAnswer(error)) return 'open';
      this.isUnsure = true;
      return await this.lookUpAgain();
    } finally {
      runInAction(() => {
        this.state = 'ready';
      });
    }
  }

  private async lookUp() {
    const goods = await this.calls.lookUp(this.code);
    runInAction(() => {
      this.goods = goods;
      this.count = Math.max(1, Math.min(this.count, this.left));
    });
    this.isUnsure = false;
  }

  private async lookUpAgain(): Promise<Outcome> {
    try {
      await this.lookUp();
      return 'open';
    } catch (error) {
      Toast.errorHandle(error);
      return hasNoAnswer(error) ? 'open' : 'refused';
    }
  }
}
