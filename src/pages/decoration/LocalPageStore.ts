import { makeAutoObservable, observableRef } from 'mobx';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { localLife, noop, SubCategoryType } from '~/config/constants';
import { ListStyleMap } from '~/config/goodsLayouts';
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import type { OtoServiceCategoryItem } from '~/pages/O2O/OtoServiceGoodsCell';
import { configApi } from '~/services/configApi';
import { goodsApi } from '~/services/goodsApi';
import type { SortOption } from '~/services/goodsTypes';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { getDoubleList } from '~/utils/format';
import { shownViews } from './localRows';
import type { PageModel } from './pageModel';

const pageSize = 20;
/** A shorter page of goods is the last one. */
const shortestPage = 5;

interface GoodsPage {
  source_data?: { item_list?: GoodsItem[] };
  sort?: SortOption[];
  list_style?: number;
}

/** The lists under a local-life page; its shops live in `otoLocationStore`. */
export class LocalPageStore {
  mainGood = {
    list: [] as GoodsItem[],
    /** The page to load next. */
    page: 1,
    /** Sort key. */
    field: 'hot_des',
    /** Sort options. */
    tabList: [] as SortOption[],
    isPageEnd: false,
    /** Layout key of the cells. */
    goodType: '' as string,
  };
  /** Rows of up to two home services. */
  category = { list: [] as OtoServiceCategoryItem[][], page: 1, isPageEnd: false };
  /** The chosen one of the tabs: 0 shops, 1 goods. */
  otoIndex = 0;
  /** The chosen sort option. */
  sortIndex = 0;

  private readonly modeId: number | string;
  /** Raised by every return to page 1: replies to older requests are dropped. */
  private goodsTurn = 0;
  private loadingTurn = -1;
  private isLoadingCategory = false;

  /** `businessType` is that of the goods. Only local-life goods have the bar with the tabs and orders. */
  constructor(
    readonly model: PageModel,
    readonly businessType?: number,
  ) {
    this.modeId = (model.goods ?? model.shopGoods)?.blockId ?? 0;
    makeAutoObservable<this, 'modeId' | 'goodsTurn' | 'loadingTurn' | 'isLoadingCategory'>(
      this,
      {
        model: false,
        businessType: false,
        mainGood: observableRef,
        category: observableRef,
        modeId: false,
        goodsTurn: false,
        loadingTurn: false,
        isLoadingCategory: false,
      },
      { autoBind: true },
    );
  }

  get hasGoods() {
    return Boolean(this.model.goods || this.model.shopGoods);
  }

  get hasSortBar() {
    return this.businessType === localLife && (this.hasGoods || this.model.hasMainShops);
  }

  get views() {
    return shownViews(this.model, this.otoIndex, this.hasSortBar);
  }

  changeTab(index: number) {
    this.otoIndex = index;
  }

  changeSort(index: number, field: string) {
    this.sortIndex = index;
    void this.reloadGoods(field);
  }

  /** For a new place or order. The old goods stay until the new ones are here. */
  reloadGoods(field = this.mainGood.field) {
    this.goodsTurn += 1;
    this.mainGood = { ...this.mainGood, field, page: 1, isPageEnd: false };
    return this.loadGoods();
  }

  async loadGoods() {
    const turn = this.goodsTurn;
    const { page, field, isPageEnd } = this.mainGood;
    if (!this.modeId || isPageEnd || this.loadingTurn === turn) return;
    this.loadingTurn = turn;
    const { latitude, longitude } = appStore.userLocalInfo;
    try {
      const reply = await goodsApi.getSubCategoryList<GoodsPage>({
        type: SubCategoryType.GoodModule,
        id: this.modeId,
        sort: field,
        page_no: page,
        page_size: pageSize,
        lat: latitude ?? 0,
        lon: longitude ?? 0,
        city_id: otoLocationStore.localData.id ?? '',
        district_id: otoLocationStore.district.id ?? '',
      });
      if (turn === this.goodsTurn) this.takeGoods(reply);
    } catch (error) {
      if (turn === this.goodsTurn) Toast.errorHandle(error);
    } finally {
      if (this.loadingTurn === turn) this.loadingTurn = -1;
    }
  }

  private takeGoods({ source_data, sort = [], list_style = 0 }: GoodsPage) {
    const { list, page } = this.mainGood;
    const goods = source_data?.item_list ?? [];
    this.mainGood = {
      ...this.mainGood,
      ...(page === 1 ? { list: goods, tabList: sort, goodType: ListStyleMap[list_style] ?? '' } : { list: [...list, ...goods] }),
      page: page + 1,
      isPageEnd: goods.length < shortestPage,
    };
  }

  async loadCategory() {
    const { list, page, isPageEnd } = this.category;
    if (isPageEnd || this.isLoadingCategory) return;
    this.isLoadingCategory = true;
    try {
      const reply = await configApi.getCategoryList({ page_size: pageSize, page });
      const rows = [...(page === 1 ? [] : list), ...getDoubleList(reply.list)];
      this.category = { list: rows, page: page + 1, isPageEnd: rows.length * 2 >= reply.total_count };
    } catch {
      // The next scroll asks again.
    } finally {
      this.isLoadingCategory = false;
    }
  }

  /** The next page of every list that is shown. */
  loadMore() {
    // The district that is being found will load its own shops.
    const loadShops = otoLocationStore.otoLoading ? noop : otoLocationStore.loadingMore;
    const load = { categories: this.loadCategory, shops: loadShops, goods: this.loadGoods };
    for (const view of this.views) void load[view]();
  }
}
