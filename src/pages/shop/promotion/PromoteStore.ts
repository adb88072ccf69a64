import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { noop } from '~/config/constants';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { PagedStore } from '~/stores/PagedStore';
import { onePerKey } from '~/utils/onePerKey';
import { levelId, loadLevels } from './levels';
import { type PromoteLevelOption, type PromoteTask, promoteService } from './promoteService';

/** By place; the server counts them from 1. */
export const promoteTabs = ['等待开始', '活动中', '活动结束'] as const;

const statusCodes = { 全部任务状态: -1, 已启用任务: 1, 已停用任务: 0 };
export const statusFilters = Object.keys(statusCodes) as (keyof typeof statusCodes)[];
const allLevels = '全部等级';

interface Filters {
  checkedStatus: keyof typeof statusCodes;
  checkedLevel: string;
  promoteKeyword: string;
}

const deleteOnce = onePerKey();

/** The merchant's promotion tasks: a list for each tab, under filters that they share. */
export class PromoteStore {
  tabSelectIndex = 0;
  filters: Filters = { checkedStatus: '全部任务状态', checkedLevel: allLevels, promoteKeyword: '' };
  private levels: readonly PromoteLevelOption[] = [];
  readonly lists = promoteTabs.map((_, index) => this.newList(index + 1));

  constructor() {
    makeAutoObservable<this, 'newList' | 'levels'>(
      this,
      { filters: observableRef, levels: observableRef, lists: false, newList: false },
      { autoBind: true },
    );
  }

  private newList(publish_status: number) {
    return new PagedStore(1, async (page: number, held, { checkedStatus, checkedLevel, promoteKeyword }: Filters) => {
      const level_id = levelId(this.levels, checkedLevel);
      const query = { status: statusCodes[checkedStatus], publish_status, level_id, keyword: promoteKeyword, page };
      const { list, total_count } = await promoteService.getPromoteList(query);
      return { rows: list, next: held + list.length < total_count ? page + 1 : undefined };
    });
  }

  get list() {
    return this.lists[this.tabSelectIndex] as (typeof this.lists)[number];
  }

  /** What the level filter offers; nothing while the levels are unknown. */
  get levelFilters() {
    return this.levels.length > 0 ? [allLevels, ...this.levels.map(({ name }) => name)] : [];
  }

  open() {
    void this.list.reset(this.filters);
    loadLevels().then(levels => runInAction(() => (this.levels = levels)), noop);
  }

  /** A list that was asked with other filters, or never came, is asked again. */
  updateTabIndex(index: number) {
    this.tabSelectIndex = index;
    if (this.list.query !== this.filters) this.ask();
  }

  filter(change: Partial<Filters>) {
    this.filters = { ...this.filters, ...change };
    this.ask();
  }

  /** After a change that may have moved tasks between the tabs: the others follow when they are shown. */
  reload() {
    this.filters = { ...this.filters };
    void this.list.reset(this.filters);
  }

  delPromoteTask(promote_id: PromoteTask['id']) {
    return deleteOnce(promote_id, () => this.deleteTask(promote_id));
  }

  private async deleteTask(promote_id: PromoteTask['id']) {
    const { list } = this;
    Loading.show();
    try {
      await promoteService.deleteTask({ promote_id });
      list.edit(rows => rows.filter(({ id }) => id !== promote_id));
    } catch (error) {
      Toast.errorHandle(error);
    } finally {
      Loading.hide();
    }
    await list.renew();
  }

  /** No task may stand under filters that it doesn't match, not even until the answer is here. */
  private ask() {
    void this.list.startOver(this.filters);
  }
}
