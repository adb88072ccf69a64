/*
 * Holds the chosen type and the suggestions of one search screen, and reads histories and hot
 * words straight from the shared `appStore`. Since no copy is kept here, a cleared or extended
 * history shows wherever that store is observed. Suggestions follow the newest text: each call of
 * `doSearchThink` aborts the one before it.
 */
import { makeAutoObservable, runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import { searchAPI } from '~/services/searchAPI';
import { fetchHotSearchKeys } from '~/stores/configFetchers';
import type { SearchTypeName } from './searchTypes';

/** Suggestions and histories of one open search screen. */
export class SearchPageStore {
  /** The text that `list` answers is `wordKey`. The sample words stand there until the first answer. */
  thinkData = { list: ['春茶礼盒', '蓝牙耳机', '当季水果', '夏季连衣裙', '家用小电器'], wordKey: '' };
  /**
   * The request of the newest text. It is excluded from observation below, as nothing drawn
   * depends on it.
   */
  private pending?: AbortController = undefined;

  constructor(
    /** The place of the chosen type among those offered. */
    public searchType = 0,
    public searchTypeText: SearchTypeName = 'TB',
  ) {
    // `autoBind` lets callers pass methods such as `clearHistory` as bare callbacks.
    makeAutoObservable<this, 'pending'>(this, { pending: false }, { autoBind: true });
  }

  get hisSearchKeys() {
    return appStore.hisSearchKeys;
  }

  get otoHisSearchKeys() {
    return appStore.historyRecord;
  }

  get zyHisSearchKeys() {
    return appStore.zyHistoryRecord;
  }

  get hotSearchKeys() {
    return appStore.hotSearchKeys;
  }

  /**
   * Both fields change in one action, so observers never see the new place with the old name.
   */
  chooseType(index: number, name: SearchTypeName) {
    this.searchType = index;
    this.searchTypeText = name;
  }

  async doSearchThink(text: string) {
    // Comes before the check for an empty text, so that emptying the field also drops the request
    // under way.
    this.pending?.abort();
    const pending = new AbortController();
    this.pending = pending;
    if (text === '') {
      this.thinkData = { list: [], wordKey: '' };
      return;
    }
    try {
      const list = await searchAPI.loadSuggestKeywords({ keywords: text }, { signal: pending.signal });
      // Asks the local controller, since `this.pending` may by now belong to a newer text.
      if (pending.signal.aborted) return;
      // Code after an await runs outside the action, so the change needs one of its own.
      runInAction(() => {
        this.thinkData = { list, wordKey: text };
      });
    } catch {
      // The words before stay.
    }
  }

  refreshHotSearchKeys() {
    return fetchHotSearchKeys();
  }

  addSearchRecord(word: string) {
    appStore.addSearchRecord(word);
  }

  clearHistory() {
    appStore.clearHistory();
  }

  clearOtoHistory() {
    appStore.clearOTOSearchHistory();
  }

  clearZyHistory() {
    appStore.clearZySearchHistory();
  }
}
