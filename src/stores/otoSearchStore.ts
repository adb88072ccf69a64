import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { type OtoShopListItem, type ShopPage, type ShopQuery, searchShopByCondition } from '~/services/otoSearchApi';

/** Results of the local-life shop search. */
export class OtoSearchStore {
  searchResult: OtoShopListItem[] = [];
  page: Record<string, unknown> = {};
  isRefresh = false;
  private search = 0;

  constructor() {
    makeAutoObservable<this, 'search'>(this, { searchResult: observableRef, page: observableRef, search: false }, { autoBind: true });
  }

  /** A refresh starts a new search; answers to the one before are dropped. */
  async searchShopByCondition(refresh: unknown, query: ShopQuery) {
    const isRefresh = Boolean(refresh);
    this.isRefresh = isRefresh;
    if (isRefresh) this.search += 1;
    const { search } = this;
    // A failed search keeps what is shown, without a message.
    const answer: ShopPage | undefined = await searchShopByCondition(query).catch(() => undefined);
    if (search !== this.search) return;
    setTimeout(() => {
      if (search === this.search) runInAction(() => (this.isRefresh = false));
    }, 200);
    if (!answer) return;
    runInAction(() => {
      this.page = answer.page ?? {};
      this.searchResult = isRefresh ? answer.list : [...this.searchResult, ...answer.list];
    });
  }
}

export const otoSearchStore = new OtoSearchStore();
