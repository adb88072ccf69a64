import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { noop } from '~/config/constants';
import { appStore, recentCities } from '~/core/appStore';
import type { CityRecord } from '~/core/appTypes';
import { emptyAtSignIn } from '~/core/nextUser';
import { Toast } from '~/feedback/Toast';
import { type District, fetchDistrict } from '~/services/areaApi';
import { type LocalResolution, noPosition, otoLocationStore } from '~/stores/otoLocationStore';
import { startRequestLocation } from '~/stores/position';
import { newest } from '~/utils/newest';

interface Place {
  id: number | string | null;
  name: string | null;
}

/** Where the user was located. Latitude 0: nowhere yet. */
export interface LocatedArea {
  districtId: number | string | null;
  districtName: string;
  latitude: number;
  longitude: number;
  cityName: string;
  cityId: number | string;
}

interface Located {
  code: 200 | 404;
  message: string;
}

const nowhere = (districtName = ''): LocatedArea => ({ districtId: '', districtName, latitude: 0, longitude: 0, cityName: '', cityId: '' });
const noPlace = (): Place => ({ id: '', name: '' });
const found: Located = { code: 200, message: '定位成功' };
const failed: Located = { code: 404, message: '定位失败，关闭了定位权限' };

/** Some phones report neither a position nor that there is none. */
const longestSearch = 10_000;

/** The area whose posts the community shows. */
export class CommunityLocationStore {
  localInfo = nowhere();
  /** Chosen by the user; one of them at most. */
  selectCity = noPlace();
  selectDistrict = noPlace();
  hisPositionKey: CityRecord[] = [];
  /** Of the located city. */
  districtList: readonly District[] = [];
  /** Of the chosen city, else of the located one. */
  cityDistrictList: readonly District[] = [];

  private locating?: Promise<Located> = undefined;
  private readonly places = newest();
  private readonly cities = newest();

  constructor() {
    makeAutoObservable<this, 'locating' | 'places' | 'cities'>(
      this,
      { districtList: observableRef, cityDistrictList: observableRef, locating: false, places: false, cities: false },
      { autoBind: true },
    );
    emptyAtSignIn(() => {
      this.changeDistrict(noPlace());
      this.cityDistrictList = this.districtList;
      this.hisPositionKey = [];
    });
  }

  /**
   * Takes the place that this run has located already: to locate anew would also turn local life back from the city that
   * the user has chosen there. Else it locates, once however many wait. Later positions are taken as well.
   */
  getLocalData(): Promise<Located> {
    const locating = this.locating ?? this.locate();
    this.locating = locating;
    const end = () => {
      this.locating = undefined;
    };
    locating.then(end, end);
    return locating;
  }

  private locate(): Promise<Located> {
    const { id, name, latitude, longitude } = appStore.userLocalInfo;
    const { id: districtId, name: districtName } = otoLocationStore.localDistrict;
    if (id && latitude && districtId) return this.enter({ districtId, districtName, latitude, longitude, cityName: name, cityId: id });
    return new Promise(done => {
      const timer = setTimeout(() => void this.enter().then(done), longestSearch);
      startRequestLocation(place => {
        clearTimeout(timer);
        void this.enter(place).then(done);
      }, false);
    });
  }

  private async enter(place?: LocalResolution): Promise<Located> {
    if (!place || !('cityId' in place) || !place.cityId) {
      if (this.localInfo.latitude !== 0) return found; // the position that is held goes on serving
      this.localInfo = nowhere(noPosition);
      return failed;
    }
    const isNewest = this.places();
    const { cityId, cityName, latitude, longitude, ...district } = place;
    try {
      const districts = await fetchDistrict({ city_id: cityId });
      if (isNewest()) {
        runInAction(() => {
          this.districtList = districts;
          if (!this.selectCity.id && !this.selectDistrict.id) this.cityDistrictList = districts;
          this.localInfo = { ...district, cityId, cityName: cityName ?? '', latitude: latitude ?? 0, longitude: longitude ?? 0 };
        });
      }
      return found;
    } catch (error) {
      Toast.errorHandle(error);
      if (this.localInfo.latitude !== 0) return found;
      if (isNewest()) runInAction(() => (this.localInfo = nowhere(noPosition)));
      return failed;
    }
  }

  async changeCity(city: Place) {
    this.selectCity = city;
    this.selectDistrict = noPlace();
    this.cityDistrictList = [];
    await this.findDistricts().catch(noop);
  }

  /** Asks for the districts of the present city when they are missing. */
  async findDistricts() {
    const city_id = this.selectCity.id || this.localInfo.cityId;
    if (this.cityDistrictList.length > 0 || !city_id) return;
    const isNewest = this.cities();
    const districts = await fetchDistrict({ city_id });
    if (isNewest()) runInAction(() => (this.cityDistrictList = districts));
  }

  changeDistrict(district: Place) {
    this.selectDistrict = district;
    this.selectCity = noPlace();
  }

  changeCityHistory(city: CityRecord) {
    this.hisPositionKey = recentCities(this.hisPositionKey, city);
  }
}

export const communityLocationStore = new CommunityLocationStore();
