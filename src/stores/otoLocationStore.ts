import { actionBound, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import { LoadConfStore } from '~/core/LoadConfStore';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { fetchDistrict } from '~/services/areaApi';
import { fetchMainShop, type OtoShopListItem, type ShopQuery } from '~/services/otoSearchApi';
import { appEvents } from '~/utils/appEvents';

/** Stands in a name while no place is known. */
export const noPosition = '定位失败';
const pageSize = 5;
const orders = ['composite', 'hot'];

export interface LocalCity {
  id: number | null;
  name: string | null;
  latitude?: number | null;
  longitude?: number | null;
  /** Only a located city has it. */
  districtName?: string;
}

/** `id` null and the name "定位失败" mean none. */
export interface LocalDistrict {
  id: number | null;
  name: string;
}

/** What `changeLocal` found: the user's district in the city, or none. */
export type LocalResolution =
  | { id: null; name: string }
  | {
      districtId: number | null;
      districtName: string;
      latitude?: number | null;
      longitude?: number | null;
      cityName: string | null;
      cityId: number | null;
    };

export interface MainShop {
  list: OtoShopListItem[];
  /** The page to load next. */
  page: number;
  isPageEnd: boolean;
  isLoading: boolean;
  /** The page to load next was refused. */
  hasFailed?: boolean;
  credit_name?: string;
}

const wholeCity = (city: LocalCity) => ({ ...city, name: `${city.name}全城` });
const noDistrict = () => ({ id: null, name: noPosition });
const emptyShops = (): MainShop => ({ list: [], page: 1, isPageEnd: false, isLoading: false });

/** The city and district that local life works in, and the first list of shops there. */
export class OtoLocationStore extends LoadConfStore {
  localData: LocalCity = { name: null, id: null };
  /** The city's districts, then the whole city. */
  districtList: LocalDistrict[] = [];
  district: LocalDistrict = noDistrict();
  /** Where the user was located. */
  localDistrict: LocalDistrict = noDistrict();
  mainShop: MainShop = emptyShops();
  /** Set by screens while they wait for a position. */
  otoLoading = false;
  otoTabIndex = 0;

  /** Number of the load that owns `mainShop`; each new place or order starts one. */
  private shopLoad = 0;
  /** In which order its list came. */
  private listOrder?: string = undefined;
  private cityLoad = 0;
  /** Callers that wait for the newest city. */
  private waiting: ((resolution: LocalResolution) => void)[] = [];

  constructor() {
    super();
    makeObservable(this, {
      localData: observableRef,
      districtList: observableRef,
      district: observableRef,
      localDistrict: observableRef,
      mainShop: observableRef,
      otoLoading: observable,
      otoTabIndex: observable,
      changeLocal: actionBound,
      selectDis: actionBound,
      changeOtOTabIndex: actionBound,
      changeTab: actionBound,
      changeDis: actionBound,
      loadingMore: actionBound,
      changeMainShop: actionBound,
    });
  }

  /** When the city changes again before its districts are here, `done` receives what the newer city gives. */
  async changeLocal(city: LocalCity, done: (resolution: LocalResolution) => void = () => {}) {
    if (city.name === noPosition) {
      done(noDistrict());
      return;
    }
    this.localData = city;
    this.waiting.push(done);
    const load = ++this.cityLoad;
    let resolution: LocalResolution = noDistrict();
    try {
      const districts = await fetchDistrict({ city_id: city.id });
      if (load !== this.cityLoad) return;
      resolution = this.enterCity(city, districts);
    } catch (error) {
      if (load !== this.cityLoad) return;
      Toast.errorHandle(error);
      resolution = this.enterCity(city, []);
    }
    for (const callback of this.waiting.splice(0)) callback(resolution);
  }

  /** Chooses the user's district when the city was located and has it, else the whole city. */
  private enterCity(city: LocalCity, districts: LocalDistrict[]): LocalResolution {
    return runInAction(() => {
      this.districtList = [...districts, wholeCity(city)];
      const located = this.districtList.find(({ name }) => name === city.districtName);
      if (located) {
        const { id, name } = located;
        this.selectDis({ id, name });
        this.localDistrict = { id, name };
        return {
          districtId: id,
          districtName: name,
          latitude: city.latitude,
          longitude: city.longitude,
          cityName: city.name,
          cityId: city.id,
        };
      }
      // Else the tab bar would offer a district of the city that the user has left.
      if (city.districtName !== undefined) this.localDistrict = noDistrict();
      this.selectDis(noDistrict());
      return noDistrict();
    });
  }

  /** Asks for the districts of the present city when nobody has yet, or when that failed. `located` serves while none is chosen. */
  async findDistricts(located: LocalCity) {
    if (this.districtList.length > 1) return;
    const city = this.localData.id ? this.localData : located;
    if (!city.id) return;
    const load = this.cityLoad;
    const districts = await fetchDistrict({ city_id: city.id });
    if (load !== this.cityLoad) return;
    runInAction(() => {
      this.localData = city;
      this.districtList = [...districts, wholeCity(city)];
    });
  }

  selectDis(district?: LocalDistrict) {
    if (district) this.district = district;
    this.mainShop = emptyShops();
    this.loadFirstPage();
    appEvents.emit('otoLocalInfoChange');
  }

  changeOtOTabIndex(index: number) {
    this.otoTabIndex = index;
    this.loadFirstPage();
  }

  changeTab(index: number) {
    this.otoTabIndex = index;
  }

  changeDis(list: LocalDistrict[]) {
    this.districtList = list;
  }

  loadingMore() {
    return this.changeMainShop(this.shopQuery(this.mainShop.page));
  }

  async changeMainShop(query: ShopQuery) {
    if (this.mainShop.isPageEnd || this.mainShop.isLoading) return;
    const load = this.shopLoad;
    this.mainShop = { ...this.mainShop, isLoading: true, hasFailed: false };
    const tell = failureTeller();
    try {
      const { list, credit_name } = await fetchMainShop(query);
      if (load !== this.shopLoad) return;
      const page = query.page ?? 1;
      this.listOrder = query.order;
      this.mainShop = {
        list: page === 1 ? list : [...this.mainShop.list, ...list],
        page: page + 1,
        isPageEnd: list.length < pageSize,
        isLoading: false,
        credit_name,
      };
    } catch (error) {
      if (load !== this.shopLoad) return;
      // Shops in the old order would pass for what was asked for. An empty list must not see new rows.
      const { list } = this.mainShop;
      const isOld = query.order !== this.listOrder && list.length > 0;
      this.mainShop = { ...this.mainShop, list: isOld ? [] : list, isLoading: false, hasFailed: true };
      tell(error);
    }
  }

  /** Replies still on their way belong to the place or order before and are dropped. */
  private loadFirstPage() {
    this.shopLoad += 1;
    this.mainShop = { ...this.mainShop, page: 1, isPageEnd: false, isLoading: false };
    void this.loadingMore();
  }

  private shopQuery(page: number): ShopQuery {
    const { latitude, longitude } = appStore.userLocalInfo;
    return {
      lat: latitude ?? 0,
      lon: longitude ?? 0,
      area_id: this.district.id || this.localData.id || '',
      distance: 0,
      order: orders[this.otoTabIndex] ?? 'recent',
      page,
      page_size: pageSize,
    };
  }
}

export const otoLocationStore = new OtoLocationStore();
