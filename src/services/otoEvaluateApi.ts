import { apiClient } from '~/http/apiClient';
import { recordOf } from '~/utils/replies';

type Id = number | string;

export interface OtoShopEvaluateRequest {
  shop_id: Id;
  /** 1 to 5. */
  score: number;
  content: string;
  /** Addresses of uploaded pictures. */
  image: readonly string[];
  is_anonymised: 0 | 1;
  evaluate_type: 1;
}

/** A listed shop without an owner. */
export interface ClaimableShop {
  id: Id;
  name: string;
  province_name?: string;
  city_name?: string;
  district_name?: string;
  address?: string;
}

interface ClaimableShopPage {
  list: ClaimableShop[];
  /** All matches. */
  total: number;
  /** Number of pages. */
  page_total: number;
}

/** What visitors write about local shops, and the shops that their owners can claim. */
export const otoEvaluateApi = {
  fetchShopEvaluate: (request: OtoShopEvaluateRequest) => apiClient.post('/o2o/shop-evaluate/add', request),
  fetchShopShield: (query: { page: number; page_size: number; district_id: Id; shop_name: string }) =>
    apiClient.post('/o2o/shop/shield', query).then(answer => recordOf<ClaimableShopPage>(answer, { list: [], total: 0, page_total: 0 })),
};
