import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { Storage } from '~/utils/storage';

/** All of them stand here, for a sign-out empties also those whose screens haven't been loaded. */
export const searchHistoryKeys = ['historyword', 'bussiness_historyword', 'zy_order_search', 'oto_order_search'] as const;

export type SearchHistoryKey = (typeof searchHistoryKeys)[number];

/** The words of a search, kept on the phone without repeats. Several screens may write one history. */
export class SearchHistory {
  words: readonly string[] = [];

  constructor(private readonly key: SearchHistoryKey) {
    makeAutoObservable<this, 'key' | 'show'>(this, { words: observableRef, key: false, show: false }, { autoBind: true });
  }

  async load() {
    this.show(await Storage.get(this.key));
  }

  async add(word: string, place: 'front' | 'end' = 'front') {
    this.show(await (place === 'front' ? Storage.unshift(this.key, word) : Storage.push(this.key, word)));
  }

  async clear() {
    await Storage.delete(this.key);
    this.show([]);
  }

  /** What can't be read or written leaves the words that are shown. */
  private show(stored: unknown) {
    if (Array.isArray(stored)) runInAction(() => (this.words = stored));
  }
}
