import { actionBound, makeObservable, observable, observableRef, runInAction } from 'mobx';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { SubCategoryType } from '~/config/constants';
import { type GoodItemLayout, ListStyleMap } from '~/config/goodsLayouts';
import { LoadConfStore } from '~/core/LoadConfStore';
import type { ApiError } from '~/http/types';
import { goodsApi } from '~/services/goodsApi';
import type { CategoryEntry, GoodsBlockPage, LuckyShareConfig, PopularShareConfig, SortOption } from '~/services/goodsTypes';

export type ListKind = (typeof SubCategoryType)[keyof typeof SubCategoryType];

/** What the sort bar reports. */
export interface SortChange {
  /** The key for the server: the field with its direction. */
  sortK: string;
  sortKey: string;
  sortKeySuffix: string;
}

export interface GoodsListConfig {
  isShowCategory: boolean;
  isShowSortList?: boolean;
  category: CategoryEntry[];
  sortList: SortOption[];
  category_type?: number | string;
  list_style?: number;
}

export interface GoodsListData {
  goodsList: GoodsItem[];
  isPageEnd: boolean;
  goodType?: GoodItemLayout | '';
}

/** Configuration of a goods block. */
interface GoodsBlockConfig {
  is_show_category?: boolean;
  category?: CategoryEntry[];
  sortList?: SortOption[];
  category_type?: number | string;
  list_style?: number;
  business_id?: number | string;
  /** JSON text. */
  arguments?: string;
}

export interface GoodsListOptions {
  type: ListKind;
  modId: number | string;
  sort?: string;
}

/** The goods source of a block whose arguments name none, by business. */
const usualSource: Record<string, number> = { 2: 0, 3: 1 };

/** Base of the stores with a paged goods list: categories, sort and pages of one goods block or one top category. */
export class LoadListBaseModel extends LoadConfStore {
  config: GoodsListConfig;
  data: GoodsListData = { goodsList: [], isPageEnd: false };
  /** Sharing of a local-life block's hot goods. */
  bpShareConfig: PopularShareConfig = {};
  /** Sharing of its lucky group-buys. */
  lunckyShareConfig: LuckyShareConfig = {};
  goodsSourceType = 0;

  readonly type: ListKind;
  readonly isHeadTop: boolean;
  readonly modId: number | string;
  sortKey: string;
  sortWord: string;
  sortWordSuffix = '';
  /** `page_no` is the page or cursor to ask next. */
  pageConfig: { page_no: number | string; page_size: number } = { page_no: 1, page_size: 10 };
  catId: number | string = '';
  keyWord = '';
  /** When the first page arrived: tells one list from the next. */
  loadTime = Date.now();
  _searchType = 0;

  /** Raised by every return to page 1: answers to older requests are dropped. */
  private generation = 0;
  private loadingGeneration = -1;

  constructor({ type, modId, sort = '' }: GoodsListOptions) {
    super();
    this.type = type;
    this.isHeadTop = type === SubCategoryType.HeadSideslip;
    this.modId = modId;
    this.sortKey = sort;
    this.sortWord = sort;
    this.config = { category: Array(8).fill({}), sortList: [], isShowCategory: this.isHeadTop, isShowSortList: true };
    // The records stay plain: only whole lists are replaced.
    makeObservable(this, {
      config: observableRef,
      data: observableRef,
      bpShareConfig: observableRef,
      lunckyShareConfig: observableRef,
      goodsSourceType: observable,
      sortWord: observable,
      sortWordSuffix: observable,
      loadCategory: actionBound,
      loadGoodData: actionBound,
      changeCat: actionBound,
      changeSort: actionBound,
      resetPage: actionBound,
      reloadData: actionBound,
      initLoad: actionBound,
    });
  }

  async loadCategory() {
    const { type, modId, pageConfig } = this;
    const answer = (await goodsApi.getSubCategory({ type, id: modId, mod: modId, ...pageConfig })) as GoodsBlockConfig;
    const { category = [], sortList = [], is_show_category = true, category_type, list_style } = answer;
    const source = usualSource[String(answer.business_id)];
    const goodsSourceType =
      answer.arguments && source !== undefined ? (JSON.parse(answer.arguments).goods_source_type ?? source) : this.goodsSourceType;
    const [firstSort] = sortList;
    if (Number(answer.business_id) === 2 && firstSort) this.sortKey = `${firstSort.field}_${firstSort.def}`;
    const isShowCategory = is_show_category && category.length > 0;
    if (isShowCategory) {
      this.catId = category[0]?.id ?? '';
      this.keyWord = category[0]?.name ?? '';
    }
    runInAction(() => {
      this.goodsSourceType = goodsSourceType;
      this.config = { isShowCategory, category, sortList, category_type, list_style };
    });
  }

  /** The goods of the current page. Stores with another source replace it. */
  request(extra: object = {}): Promise<GoodsItem[] | GoodsBlockPage<GoodsItem>> {
    const { type, modId, pageConfig, catId, keyWord } = this;
    const option = this.config.sortList.find(({ field }) => field === this.sortKey);
    if (option) this.sortKey = `${option.field}_${option.def}`;
    return goodsApi.getSubCategoryList({
      type,
      sort: this.sortKey,
      id: modId,
      mod: modId,
      cat: catId,
      q: keyWord,
      ...pageConfig,
      ...extra,
    });
  }

  async loadGoodData(extra: object = {}) {
    const { generation } = this;
    const page = this.pageConfig.page_no;
    const isFirst = page === 1;
    if ((!isFirst && this.data.isPageEnd) || this.loadingGeneration === generation) return;
    this.loadingGeneration = generation;
    try {
      const answer = await this.request(extra);
      if (generation === this.generation) this.takePage(answer, page);
    } catch (error) {
      if (generation === this.generation && isFirst) this.takeRefusal(error as ApiError);
    } finally {
      if (this.loadingGeneration === generation) this.loadingGeneration = -1;
    }
  }

  /** Of a first page. */
  private takeRefusal({ code }: ApiError) {
    if (Number(code) === 500) this.doneError();
    else if (!this.loadConf.loading) return;
    else if (this.data.goodsList.length > 0) this.doneList();
    else this.doneEmpty();
  }

  private takePage(answer: GoodsItem[] | GoodsBlockPage<GoodsItem>, page: number | string) {
    const isFirst = page === 1;
    const reply: GoodsBlockPage<GoodsItem> = Array.isArray(answer)
      ? { source_data: { item_list: answer, min_id: Number(page) + 1 } }
      : answer;
    const { item_list = [], min_id = Number(page) + 1 } = reply.source_data ?? {};
    const goodsList = isFirst ? item_list : [...this.data.goodsList, ...item_list];
    this.pageConfig.page_no = min_id;
    if (isFirst) {
      this.loadTime = Date.now();
      this._searchType = reply.source_type === 'jd' ? 1 : 0;
    }
    // In the records themselves: new ones would have every cell drawn again.
    if (reply.now !== undefined) for (const goods of goodsList) goods.nowTime = reply.now;
    runInAction(() => {
      if (Number(reply.business_id) === 2) {
        this.bpShareConfig = reply.popular_config ?? {};
        this.lunckyShareConfig = reply.lucky_config ?? {};
      }
      this.data = {
        goodsList,
        isPageEnd: item_list.length < this.pageConfig.page_size,
        goodType: ListStyleMap[reply.list_style ?? -1],
      };
      if (!isFirst) return;
      if (goodsList.length > 0) this.doneList();
      else this.doneEmpty();
    });
  }

  changeCat(catId: number | string, keyWord: string, extra: object = {}) {
    this.catId = catId;
    this.keyWord = keyWord;
    this.sortKey = '';
    this.sortWord = '';
    this.sortWordSuffix = '';
    return this.reloadData(false, extra);
  }

  changeSort({ sortK, sortKey, sortKeySuffix }: SortChange, extra: object = {}) {
    this.sortKey = sortK;
    this.sortWord = sortKey;
    this.sortWordSuffix = sortKeySuffix;
    return this.reloadData(false, extra);
  }

  resetPage() {
    this.generation += 1;
    this.pageConfig.page_no = 1;
  }

  /** The old goods stay until the new first page is here. */
  reloadData(reset = false, extra: object = {}) {
    if (reset) this.resetLoadConf();
    this.resetPage();
    return this.loadGoodData(extra);
  }

  async initLoad() {
    this.loadConf = { ...this.loadConf, loading: true };
    try {
      await this.loadCategory();
    } catch (error) {
      if (Number((error as ApiError).code) === 500) this.doneError();
      else this.doneEmpty();
      return;
    }
    await this.reloadData();
  }
}
