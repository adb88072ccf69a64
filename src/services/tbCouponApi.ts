import { withAsyncCatch } from '~/feedback/withAsyncCatch';
import { apiClient } from '~/http/apiClient';
import { ToviAlbc } from '~/native/ToviAlbc';

interface CouponLink {
  /** The user's Taobao account is bound. */
  is_bind: boolean;
  coupon_url: string;
  /** Taobao's page for binding it. */
  auth_url: string;
}

const getCouponUrl = (body: { coupon_url: string; item_id: string }) => apiClient.post<CouponLink>('/tbk/detail/taobao-coupon', body);

/** Coupons of Taobao goods. */
export const tbCouponApi = {
  getCouponUrl,

  /** Opens a coupon in Taobao, or the binding page first. A failure shows as a toast. */
  jumpToTbCoupon: withAsyncCatch(async (couponShareUrl: string, itemId: string) => {
    const { is_bind, coupon_url, auth_url } = await getCouponUrl({ coupon_url: couponShareUrl, item_id: itemId });
    await ToviAlbc.authByUrl(is_bind ? coupon_url : auth_url);
  }),
};
