/*
 * Holds what the search screens show and fills it from `searchAPI`, while the words searched
 * before are left to `SearchHistory`. Suggestions are guarded against late answers by comparing
 * the text they were asked for with the newest one. Goods arrive in pages, of which the first
 * replaces the list.
 */
import { makeAutoObservable, runInAction } from 'mobx';
import type { SortOption, TbkGoods } from '~/services/goodsTypes';
import { type SearchConditions, searchAPI } from '~/services/searchAPI';
import { SearchHistory } from './SearchHistory';

/** Search of the affiliate guide. Only its history outlives a run. */
export class SearchStore {
  /** Suggestions for the text being typed. */
  searchGuess: string[] = [];
  /** Hot search words. */
  commonSearch: string[] = [];
  sortlist: SortOption[] = [];
  goodslist: TbkGoods[] = [];
  refreshing = false;
  /**
   * Text of the latest `getGuessWord` call. It only serves for comparison, so it is not
   * observable.
   */
  private typed = '';
  private readonly history = new SearchHistory('historyword');

  constructor() {
    makeAutoObservable<this, 'typed' | 'history'>(this, { typed: false, history: false }, { autoBind: true });
  }

  async getHotSearch() {
    this.commonSearch = await searchAPI.loadHotWords();
  }

  /** Newest first. */
  get historyRecord() {
    return this.history.words;
  }

  getHistory() {
    return this.history.load();
  }

  appendHistory(word: string) {
    return this.history.add(word);
  }

  clearHistory() {
    return this.history.clear();
  }

  async getGuessWord(text: string) {
    this.typed = text;
    // Blank text empties the suggestions without a request.
    const words = text.trim() ? await searchAPI.loadSuggestKeywords({ keywords: text }) : [];
    if (this.typed === text) this.searchGuess = words; // else the user has typed on
  }

  async loadSortList() {
    this.sortlist = (await searchAPI.loadSearchPageSortList()).sort;
  }

  async loadGoodsList(params: SearchConditions) {
    const goods = await searchAPI.loadSearchGoodsList(params);
    // Both fields change in one action, so observers never see the refresh ended with the old
    // goods still listed.
    runInAction(() => {
      this.refreshing = false;
      this.goodslist = params.page_no === 1 ? goods : [...this.goodslist, ...goods];
    });
  }
}

export const searchStore = new SearchStore();
