import { makeAutoObservable, runInAction } from 'mobx';
import { PagedStore } from '~/stores/PagedStore';
import { newest } from '~/utils/newest';
import { demandCountStore } from './demandCountStore';
import { type DemandKind, demandKinds } from './demandKinds';
import { type DemandTask, taskOrderService } from './taskOrderService';

/** The next page of one status; `before` rows of other statuses stand above its own. */
interface Position {
  place: number;
  page: number;
  before: number;
}

interface TaskPage {
  rows: DemandTask[];
  next?: Position;
}

/** One page; where a status ends, the next one of the tab goes on with the same call. */
async function loadPage(
  statuses: readonly number[],
  page_size: number,
  { place, page, before }: Position,
  held: number,
): Promise<TaskPage> {
  const { list, total_count, summary } = await taskOrderService.demandTaskList({ status: statuses[place] ?? 0, page, page_size });
  demandCountStore.changeOrderStatusNum(summary);
  const above = held + list.length;
  if (list.length > 0 && above - before < total_count) return { rows: list, next: { place, page: page + 1, before } };
  if (place + 1 === statuses.length) return { rows: list };
  const more = await loadPage(statuses, page_size, { place: place + 1, page: 1, before: above }, above);
  return { ...more, rows: [...list, ...more.rows] };
}

/** The merchant's tasks of one kind, a list for each tab, and the choice of several takings at once on the first one. */
export class DemandListStore {
  tab = 0;
  isManaging = false;
  private ticked: readonly DemandTask['id'][] = [];
  readonly lists: readonly PagedStore<DemandTask, Position>[];
  private readonly opened = new Set<number>();

  constructor(private readonly kind: DemandKind) {
    const { tabs, pageSize } = demandKinds[kind];
    this.lists = tabs.map(({ statuses }, index) => {
      const start: Position = { place: 0, page: 1, before: 0 };
      const turn = newest();
      return new PagedStore(start, async (position, held) => {
        const isNewest = turn();
        const page = await loadPage(statuses, pageSize, position, held);
        if (index === 0 && position === start && isNewest()) this.endChoice();
        return page;
      });
    });
    makeAutoObservable<this, 'opened' | 'kind'>(this, { lists: false, opened: false, kind: false }, { autoBind: true });
  }

  private endChoice() {
    runInAction(() => {
      this.ticked = [];
      if (demandKinds[this.kind].reloadEndsManaging) this.isManaging = false;
    });
  }

  isTicked(id: DemandTask['id']) {
    return this.ticked.includes(id);
  }

  get selection() {
    return (this.lists[0]?.rows ?? []).map(({ id }) => id).filter(id => this.ticked.includes(id));
  }

  get isAllTicked() {
    return this.selection.length > 0 && this.selection.length === this.lists[0]?.rows.length;
  }

  toggleManaging() {
    this.isManaging = !this.isManaging;
    this.ticked = [];
  }

  toggle(id: DemandTask['id']) {
    this.ticked = this.ticked.includes(id) ? this.ticked.filter(other => other !== id) : [...this.ticked, id];
  }

  toggleAll() {
    this.ticked = this.isAllTicked ? [] : (this.lists[0]?.rows ?? []).map(({ id }) => id);
  }

  /** Shows a tab; what has been open reloads with it. */
  choose(tab: number) {
    if (tab === this.tab && this.opened.has(tab)) return;
    this.tab = tab;
    this.isManaging = false;
    this.ticked = [];
    this.opened.add(tab);
    this.refresh();
  }

  refresh() {
    for (const tab of this.opened) {
      const list = this.lists[tab];
      void (list?.page ? list.renew() : list?.refresh());
    }
  }
}
