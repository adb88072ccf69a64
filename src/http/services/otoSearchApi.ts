/*
 * Reads shops, their categories and a city's areas for the local-life search, each by a signed GET
 * through `apiClient`, which rejects when the server reports a failure.
 */
import { apiClient } from '../apiClient';
import type { District } from './areaApi';

/**
 * An undefined field drops out when the client normalises the query, so it is neither signed nor
 * sent.
 */
export interface ShopQuery {
  page?: number;
  page_size?: number;
  distance?: number | string;
  /** Keywords. */
  name?: string;
  category_id?: number | string;
  area_id?: number | string;
  lat?: number | string;
  lon?: number | string;
  order?: string;
}

/** A shop of a search answer; the local-life cells know its fields. */
export type ShopRecord = Record<string, unknown>;

export interface ShopPage {
  list: ShopRecord[];
  /** Name of the points currency. */
  credit_name?: string;
  page?: Record<string, unknown>;
}

export interface SubCategory {
  id: number;
  title: string;
  parent_id: number;
}

export const getAreaListByCityCode = (params: { city_id?: number | string } = {}) => apiClient.get<District[]>('/area/zone-list', params);

export const searchShopByCondition = (params: ShopQuery = {}) => apiClient.get<ShopPage>('/o2o/search/index', params);

/**
 * The same function under a second name, so a change to the search applies here too.
 */
export const fetchMainShop = searchShopByCondition;

export const getCategoryList = (params: { parent_id?: number | string } = {}) =>
  apiClient.get<SubCategory[]>('/o2o/search/category-list', params);
