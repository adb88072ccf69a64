/*
 * Keeps the blocks of the home page for its views. Most are put in from outside through plain
 * setters that replace the whole list; the store itself loads only the categories and the
 * selection, which grows by one page a call.
 */
import { makeAutoObservable, runInAction } from 'mobx';
import type { TbkGoods } from '~/services/goodsTypes';
import { type Headline, type HomeCategory, homeAPI } from '~/services/homeAPI';

type Block = Record<string, unknown>;

/** Home data of the affiliate guide. */
export class HomeStore {
  category: HomeCategory[] = [];
  mainBanner: Block[] = [];
  headline: Headline[] = [];
  channel: Block[] = [];
  subBanner: Block[] = [];
  jpSpecial: Block[] = [];
  specialGroup: Block[] = [];
  /** Goods of the selection, page by page. */
  todaySelect: TbkGoods[] = [];
  todaySelectConfig: { id: number | string; nextPage: number } = { id: '', nextPage: 1 };

  constructor() {
    // todaySelectConfig is left unobserved: it only steers the next request, so a change to it
    // redraws nothing.
    makeAutoObservable(this, { todaySelectConfig: false }, { autoBind: true });
  }

  get categoryNames() {
    return this.category.map(({ name }) => name);
  }

  async fetchCategory() {
    const answer = await homeAPI.loadHomeCategory();
    // Without an answer the earlier categories stay.
    if (answer) this.setCategory(answer.list);
  }

  setCategory(list: HomeCategory[]) {
    this.category = list;
  }

  setMainBanner(list: Block[]) {
    this.mainBanner = list;
  }

  setHeadline(list: Headline[]) {
    this.headline = list;
  }

  setChannel(list: Block[]) {
    this.channel = list;
  }

  setSubBanner(list: Block[]) {
    this.subBanner = list;
  }

  setJpSpecial(list: Block[]) {
    this.jpSpecial = list;
  }

  setSpecialGroup(list: Block[]) {
    this.specialGroup = list;
  }

  async addTodaySelect() {
    const { id, nextPage } = this.todaySelectConfig;
    const goods = await homeAPI.loadHomeGoodsList({ mod_id: id, page_no: nextPage, page_size: 15 });
    runInAction(() => {
      this.todaySelect.push(...goods);
      // The page moves on only once its goods are in the list. A rejected call leaves nextPage as
      // it was, so the next call asks for the same page again.
      this.todaySelectConfig.nextPage += 1;
    });
  }
}

export const homeStore = new HomeStore();
