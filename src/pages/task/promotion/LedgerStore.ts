import { makeAutoObservable, runInAction } from 'mobx';
import type { LedgerPage, PromoteProgressEntry } from './promotionTaskService';

const sizes = { closed: 5, open: 10 };

/** The changes in how many copies were promoted: the newest five, or all, ten more at a time. */
export class LedgerStore {
  rows: readonly PromoteProgressEntry[] = [];
  /** Copies that count; unknown before the first answer. */
  total: number | undefined = undefined;
  /** There are more rows. */
  showMore = false;
  /** All rows are shown, more than those of the closed list. */
  showClose = false;
  isLoading = false;
  private page = 1;

  constructor(private readonly load: (page_count: number, page: number) => Promise<LedgerPage>) {
    makeAutoObservable<this, 'load'>(this, { load: false }, { autoBind: true });
  }

  /** The first five, also after more were shown. */
  close() {
    return this.fetch(sizes.closed, 1);
  }

  more() {
    return this.fetch(sizes.open, this.page);
  }

  /** One request at a time; a failed one changes nothing. */
  private async fetch(size: number, page: number) {
    if (this.isLoading) return;
    this.isLoading = true;
    const answer = await this.load(size, page).catch(() => undefined);
    runInAction(() => {
      this.isLoading = false;
      if (!Array.isArray(answer?.list)) return;
      const { list, page_count, active_number } = answer;
      this.rows = page === 1 ? list : [...this.rows, ...list];
      this.page = size === sizes.closed ? 1 : page + 1;
      this.showMore = page < Number(page_count);
      this.showClose = page === Number(page_count) && this.rows.length > sizes.closed;
      this.total = Number(active_number);
    });
  }
}
