import { makeAutoObservable, runInAction } from 'mobx';
import type { SortOption, TbkGoods } from '~/services/goodsTypes';
import { type SearchConditions, searchAPI } from '~/services/searchAPI';
import { listOf } from '~/utils/replies';
import { Storage } from '~/utils/storage';

const historyKey = 'historyword';

/** Search of the affiliate guide. Only its history outlives a run. */
export class SearchStore {
  /** Newest first. */
  historyRecord: string[] = [];
  /** Suggestions for the text being typed. */
  searchGuess: string[] = [];
  /** Hot search words. */
  commonSearch: string[] = [];
  sortlist: SortOption[] = [];
  goodslist: TbkGoods[] = [];
  refreshing = false;
  private typed = '';

  constructor() {
    makeAutoObservable<this, 'typed'>(this, { typed: false }, { autoBind: true });
  }

  async getHotSearch() {
    this.commonSearch = await searchAPI.loadHotWords();
  }

  async getHistory() {
    const stored = await Storage.get<string[]>(historyKey);
    if (stored) this.historyRecord = stored;
  }

  async appendHistory(word: string) {
    this.historyRecord = listOf(await Storage.unshift(historyKey, word));
  }

  async clearHistory() {
    await Storage.delete(historyKey);
    this.historyRecord = [];
  }

  async getGuessWord(text: string) {
    this.typed = text;
    const words = text.trim() ? await searchAPI.loadSuggestKeywords({ keywords: text }) : [];
    if (this.typed === text) this.searchGuess = words; // else the user has typed on
  }

  async loadSortList() {
    this.sortlist = (await searchAPI.loadSearchPageSortList()).sort;
  }

  async loadGoodsList(params: SearchConditions) {
    const goods = await searchAPI.loadSearchGoodsList(params);
    runInAction(() => {
      this.refreshing = false;
      this.goodslist = params.page_no === 1 ? goods : [...this.goodslist, ...goods];
    });
  }
}

export const searchStore = new SearchStore();
