/*
 * Holds a list store and a count for each tab of a screen and keeps both up to date through one
 * event. Opening the screen asks for the counts and subscribes; each event asks for the counts
 * again and, depending on its payload and the screen, reloads lists. Pulling a list down goes
 * through the same event, so linked screens rely on open() having been called.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { shopGoodsService } from '~/services/shopGoodsService';
import { appEvents } from '~/utils/appEvents';
import { newest } from '~/utils/newest';
import { GoodsListStore } from './GoodsListStore';
import type { GoodsTabsScreen } from './goodsTabs';

const wholeList = {};

/** The lists of one screen with their counts. */
export class GoodsTabsStore {
  tab = 0;
  /**
   * By tab index. An entry is missing until its first count succeeds.
   */
  counts: readonly number[] = [];
  readonly lists: readonly GoodsListStore[];
  private readonly opened = new Set<GoodsListStore>();
  private readonly turn = newest();

  constructor(readonly screen: GoodsTabsScreen) {
    const { tabs, source_type } = screen;
    this.lists = tabs.map(({ filter, onlyOffShelf }) => new GoodsListStore({ ...filter, source_type }, { onlyOffShelf }));
    makeAutoObservable<this, 'opened' | 'turn'>(
      this,
      { screen: false, lists: false, counts: observableRef, opened: false, turn: false },
      { autoBind: true },
    );
  }

  /** Follows what happens to goods of this kind until the function that it returns is called. */
  open() {
    void this.count();
    // A real change renews all lists. A mere pull reloads opened lists, and only on linked
    // screens.
    return appEvents.on(this.screen.event, event => {
      void this.count();
      if (event?.isChanged) for (const { list } of this.lists) void list.renew();
      else if (this.screen.isLinked) for (const list of this.opened) list.refresh();
    });
  }

  /** A tab's list loads when it is first shown. */
  openList(list: GoodsListStore) {
    this.opened.add(list);
    void list.reset(wholeList);
  }

  pull(list: GoodsListStore) {
    // Linked lists are reloaded by the event below, this one included; refreshing here too would
    // load it twice.
    if (!this.screen.isLinked) list.refresh();
    appEvents.emit(this.screen.event, {});
  }

  changeTab(tab: number) {
    this.tab = tab;
    for (const list of this.lists) list.manage(false);
  }

  get labels() {
    // A count of 0 or a missing one leaves the bare label, so 3 reads 活动中(3) and 0 reads 活动中.
    return this.screen.tabs.map(({ label }, index) => (this.counts[index] ? `${label}(${this.counts[index]})` : label));
  }

  /** Of the list on show. Its count may have failed. */
  toggleManaging() {
    const list = this.lists[this.tab];
    if (!list) return;
    // Either a count or loaded rows will do.
    if (!this.counts[this.tab] && list.list.rows.length === 0) Toast.show('当前无商品');
    else list.manage(!list.isManaging);
  }

  private async count() {
    // Answers to an earlier round are ignored once a newer one has begun.
    const isNewest = this.turn();
    await Promise.all(
      this.lists.map(async ({ filter: { page_size: _, ...filter } }, index) => {
        const tell = failureTeller();
        try {
          const { page } = await shopGoodsService.getGoodsIndex(filter);
          // Copies and replaces, as the array is observed by reference. Other tabs keep their
          // numbers, whatever the order of the answers.
          if (isNewest()) runInAction(() => (this.counts = Object.assign([...this.counts], { [index]: page.total_count })));
        } catch (error) {
          // Caught per tab, so one failure doesn't stop the others and the old count stays.
          tell(error);
        }
      }),
    );
  }
}
