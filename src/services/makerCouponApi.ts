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

/** A goods that a coupon applies to. */
export interface CouponGoods {
  id: number;
  img: string;
  title: string;
  shop_name: string;
  origin_price: Amount;
  price: Amount;
  /** What is shown is the sum of both. */
  base_sale_num: Amount;
  sale_num: Amount;
  /** In tenths of the price; 10: none. */
  level_discount: Amount;
  /** What sharing it earns. */
  predict_price: Amount;
}

export interface CouponShop {
  shop_id: number;
  shop_logo: string;
  shop_name: string;
  goods_list: Pick<CouponGoods, 'id' | 'img' | 'price' | 'predict_price'>[];
}

/** Where a coupon can be used, with what it offers. */
export interface CouponSupportPage<Row> {
  list: Row[];
  page_count: number;
  coupon_condition_money: Amount;
  coupon_money: Amount;
  /** Unix seconds; 0: without end. */
  coupon_receive_end_time: number;
}

const noSupport = { list: [], page_count: 0, coupon_condition_money: 0, coupon_money: 0, coupon_receive_end_time: 0 };

const pageOf = <Coupon>(answer: unknown) => recordOf<{ list: Coupon[]; count: number }>(answer, { list: [], count: 0 });

export const couponList = (params: object) => apiClient.post('/maker/coupon/list', params);

/** The coupons that apply to a goods. */
export const newCouponList = (params: Paging & { goods_id?: number | string; shop_id?: number | string; exclude?: '' | 0 | 1 } = {}) =>
  apiClient.get('/maker/coupon/goods-coupon', params).then(pageOf<MallCoupon>);

/** The user's coupons: 0 unused, 1 used, 2 expired. */
export const couponUserList = (params: { status: 0 | 1 | 2 }) => apiClient.post('/maker/coupon/user-list', params).then(listOf<MallCoupon>);

/** The user holds it now. */
export const isTaken = ({ type }: CouponReceiveResult) => [0, 3].includes(Number(type));

export const couponReceive = (params: { coupon_id: number }) => apiClient.post<CouponReceiveResult>('/maker/coupon/receive', params);

/** The goods or shops that a coupon applies to. */
export const couponSupport = <Row extends CouponGoods | CouponShop>(
  params: Paging & { coupon_id: number | string; category_id?: number | string; sort?: number },
) => apiClient.post('/maker/coupon/support-list', params).then(answer => recordOf<CouponSupportPage<Row>>(answer, noSupport));

export const goodsCategory = (params: { coupon_id: number | string }) =>
  apiClient.post('/maker/coupon/category-list', params).then(listOf<{ category_names: string; category_ids: string }>);

/** The coupon centre; `id` narrows it to these coupons. */
export const decorationCoupon = (params: Paging & { id?: (number | string)[] }) =>
  apiClient.get('/maker/coupon/decoration-coupon', params).then(pageOf<CenterCoupon>);
