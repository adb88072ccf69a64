import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { emptyAtSignIn } from '~/core/nextUser';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { type MallCoupon, newCouponList } from '~/services/makerCouponApi';
import { makerGoodsApi } from '~/services/makerGoodsApi';
import type { FavoriteStatus, MallFavorite, MallGoods, MallSku, MarkedSpecGroup, ReviewPage } from '~/services/makerGoodsTypes';
import { isRecord } from '~/utils/checks';
import { newest } from '~/utils/newest';

/** What a press on buy-now hands to the checkout. */
export interface BuyNowBlock {
  product: { goods_id: number | string; num: number | string; sku_id?: number | string }[];
  shop_id?: number | string;
  shop_name?: string;
}

type Params<Name extends keyof typeof makerGoodsApi> = Parameters<(typeof makerGoodsApi)[Name]>[0];

const couponText = ({ condition_money, money }: MallCoupon) =>
  Number(condition_money) === 0 ? `${money}元优惠劵` : `满${condition_money}减${money}`;

const hasAttributes = ({ spec }: MallSku, ids: readonly number[]) => spec.length === ids.length && ids.every(id => spec.includes(id));

/**
 * A goods of the mall. Each open goods detail has a store of its own, so that one above another never lends it its specs.
 * The one of the registry carries what is bought at once to the checkout.
 */
export class GoodsDetailStore {
  /** Nothing until it is loaded. */
  goodsDetail: MallGoods | undefined = undefined;
  /** The SKU of the current choice. Empty text: none was looked up; an empty list: there is none. */
  Speclist: MallSku | '' | readonly [] = '';
  /** The newest choice still waits for its SKU. */
  isLookingUp = false;
  allSpeclist: readonly MallSku[] = [];
  skuState: 'loading' | 'ready' | 'failed' = 'loading';
  Dvaluatelists: ReviewPage = { list: [], total_count: 0, page_count: 0 };
  favoriteStatus: FavoriteStatus = { status: false, message: 'this item is not in favorites' };
  /** What each coupon of the goods is worth, in words. */
  couponList: string[] = [];
  /** At most one block. */
  savedData: BuyNowBlock[] = [];
  /** The spec groups with the marks of the last choice. */
  Newspec_list: readonly MarkedSpecGroup[] = [];

  private lookupTurn = newest();
  private skuTurn = newest();
  private favoriteTurn = newest();

  constructor() {
    makeAutoObservable<this, 'lookupTurn' | 'skuTurn' | 'favoriteTurn'>(
      this,
      {
        goodsDetail: observableRef,
        Speclist: observableRef,
        allSpeclist: observableRef,
        Dvaluatelists: observableRef,
        favoriteStatus: observableRef,
        Newspec_list: observableRef,
        lookupTurn: false,
        skuTurn: false,
        favoriteTurn: false,
      },
      { autoBind: true },
    );
  }

  /** The SKU of the current choice, when there is one. */
  get sku() {
    return isRecord(this.Speclist) ? (this.Speclist as MallSku) : undefined;
  }

  /** It is bought without a choice. Goods with specs whose SKUs have not come yet are not. */
  get hasNoSkus() {
    const hasGroups = Boolean(this.goodsDetail?.spec_list.length);
    return this.allSpeclist.length === 0 && (!hasGroups || this.skuState === 'ready');
  }

  /** Rejects after a failure; what was shown stays. */
  async fetchGoodsDetail(params: Params<'fetchGoodsDetail'>) {
    const goods = await makerGoodsApi.fetchGoodsDetail(params);
    runInAction(() => (this.goodsDetail = goods));
    return goods;
  }

  /** A failure shows nothing: the coupon line is an extra. */
  async fetchCouponList(params: Parameters<typeof newCouponList>[0]) {
    const answer = await newCouponList(params).catch(() => undefined);
    if (answer) runInAction(() => (this.couponList = answer.list.map(couponText)));
  }

  /** The SKU of a choice. Until the server has told its price and stock, the loaded list does. */
  async fetchSpeclist(params: Params<'fetchSpeclist'> & { spec_str: string }) {
    const isNewest = this.lookupTurn();
    const ids = params.spec_str.split('-').filter(Boolean).map(Number);
    this.Speclist = this.allSpeclist.find(sku => hasAttributes(sku, ids)) ?? '';
    this.isLookingUp = true;
    let found: MallSku | '' | readonly [] = '';
    const tell = failureTeller();
    try {
      const answer = await makerGoodsApi.fetchSpeclist(params);
      found = isRecord(answer) ? (answer as MallSku) : [];
    } catch (error) {
      if (isNewest()) tell(error);
    }
    if (!isNewest()) return;
    runInAction(() => {
      this.Speclist = found;
      this.isLookingUp = false;
    });
  }

  async fetchAllSpeclist(params: Params<'fetchSpeclist'>) {
    const isNewest = this.skuTurn();
    const tell = failureTeller();
    if (this.skuState === 'failed') this.skuState = 'loading';
    try {
      const answer = await makerGoodsApi.fetchSpeclist(params);
      if (!isNewest()) return;
      runInAction(() => {
        this.allSpeclist = Array.isArray(answer) ? answer : [answer];
        this.skuState = 'ready';
      });
    } catch (error) {
      if (!isNewest()) return;
      // A list that came earlier still tells which specs there are.
      if (this.skuState !== 'ready') runInAction(() => (this.skuState = 'failed'));
      tell(error);
    }
  }

  setSpeclist() {
    this.lookupTurn(); // what is still on its way belongs to a choice that is gone
    this.isLookingUp = false;
    this.Speclist = '';
  }

  saveData(block: BuyNowBlock) {
    this.savedData = [block];
  }

  setSavedData() {
    this.savedData = [];
  }

  async fetchDvaluatelists(params: Params<'fetchDvaluatelists'>) {
    const page = await makerGoodsApi.fetchDvaluatelists(params);
    runInAction(() => (this.Dvaluatelists = page));
  }

  /** Fulfils with whether it worked, and tells the user. */
  async addGoodsCar(params: Params<'cartAdd'>) {
    try {
      await makerGoodsApi.cartAdd(params);
      Toast.show('加入成功');
      return true;
    } catch (error) {
      Toast.errorHandle(error);
      return false;
    }
  }

  async getFavoriteStatus(params: Params<'favoriteStatus'>) {
    const isNewest = this.favoriteTurn();
    const status = await makerGoodsApi.favoriteStatus(params);
    if (isNewest()) runInAction(() => (this.favoriteStatus = status));
  }

  favoriteAdd(goods: MallFavorite) {
    return this.changeFavorite(makerGoodsApi.favoriteAdd(goods), true, '已收藏');
  }

  favoriteDelete(goods: MallFavorite) {
    return this.changeFavorite(makerGoodsApi.favoriteDelete(goods), false, '已取消收藏');
  }

  updateSkuList(groups: readonly MarkedSpecGroup[]) {
    this.Newspec_list = groups;
  }

  private async changeFavorite(request: Promise<unknown>, status: boolean, text: string) {
    try {
      await request;
    } catch (error) {
      return Toast.errorHandle(error);
    }
    this.favoriteTurn(); // a state asked for earlier is out of date
    runInAction(() => (this.favoriteStatus = { ...this.favoriteStatus, status }));
    Toast.show(text);
  }
}

export const goodsDetail = new GoodsDetailStore();
emptyAtSignIn(goodsDetail.setSavedData);
