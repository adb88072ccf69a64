import { actionBound, makeObservable, observable, observableRef, runInAction } from 'mobx';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { noop, SubCategoryType } from '~/config/constants';
import { type GoodItemLayout, ListStyleMap } from '~/config/goodsLayouts';
import { goodsApi } from '~/services/goodsApi';
import type { CategoryEntry, GoodsBlockPage, LuckyShareConfig, PopularShareConfig, SortOption } from '~/services/goodsTypes';
import { PagedStore } from '~/stores/PagedStore';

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

/** What a page tells beside its goods. */
interface GoodsLook {
  goodType?: GoodItemLayout | '';
  /** "jd" for goods of JD. */
  source_type?: string;
  /** Sharing of a local-life block's hot goods, and of its lucky group-buys. */
  popular_config?: PopularShareConfig;
  lucky_config?: LuckyShareConfig;
}

/** Which part of a list is asked for: a page number, or the cursor that came with the page before. */
export interface PagePlace {
  page_no: number | string;
  page_size: number;
}

interface GoodsQuery {
  /** Further fields of the goods requests. */
  extra: object;
  /** Tells one choice of category, order or keyword from the next: the store itself holds them. */
  choice: number;
}

const page_size = 10;

/** Base of the stores with a paged goods list: categories, sort and pages of one goods block or one top category. */
export class LoadListBaseModel {
  config: GoodsListConfig;
  goodsSourceType = 0;
  /** Its list offers another try, so failures stay silent. */
  readonly pages = new PagedStore<GoodsItem, number | string, GoodsQuery, GoodsLook>(
    1,
    (page, _, { extra }) => this.loadPage(page, extra),
    noop,
  );

  readonly type: ListKind;
  readonly isHeadTop: boolean;
  readonly modId: number | string;
  sortKey: string;
  sortWord: string;
  sortWordSuffix = '';
  catId: number | string = '';
  keyWord = '';
  private prepared?: Promise<void> = undefined;
  private choices = 0;

  constructor({ type, modId, sort = '' }: GoodsListOptions) {
    this.type = type;
    this.isHeadTop = type === SubCategoryType.HeadSideslip;
    this.modId = modId;
    this.sortKey = sort;
    this.sortWord = sort;
    this.config = { category: Array(8).fill({}), sortList: [], isShowCategory: this.isHeadTop, isShowSortList: true };
    // The records stay plain: only whole lists are replaced.
    makeObservable(this, {
      config: observableRef,
      goodsSourceType: observable,
      sortWord: observable,
      sortWordSuffix: observable,
      loadCategory: actionBound,
      changeCat: actionBound,
      changeSort: actionBound,
      reloadData: actionBound,
    });
  }

  async loadCategory() {
    const { type, modId } = this;
    const answer = (await goodsApi.getSubCategory({ type, id: modId, mod: modId, page_no: 1, page_size })) as GoodsBlockConfig;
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

  /** What has to be known before the first goods are asked for. After a failure the next try begins with it. */
  protected prepare() {
    return this.loadCategory();
  }

  /** The goods of one page. Stores with another source replace it. */
  protected request(place: PagePlace, extra: object): Promise<GoodsItem[] | GoodsBlockPage<GoodsItem>> {
    const { type, modId, catId, keyWord } = this;
    const option = this.config.sortList.find(({ field }) => field === this.sortKey);
    if (option) this.sortKey = `${option.field}_${option.def}`;
    return goodsApi.getSubCategoryList({ type, sort: this.sortKey, id: modId, mod: modId, cat: catId, q: keyWord, ...place, ...extra });
  }

  private async loadPage(page_no: number | string, extra: object) {
    this.prepared ??= this.prepare().catch(error => {
      this.prepared = undefined;
      throw error;
    });
    await this.prepared;
    const answer = await this.request({ page_no, page_size }, extra);
    const reply: GoodsBlockPage<GoodsItem> = Array.isArray(answer) ? { source_data: { item_list: answer } } : answer;
    const { source_data, now, list_style, source_type, popular_config, lucky_config } = reply;
    const { item_list: rows = [], min_id = Number(page_no) + 1 } = source_data ?? {};
    // In the records themselves: new ones would have every cell drawn again.
    if (now !== undefined) for (const goods of [...this.pages.rows, ...rows]) goods.nowTime = now;
    const sharing = Number(reply.business_id) === 2 ? { popular_config, lucky_config } : {};
    return { rows, next: rows.length < page_size ? undefined : min_id, goodType: ListStyleMap[list_style ?? -1], source_type, ...sharing };
  }

  changeCat(catId: number | string, keyWord: string, extra: object = {}) {
    this.catId = catId;
    this.keyWord = keyWord;
    this.sortKey = '';
    this.sortWord = '';
    this.sortWordSuffix = '';
    return this.reloadData(extra);
  }

  changeSort({ sortK, sortKey, sortKeySuffix }: SortChange, extra: object = {}) {
    this.sortKey = sortK;
    this.sortWord = sortKey;
    this.sortWordSuffix = sortKeySuffix;
    return this.reloadData(extra);
  }

  /** For another choice. The old goods stay until the new first page is here, which is shown from its top. */
  reloadData(extra: object = {}) {
    this.choices += 1;
    return this.pages.reset({ extra, choice: this.choices });
  }
}
