import type { Routes } from '../call';

/** The user's coupons of local shops. */
export const localCouponRoutes: Routes = {
  signedIn: {
    'GET /o2o/user-coupon/shop-receive': call =>
      call.user.localCoupons
        .filter(coupon => coupon.status === 0 && coupon.shop_id === call.number('shop_id'))
        .map(coupon => ({ ...coupon, is_valid: Number(coupon.coupon_condition_money) <= call.number('sales_price') })),
    'GET /o2o/user-coupon/list': call => ({ list: call.user.localCoupons.filter(({ status }) => status === call.number('status')) }),
  },
};
