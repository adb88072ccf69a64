import { makeAutoObservable } from 'mobx';
import { type Page, PagedStore } from '~/stores/PagedStore';
import { appEvents } from '~/utils/appEvents';
import { deadlineEnds } from './ordersChanged';

export const page_size = 10;

type Load<Row, Filter> = (page: number, held: number, filter: Filter) => Promise<Page<Row, number> & { total_count: number }>;

/** The lists of one screen, each with a filter of its own. They reload in place when `event` tells of a change. */
export class FollowedLists<Row extends { id: number }, Filter> {
  readonly lists: readonly PagedStore<Row, number, Filter, { total_count: number }>[];
  readonly reportEnd = deadlineEnds();
  /** Rows that show all their goods. */
  private readonly unfolded = new Set<number>();

  constructor(
    count: number,
    load: Load<Row, Filter>,
    private readonly event: 'RefreshOrderList' | 'RefreshShopSaleList',
  ) {
    this.lists = Array.from({ length: count }, () => new PagedStore(1, load));
    makeAutoObservable<this, 'event'>(this, { lists: false, reportEnd: false, event: false }, { autoBind: true });
  }

  /** Until the function that it returns is called. */
  follow() {
    return appEvents.on(this.event, () => {
      for (const list of this.lists) void list.renew();
    });
  }

  /** No row may stand under a filter that it doesn't match, not even when the answer fails. */
  ask(filters: readonly Filter[]) {
    for (const [index, filter] of filters.entries()) void this.lists[index]?.startOver(filter);
  }

  /** How many rows each list has on the server. */
  get counts() {
    return this.lists.map(({ page }) => page?.total_count ?? 0);
  }

  isUnfolded(id: number) {
    return this.unfolded.has(id);
  }

  fold(id: number) {
    if (!this.unfolded.delete(id)) this.unfolded.add(id);
  }
}
