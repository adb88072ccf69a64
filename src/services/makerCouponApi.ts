import { apiClient } from '~/http/apiClient';
import { listOf, recordOf } from '~/utils/replies';
import type { Amount, Paging } from './userCenterTypes';

/** A coupon of the mall. Money is in yuan, times in Unix seconds. */
export interface MallCoupon {
  /** The coupon in the lists to take it from. */
  id?: number;
  /** The coupon in the user's own list. */
  coupon_id?: number;
  name: string;
  /** 1 the whole mall, 2 chosen shops, 3 chosen goods. */
  type: number;
  money: Amount;
  /** 0: no threshold. */
  condition_money: Amount;
  /** 2: valid without end. */
  expire_type?: number;
  end_time?: number;
  receive_start_time?: number;
  receive_end_time?: number;
  /** 1: the user holds it already. */
  received?: number;
  /** 1: the user's level may take it. */
  can_receive?: number;
}

export interface CenterCoupon extends MallCoupon {
  id: number;
  /** Sample goods. */
  target_list: { id: number; img: string; price: string; share_income: string }[];
}

export interface CouponReceiveResult {
  /** 0 taken, 1 limit reached, 2 level too low, 3 taken with a notice. */
  type: number;
  remain_count: number;
  level_name: string;
}

export interface CouponGoods {
  id: number;
  title: string;
  [field: string]: unknown;
}

const pageOf = <Coupon>(answer: unknown) => recordOf<{ list: Coupon[]; count: number }>(answer, { list: [], count: 0 });

export const couponList = (params: object) => apiClient.post('/maker/coupon/list', params);

/** The coupons that apply to a goods. */
export const newCouponList = (params: Paging & { goods_id?: number | string; shop_id?: number | string; exclude?: '' | 0 | 1 } = {}) =>
  apiClient.get('/maker/coupon/goods-coupon', params).then(pageOf<MallCoupon>);

/** The user's coupons: 0 unused, 1 used, 2 expired. */
export const couponUserList = (params: { status: 0 | 1 | 2 }) => apiClient.post('/maker/coupon/user-list', params).then(listOf<MallCoupon>);

export const couponReceive = (params: { coupon_id: number }) => apiClient.post<CouponReceiveResult>('/maker/coupon/receive', params);

/** The goods that a coupon applies to. */
export const couponSupport = (params: Paging & { coupon_id: number; category_id?: number | string; sort?: string }) =>
  apiClient.post('/maker/coupon/support-list', params).then(answer => recordOf<{ list: CouponGoods[] }>(answer, { list: [] }));

export const goodsCategory = (params: { coupon_id: number }) =>
  apiClient.post('/maker/coupon/category-list', params).then(listOf<{ category_names: string; category_ids: string }>);

/** The coupon centre; `id` narrows it to these coupons. */
export const decorationCoupon = (params: Paging & { id?: (number | string)[] }) =>
  apiClient.get('/maker/coupon/decoration-coupon', params).then(pageOf<CenterCoupon>);
