import { apiClient } from '~/http/apiClient';
import { listOf, recordOf } from '~/utils/replies';

export interface City {
  id: number;
  name: string;
}

export type District = City;

/** A city of the whole list. */
export interface OtoCity extends City {
  pinyin: string;
}

export interface MapPoint {
  name: string;
  province?: string;
  city?: string;
  district?: string;
  address?: string;
  /** Longitude, a comma and latitude. Some answers carry the two fields below instead. */
  location?: string;
  longitude?: number | string;
  latitude?: number | string;
}

/** All cities by initial letter, in the server's order. */
export async function fetchCityList(params = {}): Promise<[letter: string, cities: OtoCity[]][]> {
  const letters = Object.entries(recordOf<Record<string, unknown>>(await apiClient.get('/area/city-list', params), {}));
  return letters.map(([letter, cities]) => [letter, listOf(cities).map(city => recordOf<OtoCity>(city, { name: '', pinyin: '' }))]);
}

/** The first entry is the city of a code of the map service. */
export const fetchCityCode = (params: { city_code?: string } = {}) => apiClient.get('/area/city-info', params).then(listOf<City>);

export const fetchDistrict = (params: { city_id?: number | string | null } = {}) =>
  apiClient.get('/area/zone-list', params).then(listOf<District>);

/** The map service sends an empty list for a text that it doesn't have. */
const noPoint: MapPoint = { name: '', province: '', city: '', district: '', address: '', location: '' };

/** `location` is the longitude, a comma and the latitude. */
export const searchGaodePoi = (params: { keywords?: string; location?: string } = {}) =>
  apiClient.get('/area/gaode', params).then(answer => listOf(answer).map(point => recordOf<MapPoint>(point, noPoint)));
