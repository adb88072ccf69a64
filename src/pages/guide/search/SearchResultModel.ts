/*
 * Loads pages of goods for a keyword on top of LoadListBaseModel. The base is given two hooks:
 * `prepare` fetches the search settings, and `request` turns them, the keyword and the sort order
 * into the query for one page. The methods that change the keyword, range or coupon filter store
 * the value first and reload afterwards, so the next request already reads it.
 */
import { actionBound, makeObservable, observableRef, runInAction } from 'mobx';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { SubCategoryType } from '~/config/constants';
import { goodsApi } from '~/services/goodsApi';
import { searchAPI } from '~/services/searchAPI';
import { LoadListBaseModel, type PagePlace } from '../LoadListBaseModel';

interface SearchConfig {
  /** Only goods with a coupon. */
  hasCoupon: boolean;
  /** The range can be chosen. */
  needRange: boolean;
  /** The whole network, not only this site. */
  isAllRange?: boolean;
  needCtrlCoupon: boolean;
  /** Two goods in a row. */
  layout: boolean;
}

/** Affiliate goods that match a keyword. */
export class SearchResultModel extends LoadListBaseModel {
  /**
   * Stands until the settings arrive. `isAllRange` is absent, which counts as this site only.
   */
  searchConfig: SearchConfig = { needCtrlCoupon: false, needRange: false, hasCoupon: false, layout: false };
  private pending?: AbortController = undefined;

  constructor(
    public keyword: string,
    sort = '',
    /** 0 Taobao, 1 JD. */
    readonly searchType = 0,
  ) {
    super({ type: SubCategoryType.HeadSideslip, modId: '', sort });
    this.config = { ...this.config, category: [], isShowCategory: false };
    makeObservable(this, {
      searchConfig: observableRef,
      loadConfig: actionBound,
      changeCoupon: actionBound,
      changeKey: actionBound,
      changeRange: actionBound,
      changeLayout: actionBound,
    });
  }

  /**
   * Settings are laid over the present values, so a field they don't carry keeps what it had. A
   * failure is passed to the caller.
   */
  async loadConfig() {
    const settings = await searchAPI.loadSearchConfig();
    runInAction(() => {
      this.searchConfig = { ...this.searchConfig, ...settings };
    });
  }

  /**
   * Makes the settings part of loading: if they fail, the list shows as failed, and a refresh asks
   * for them again.
   */
  protected override prepare() {
    return this.loadConfig();
  }

  protected override request(place: PagePlace) {
    // Only the newest page request stays alive, so goods for an earlier keyword or filter can't
    // arrive late.
    this.pending?.abort();
    this.pending = new AbortController();
    const { hasCoupon, isAllRange } = this.searchConfig;
    // JD sends range 3 whatever was chosen; Taobao sends 1 for the whole network and 2 for this
    // site.
    return goodsApi.getSubCategoryList<GoodsItem[]>({
      type: this.type,
      sort: this.sortKey,
      q: this.keyword,
      has_coupon: String(hasCoupon),
      tk_search_range: this.searchType === 1 ? 3 : isAllRange ? 1 : 2,
      ...place,
      config: { signal: this.pending.signal },
    });
  }

  changeCoupon(hasCoupon: boolean) {
    // A new object each time, because `observableRef` notices a new reference but no change within
    // the object.
    this.searchConfig = { ...this.searchConfig, hasCoupon };
    return this.reloadData();
  }

  changeKey(word: string) {
    this.keyword = word;
    this.pages.clear(); // goods of the old word must not stand under the new one
    return this.reloadData();
  }

  changeRange(isAllRange: boolean) {
    this.searchConfig = { ...this.searchConfig, isAllRange };
    return this.reloadData();
  }

  /**
   * Only the drawing changes, so the loaded goods stay and nothing is requested.
   */
  changeLayout(layout: boolean) {
    this.searchConfig = { ...this.searchConfig, layout };
  }
}
