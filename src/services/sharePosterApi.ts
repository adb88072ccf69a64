import { apiClient } from '~/http/apiClient';
import { isOn, listOf, recordOf } from '~/utils/replies';
import type { Amount } from './userCenterTypes';

type Id = number | string;

/** A user's coupon of a local shop. */
export interface OtoUserCoupon {
  coupon_id: Id;
  /** What it takes off. */
  coupon_amount: Amount;
  /** From which sum on it can be used. */
  coupon_condition_money: Amount;
  shop_id: Id;
  shop_name: string;
  /** Unix seconds. */
  coupon_start_time: number;
  coupon_end_time: number;
  /** It can be used for the sum that was asked with. */
  is_valid?: boolean;
}

const drawPoster = async (path: string, params: object) =>
  recordOf<{ poster_url?: string }>(await apiClient.post(path, params, { loading: true }), {});

/** Posters that the server draws, and the user's coupons of local shops. */
export const sharePosterApi = {
  /** Those for a purchase in one shop. */
  getCouponList: (params: { shop_id?: Id; sales_price?: Amount } = {}) =>
    apiClient
      .get('/o2o/user-coupon/shop-receive', params)
      .then(answer => listOf<OtoUserCoupon>(answer).map(coupon => ({ ...coupon, is_valid: isOn(coupon.is_valid) }))),

  /** `status`: 0 usable, 1 used, 2 expired. */
  fetchCouponList: (params: { status?: number } = {}) =>
    apiClient.get('/o2o/user-coupon/list', params).then(answer => recordOf<{ list: OtoUserCoupon[] }>(answer, { list: [] })),

  /** A goods poster around one of its pictures. */
  shareShopAPI: (params: { goods_id?: Id; type?: string; img?: string } = {}) => drawPoster('/poster/index', params),

  sharePosterShop: (params: { shop_id?: Id; type?: 'mall' | 'o2o' } = {}) => drawPoster('/poster/shop', params),
};
