import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { getCategoryList, type SubCategory } from '~/services/otoSearchApi';
import { newest } from '~/utils/newest';

/** What the chosen shop category is divided into. */
export class SubCategories {
  list: readonly SubCategory[] = [];
  /** The category that `list` doesn't belong to yet. */
  private missing: string | number = 0;
  private readonly turn = newest();

  constructor() {
    makeAutoObservable<this, 'missing' | 'turn'>(
      this,
      { list: observableRef, missing: false, isMissing: false, turn: false },
      { autoBind: true },
    );
  }

  /** The list is still on its way, or failed. */
  get isMissing() {
    return Boolean(this.missing);
  }

  /** A failure leaves the list empty until `complete` asks again. */
  load(category: string | number) {
    this.list = [];
    this.missing = Number(category) ? category : 0;
    return this.complete().catch(() => {});
  }

  /** Fails when it can't be known whether a choice is missing. */
  async complete() {
    const isNewest = this.turn();
    if (!this.missing) return;
    const list = await getCategoryList({ parent_id: this.missing });
    if (!isNewest()) return;
    runInAction(() => {
      this.list = list;
      this.missing = 0;
    });
  }
}
