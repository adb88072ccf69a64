import { apiClient } from '~/http/apiClient';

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

type Amount = number | string;

/** A shop of the local-life shop lists. Money is in yuan, the distance in metres. */
export interface OtoShopListItem {
  id: number | string;
  name: string;
  logo: string;
  distance: Amount;
  average_spend: Amount;
  comment_score: Amount;
  comment_count: Amount;
  category_name: string;
  street_name: string;
  /** Paying the bill in the app; empty when the shop doesn't offer it. */
  bill?: { deduct: Amount; credit_deduct: Amount } | '' | null;
  has_red_bag?: unknown;
  coupon_list: string[];
  goods_list: { name: string; sales_price?: Amount }[];
  popular_list: { title: string; sales_price?: Amount; has_deduct?: Amount }[];
  popular_list_count: number;
  promotion_list: { title: string }[];
  promotion_list_count: number;
}

export interface ShopPage {
  list: OtoShopListItem[];
  /** Name of the points currency. */
  credit_name?: string;
  page?: Record<string, unknown>;
}

export interface SubCategory {
  id: number;
  title: string;
  parent_id: number;
}

export { fetchDistrict as getAreaListByCityCode } from './areaApi';

export const searchShopByCondition = (params: ShopQuery = {}) => apiClient.get<ShopPage>('/o2o/search/index', params);

export const fetchMainShop = searchShopByCondition;

export const getCategoryList = (params: { parent_id?: number | string } = {}) =>
  apiClient.get<SubCategory[]>('/o2o/search/category-list', params);
