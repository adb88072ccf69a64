import { makeAutoObservable } from 'mobx';
import { appStore } from '~/core/appStore';
import { type OtoShopListItem, type ShopQuery, searchShopByCondition } from '~/services/otoSearchApi';
import { PagedStore } from '~/stores/PagedStore';

type Id = number | string;

export interface ShopSearch {
  keyword?: string;
  lat?: Id;
  lon?: Id;
  cityId?: Id | null;
  /** Of the area that is searched at first. */
  areaId?: Id | null;
  areaLabel: string;
  /** Only shops of this category. */
  category_id?: Id;
}

/** Stands for a whole category among its parts. */
export const wholeCategory = '0';

const given = (value?: Id | null) => (Number(value) > 0 ? (value as Id) : undefined);

/** What the user looks for among the local shops, and the shops found. */
export class ShopResultsStore {
  keyword: string;
  areaId: Id;
  areaLabel: string;
  /** In km; 0: any. */
  distance = 0;
  /** Of the area panel: 1 districts, 2 distances. */
  areaTab: 1 | 2 = 1;
  order = 'composite';
  orderLabel = '智能排序';
  category: Id = wholeCategory;
  categoryLabel = '全部分类';

  readonly shops = new PagedStore<OtoShopListItem, number, object>(1, async page => {
    const { list } = await searchShopByCondition(this.query(page));
    return { rows: list, next: list.length > 0 ? page + 1 : undefined };
  });

  constructor(private readonly search: ShopSearch) {
    this.keyword = search.keyword ?? '';
    this.areaId = search.areaId || search.cityId || 0;
    this.areaLabel = search.areaLabel;
    makeAutoObservable<this, 'search'>(this, { search: false, shops: false }, { autoBind: true });
  }

  get cityId() {
    return this.search.cityId || 0;
  }

  /** Asks for the first page of what is chosen by now. */
  find() {
    return this.shops.reset(this.query(1));
  }

  searchFor(text: string) {
    this.keyword = text;
    appStore.appendHistory(text);
    void this.find();
  }

  /** The next page or choice searches without it. */
  clearKeyword() {
    this.keyword = '';
  }

  chooseArea({ id, name }: { id: Id; name: string }) {
    this.areaTab = 1;
    this.areaId = id;
    this.areaLabel = name;
    this.distance = 0;
    void this.find();
  }

  /** From the whole city. */
  chooseDistance({ value, label }: { value: number; label: string }) {
    this.areaTab = 2;
    this.areaId = this.cityId;
    this.areaLabel = label;
    this.distance = value;
    void this.find();
  }

  chooseOrder({ code, label }: { code: string; label: string }) {
    this.order = code;
    this.orderLabel = label;
    void this.find();
  }

  chooseCategory({ id, title }: { id: Id; title: string }) {
    this.category = id;
    this.categoryLabel = title;
    void this.find();
  }

  private query(page: number): ShopQuery {
    const { category_id, lat, lon } = this.search;
    const fields: ShopQuery = {
      page,
      page_size: 10,
      distance: this.distance,
      name: this.keyword || undefined,
      category_id: category_id && this.category !== wholeCategory ? this.category : category_id || undefined,
      area_id: given(this.areaId),
      lat: given(lat),
      lon: given(lon),
      order: this.order,
    };
    return Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));
  }
}
