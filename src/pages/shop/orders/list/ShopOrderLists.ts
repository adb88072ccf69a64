import { makeAutoObservable } from 'mobx';
import { PagedStore } from '~/stores/PagedStore';
import { appEvents } from '~/utils/appEvents';
import { deadlineEnds } from '../ordersChanged';
import { shopOrderService } from '../shopOrderService';
import type { ShopOrder } from '../shopOrderTypes';
import type { ShopOrderFilter } from './orderKinds';

const page_size = 10;

const newList = () =>
  new PagedStore(
    1,
    async (page, held, filter: ShopOrderFilter) => {
      const { list, total_count } = await shopOrderService.getOrderList({ ...filter, page, page_size });
      return { rows: list, total_count, next: held + list.length < total_count ? page + 1 : undefined };
    },
    undefined,
    ({ id }: ShopOrder) => id,
  );

/** The order lists of one screen. */
export class ShopOrderLists {
  readonly lists: readonly ReturnType<typeof newList>[];
  readonly reportEnd = deadlineEnds();
  /** Orders that show all their goods. */
  private readonly unfolded = new Set<ShopOrder['id']>();

  constructor(count: number) {
    this.lists = Array.from({ length: count }, newList);
    makeAutoObservable(this, { lists: false, reportEnd: false }, { autoBind: true });
  }

  /** Reloads the lists in place whenever an order has changed, until the function that it returns is called. */
  follow() {
    return appEvents.on('RefreshOrderList', () => {
      for (const list of this.lists) void list.renew();
    });
  }

  ask(filters: readonly ShopOrderFilter[]) {
    for (const [index, filter] of filters.entries()) void this.lists[index]?.reset(filter);
  }

  /** How many orders each list has on the server. */
  get counts() {
    return this.lists.map(({ page }) => page?.total_count ?? 0);
  }

  isUnfolded(id: ShopOrder['id']) {
    return this.unfolded.has(id);
  }

  fold(id: ShopOrder['id']) {
    if (!this.unfolded.delete(id)) this.unfolded.add(id);
  }
}
