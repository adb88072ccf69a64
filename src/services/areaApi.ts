import { apiClient } from '~/http/apiClient';
import { listOf, recordOf } from '~/utils/replies';

export interface City {
  id: number;
  name: string;
}

export type District = City;

export interface MapPoint {
  name: string;
  province?: string;
  city?: string;
  district?: string;
  /** Longitude, a comma and latitude. Some answers carry the two fields below instead. */
  location?: string;
  longitude?: number | string;
  latitude?: number | string;
}

/** All cities by initial letter. */
export const fetchCityList = (params = {}) => apiClient.get('/area/city-list', params).then(recordOf<Record<string, City[]>>);

/** The first entry is the city of a code of the map service. */
export const fetchCityCode = (params: { city_code?: string } = {}) => apiClient.get('/area/city-info', params).then(listOf<City>);

export const fetchDistrict = (params: { city_id?: number | string | null } = {}) =>
  apiClient.get('/area/zone-list', params).then(listOf<District>);

/** `location` is the longitude, a comma and the latitude. */
export const searchGaodePoi = (params: { keywords?: string; location?: string } = {}) =>
  apiClient.get('/area/gaode', params).then(listOf<MapPoint>);
