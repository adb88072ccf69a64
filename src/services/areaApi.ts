import { apiClient } from '~/http/apiClient';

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
export const fetchCityList = (params = {}) => apiClient.get<Record<string, City[]>>('/area/city-list', params);

/** The first entry is the city of a code of the map service. */
export const fetchCityCode = (params: { city_code?: string } = {}) => apiClient.get<City[]>('/area/city-info', params);

export const fetchDistrict = (params: { city_id?: number | string | null } = {}) => apiClient.get<District[]>('/area/zone-list', params);

/** `location` is the longitude, a comma and the latitude. */
export const searchGaodePoi = (params: { keywords?: string; location?: string } = {}) => apiClient.get<MapPoint[]>('/area/gaode', params);
