import { makeAutoObservable } from 'mobx';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { localLife, noop, SubCategoryType } from '~/config/constants';
import { ListStyleMap } from '~/config/goodsLayouts';
import { appStore } from '~/core/appStore';
import type { OtoServiceCategoryItem } from '~/pages/O2O/OtoServiceGoodsCell';
import { configApi } from '~/services/configApi';
import { goodsApi } from '~/services/goodsApi';
import type { SortOption } from '~/services/goodsTypes';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { PagedStore } from '~/stores/PagedStore';
import { getDoubleList } from '~/utils/format';
import { type LocalView, shownViews } from './localRows';
import type { PageModel } from './pageModel';

const pageSize = 20;
/** A shorter page of goods is the last one. */
const shortestPage = 5;

interface GoodsAnswer {
  source_data: { item_list: GoodsItem[] };
  sort: SortOption[];
  list_style?: number;
}

/** The order and the place. */
type GoodsQuery = ReturnType<typeof queryOf>;

function queryOf(sort: string) {
  const { latitude, longitude } = appStore.userLocalInfo;
  const { localData, district } = otoLocationStore;
  return { sort, lat: latitude ?? 0, lon: longitude ?? 0, city_id: localData.id ?? '', district_id: district.id ?? '' };
}

/** What the first page of the goods tells about them all. */
interface GoodsLook {
  sorts: SortOption[];
  /** Layout key of the cells. */
  goodType: string;
}

/** What the foot of a list shows and does. */
type ListProgress = Pick<PagedStore<object, number>, 'state' | 'hasMore' | 'loadMore'>;

/** The lists under a local-life page; its shops live in `otoLocationStore`. */
export class LocalPageStore {
  readonly goods = new PagedStore<GoodsItem, number, GoodsQuery, GoodsLook>(1, (page, _, query) => this.fetchGoods(page, query));
  /** Rows of up to two home services. After a failure the next scroll asks again. */
  readonly categories = new PagedStore<OtoServiceCategoryItem[], number>(1, fetchCategories, noop);
  /** The chosen one of the tabs: 0 shops, 1 goods. */
  otoIndex = 0;
  /** The chosen sort option. */
  sortIndex = 0;

  private readonly modeId: number | string;
  private sort = 'hot_des';

  /** `businessType` is that of the goods. Only local-life goods have the bar with the tabs and orders. */
  constructor(
    readonly model: PageModel,
    readonly businessType?: number,
  ) {
    this.modeId = (model.goods ?? model.shopGoods)?.blockId ?? 0;
    this.categories.state = 'ready'; // nothing is on its way yet
    makeAutoObservable<this, 'modeId' | 'sort'>(
      this,
      { model: false, businessType: false, goods: false, categories: false, modeId: false, sort: false },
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

  get look(): GoodsLook {
    return this.goods.page ?? { sorts: [], goodType: '' };
  }

  changeTab(index: number) {
    this.otoIndex = index;
  }

  changeSort(index: number, sort: string) {
    this.sortIndex = index;
    this.sort = sort;
    void this.loadGoods();
  }

  /** From the first page on, for a new place or order too. The old goods stay until the new ones are here. */
  async loadGoods() {
    if (this.modeId) await this.goods.reset(queryOf(this.sort));
  }

  private async fetchGoods(page: number, query: GoodsQuery) {
    const answer = await goodsApi.getSubCategoryList<GoodsAnswer>({
      type: SubCategoryType.GoodModule,
      id: this.modeId,
      ...query,
      page_no: page,
      page_size: pageSize,
    });
    const rows = answer.source_data.item_list;
    const look = page === 1 ? { sorts: answer.sort, goodType: ListStyleMap[answer.list_style ?? 0] ?? '' } : this.look;
    return { sorts: look.sorts, goodType: look.goodType, rows, next: rows.length < shortestPage ? undefined : page + 1 };
  }

  progressOf(view: LocalView): ListProgress {
    if (view !== 'shops') return this[view];
    const { otoLoading, mainShop, loadingMore } = otoLocationStore;
    // The district that is being found will load its own shops.
    const isBusy = otoLoading || mainShop.isLoading;
    return {
      state: isBusy ? 'more' : mainShop.hasFailed ? 'failed' : 'ready',
      hasMore: !mainShop.isPageEnd,
      loadMore: otoLoading ? async () => {} : loadingMore,
    };
  }

  /** The next page of every list that is shown. */
  loadMore() {
    for (const view of this.views) void this.progressOf(view).loadMore();
  }
}

async function fetchCategories(page: number, held: number) {
  const { list, total_count } = await configApi.getCategoryList({ page_size: pageSize, page });
  const rows = getDoubleList(list);
  return { rows, next: (held + rows.length) * 2 >= total_count ? undefined : page + 1 };
}
