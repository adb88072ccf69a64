import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { wholeCity } from '~/component/area/RegionStore';
import { noop } from '~/config/constants';
import type { PromoteTaskItem } from '~/services/userCenterTypes';
import { PagedStore } from '~/stores/PagedStore';
import { newest } from '~/utils/newest';
import { o2oTaskService } from './o2oTaskService';

const pageSize = 20;

/** Names and codes of the chosen province, city and district. */
export type AreaChoice = readonly { label: string | null; value: number | string | null }[];

/** What the server filters by: the lowest chosen area. */
export function areaQuery(areaCode: string) {
  const codes = areaCode.split('-');
  const last = codes.at(-1);
  return last === wholeCity.value ? { city_id: codes.at(-2) } : { district_id: last };
}

const nextPage = (page: number, pages: number | string) => (Number(pages) > page ? page + 1 : undefined);

const createServices = () =>
  new PagedStore<PromoteTaskItem, number, string>(1, async (page, _, areaCode) => {
    const query = { page_count: pageSize, page, type: 2, source: 4, ...areaQuery(areaCode) } as const;
    const { list, page_count } = await o2oTaskService.fetchTabTask(query);
    return { rows: list, next: nextPage(page, page_count) };
  });

const createMall = () =>
  new PagedStore<PromoteTaskItem, number, number>(1, async (page, _, sort) => {
    const { list, page_count } = await o2oTaskService.fetchTabTask({ page_count: pageSize, page, type: 3, source: sort + 1 });
    return { rows: list, next: nextPage(page, page_count) };
  });

type ShownList = Pick<PagedStore<PromoteTaskItem, number>, 'rows' | 'state' | 'hasMore' | 'refresh' | 'loadMore' | 'query'>;

/** Without a known area there is nothing to ask for. */
export const emptyList: ShownList = {
  rows: [],
  state: 'ready',
  hasMore: false,
  query: undefined,
  refresh: async () => noop(),
  loadMore: async () => noop(),
};

const waitingList: ShownList = { ...emptyList, state: 'loading' };

/** The promotion tasks of the task home: those that the user has taken, services of an area and goods of the mall. */
export class PromotionListStore {
  /** 0 services, 1 the mall. */
  subTab = 0;
  titles = ['严选服务任务', '爆品商城任务'];
  /** Of the mall: by publishing, red envelope or end. */
  sort = 0;
  chipText = '';
  /** Codes joined by "-". Nothing when the user can't be located. */
  areaCode: string | undefined = '';
  /** Nothing before the first answer. */
  myTasks: readonly PromoteTaskItem[] | undefined = undefined;
  hasFailed = false;

  readonly services = createServices();
  readonly mall = createMall();
  private hasAsked = false;
  private hasChosen = false;
  private isClosed = false;
  private myTasksTurn = newest();

  constructor() {
    const plain = { services: false, mall: false, hasChosen: false, isClosed: false, myTasksTurn: false } as const;
    makeAutoObservable<this, keyof typeof plain>(this, { ...plain, titles: observableRef, myTasks: observableRef }, { autoBind: true });
  }

  /** The user couldn't be located and has chosen nothing. */
  get lacksArea() {
    return this.areaCode === undefined;
  }

  get list(): ShownList {
    if (this.subTab === 1) return this.mall as ShownList;
    if (this.hasAsked) return this.services as ShownList;
    return this.lacksArea ? emptyList : waitingList;
  }

  /** The list in front from its first page, and the user's own tasks. */
  refresh() {
    if (this.subTab === 1) void this.mall.reset(this.sort);
    else this.loadServices();
    void this.loadMyTasks();
  }

  private loadServices() {
    if (this.areaCode === undefined) return;
    this.hasAsked = true;
    void this.services.reset(this.areaCode);
  }

  async loadMyTasks() {
    const isNewest = this.myTasksTurn();
    this.hasFailed = false;
    const answer = await o2oTaskService.fetchDayTask({ type: '', page_count: pageSize, page: 1 }).catch(() => undefined);
    if (!isNewest()) return;
    runInAction(() => {
      if (answer) this.myTasks = answer.list;
      else this.hasFailed = true;
    });
  }

  async loadTitles() {
    const types = await o2oTaskService.fetchTabTypeData().catch(() => []);
    if (types.length < 2) return;
    runInAction(() => {
      this.titles = types.slice(0, 2).map(({ name }, index) => name || (this.titles[index] ?? ''));
    });
  }

  /** A list whose first page never came is asked for again. */
  chooseSubTab(subTab: number) {
    if (subTab === this.subTab) return;
    this.subTab = subTab;
    if (!(subTab === 1 ? this.mall : this.services).page) this.refresh();
  }

  chooseSort(sort: number) {
    if (sort === this.sort) return;
    this.sort = sort;
    this.refresh();
  }

  chooseArea(levels: AreaChoice) {
    this.hasChosen = true;
    this.enterArea(levels.map(({ label }) => label).join('-'), levels.map(({ value }) => value).join('-'));
  }

  /** The user is looked for once more. */
  expectArea() {
    this.areaCode ??= '';
  }

  /** Where the user is. Later positions change nothing once the user has chosen. */
  locate(name: string, id: number | string | null | undefined) {
    if (this.hasChosen || this.isClosed) return;
    if (id) {
      if (String(id) !== this.areaCode) this.enterArea(name, String(id));
    } else if (!this.areaCode) {
      this.chipText = name;
      this.areaCode = undefined;
    }
  }

  /** Positioning goes on for the rest of the run. */
  close() {
    this.isClosed = true;
  }

  private enterArea(name: string, areaCode: string) {
    this.chipText = name;
    this.areaCode = areaCode;
    this.loadServices(); // also while the mall is in front
    void this.loadMyTasks();
  }
}
