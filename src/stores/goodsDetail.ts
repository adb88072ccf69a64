import { makeAutoObservable } from 'mobx';
import { newCouponList } from '~/services/makerCouponApi';

/** What a press on buy-now hands to the checkout. */
export interface BuyNowBlock {
  product: { goods_id: number | string; num: number | string; sku_id?: number | string }[];
  shop_id?: number | string;
  shop_name?: string;
}

/** The mall's goods detail. */
export class GoodsDetailStore {
  /** What each coupon of the goods is worth, in words. */
  couponList: string[] = [];

  /** At most one block. */
  savedData: BuyNowBlock[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  saveData(block: BuyNowBlock) {
    this.savedData = [block];
  }

  setSavedData() {
    this.savedData = [];
  }

  /** A failure shows nothing: the coupon line is an extra. */
  async fetchCouponList(params: Parameters<typeof newCouponList>[0]) {
    const answer = await newCouponList(params).catch(() => undefined);
    if (!answer) return;
    this.couponList = answer.list.map(({ condition_money, money }) =>
      Number(condition_money) === 0 ? `${money}元优惠劵` : `满${condition_money}减${money}`,
    );
  }
}

export const goodsDetail = new GoodsDetailStore();
