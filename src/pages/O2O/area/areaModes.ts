/*
 * Gives the city picker one interface over two sets of stores, so that its screen need not know
 * which it serves. Getters read the stores anew on each access, and the choosing methods write to
 * them and then emit an event for the pages that depend on the area. The current place falls back
 * from the district to the city to the position.
 */
import { appStore } from '~/core/appStore';
import type { CityRecord } from '~/core/appTypes';
import { noPosition, otoLocationStore } from '~/stores/otoLocationStore';
import { startRequestLocation } from '~/stores/position';
import { appEvents } from '~/utils/appEvents';
import { communityLocationStore as community } from './communityLocationStore';

interface DistrictChip {
  id: number | null;
  name: string;
}

/** What a choice in the picker is for. Its getters are observed. */
export interface AreaMode {
  readonly current: string;
  readonly located: CityRecord;
  readonly recent: readonly CityRecord[];
  readonly districts: readonly DistrictChip[];
  readonly districtId: number | string | null;
  /** The last of the districts is the whole city. */
  readonly endsWithCity: boolean;
  /** Asks for the districts when they are missing. */
  findDistricts(): Promise<void>;
  chooseDistrict(district: DistrictChip): void;
  chooseCity(city: CityRecord): void;
  /** Settles when the user has been found, or not. */
  locate(): Promise<unknown>;
}

/** Where local life works now: the chosen district, else the city, else where the user is. Observed. */
export function currentArea() {
  const { district, localData } = otoLocationStore;
  // The name decides, not the id: noPosition as a name means that no district is set.
  if (district.name !== noPosition) return district;
  if (localData.name) return { id: localData.id, name: localData.name };
  const { id, name, latitude } = appStore.userLocalInfo;
  // A name alone is not enough. While 定位中 is the name and latitude is null, the result is
  // noPosition.
  return latitude && name ? { id, name } : { id: null, name: noPosition };
}

/**
 * Getters, not plain fields: a field would keep the value from when the module was loaded.
 */
export const localLife: AreaMode = {
  get current() {
    return currentArea().name;
  },
  get located() {
    const { id, name } = appStore.userLocalInfo;
    return { id, name };
  },
  get recent() {
    return appStore.hisPositionKey;
  },
  get districts() {
    return otoLocationStore.districtList;
  },
  get districtId() {
    return otoLocationStore.district.id;
  },
  endsWithCity: true,
  findDistricts: () => otoLocationStore.findDistricts(appStore.userLocalInfo),
  chooseDistrict(district) {
    otoLocationStore.selectDis(district);
    appEvents.emit('RefreshStoreClaim', { id: district.id });
  },
  chooseCity(city) {
    // Not awaited, so the event below goes out before this has settled.
    void otoLocationStore.changeLocal(city);
    appStore.selectCity(city);
    appEvents.emit('RefreshStoreClaim', { id: city.id });
  },
  // Resolves whatever the answer is. Without an answer it stays pending, which is why the picker
  // limits its wait.
  locate: () => new Promise<void>(done => startRequestLocation(() => done())),
};

export const communityFeed: AreaMode = {
  get current() {
    // The first of the two with an id wins, so a district goes before its city.
    const chosen = [community.selectDistrict, community.selectCity].find(({ id }) => id);
    return chosen?.name ?? community.localInfo.districtName;
  },
  get located() {
    const { cityId, cityName } = community.localInfo;
    return { id: Number(cityId), name: cityName };
  },
  get recent() {
    return community.hisPositionKey;
  },
  get districts() {
    return community.cityDistrictList;
  },
  get districtId() {
    return community.selectDistrict.id;
  },
  endsWithCity: false,
  findDistricts: community.findDistricts,
  chooseDistrict(district) {
    community.changeDistrict(district);
    appEvents.emit('UpdateVqCommityPage');
  },
  chooseCity(city) {
    void community.changeCity(city);
    community.changeCityHistory(city);
    appEvents.emit('UpdateVqCommityPage');
  },
  locate: community.getLocalData,
};
