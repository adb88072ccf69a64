import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';
import type { ApiError } from '~/http/types';
import { type OtoUserCoupon, sharePosterApi } from '~/services/sharePosterApi';
import type { Amount } from '~/services/userCenterTypes';

type Id = number | string;

export interface SelectableCoupon extends OtoUserCoupon {
  selected: boolean;
}

/** The coupon of one shop's part of an order. */
export type CouponChoice = Pick<OtoUserCoupon, 'coupon_id' | 'shop_id' | 'coupon_amount' | 'coupon_condition_money'>;
export const noCoupon: CouponChoice = { coupon_id: '', shop_id: '', coupon_amount: '', coupon_condition_money: '' };

const showLong = (error: unknown) => Toast.show((error as ApiError).message, { duration: 4000 });

/** The user's coupons for one purchase in one shop; at most one is chosen. */
export class GoodsCouponStore {
  couponList: readonly SelectableCoupon[] = [];
  /** Until the first answer. */
  refreshing = true;
  /** The list has come at least once: only then does it tell what the user has chosen. */
  isLoaded = false;
  poster_url: string | undefined = undefined;

  constructor(
    readonly shop_id: Id,
    /** What the purchase comes to. */
    readonly sales_price: Amount,
  ) {
    makeAutoObservable(this, { couponList: observableRef, shop_id: false, sales_price: false }, { autoBind: true });
  }

  /** `chosen`: the coupon that the order holds. */
  async getAllCanUseCouponList({ coupon_id }: { coupon_id: Id }) {
    try {
      const coupons = await sharePosterApi.getCouponList({ shop_id: this.shop_id, sales_price: this.sales_price });
      runInAction(() => {
        this.isLoaded = true;
        this.couponList = coupons.map(coupon => ({
          ...coupon,
          selected: Boolean(coupon.is_valid) && String(coupon.coupon_id) === String(coupon_id),
        }));
      });
    } catch (error) {
      showLong(error);
    } finally {
      runInAction(() => {
        this.refreshing = false;
      });
    }
  }

  /** Chooses a coupon, or none when it was chosen already. */
  modifyCouponSelected(coupon_id: Id) {
    this.couponList = this.couponList.map(coupon => ({ ...coupon, selected: coupon.coupon_id === coupon_id && !coupon.selected }));
  }

  async shareShopDetail(goods_id: Id, type: string, img: string, done: (address: string | undefined, failure?: '') => void) {
    try {
      const { poster_url } = await sharePosterApi.shareShopAPI({ goods_id, type, img });
      runInAction(() => {
        this.poster_url = poster_url;
      });
      done(poster_url);
    } catch (error) {
      showLong(error);
      done(this.poster_url, '');
    }
  }
}
