/*
 * Loads and holds what the detail page of one goods shows. The constructor fills in what the list
 * already knew, then fetchInfo asks the services step by step and each answer replaces the part it
 * belongs to, which redraws the observers of that part. Steps that later ones depend on are
 * awaited, and a refusal there ends the load; messages, description and similar goods come in on
 * their own and may fail unnoticed. Taobao's kinds and JD differ in their banner, shop summary,
 * description and similar goods.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { failureTeller } from '~/feedback/failureTeller';
import { favoriteApi } from '~/services/favoriteApi';
import { goodsApi } from '~/services/goodsApi';
import type { TbkGoods } from '~/services/goodsTypes';
import type { taobaoSummary } from '~/services/taobaoSummary';
import { isNil } from '~/utils/checks';
import { jdPictures } from './jdPictures';

type Summary = ReturnType<typeof taobaoSummary>;

export interface BaseInfo
  extends Pick<
    TbkGoods,
    | 'title'
    | 'zk_final_price'
    | 'coupon_after_price'
    | 'buyers_amount'
    | 'recommend'
    | 'coupon_amount'
    | 'coupon_start_time'
    | 'coupon_end_time'
    | 'has_coupon'
    | 'item_id'
    | 'item_type'
  > {
  coupon_share_url: string;
  share_commission: number;
  self_buy_commission: number;
  /** What an upgrade of the membership would bring. */
  levelUp: string;
}

export interface ShopInfo extends Pick<TbkGoods, 'item_type' | 'shop_title' | 'shopIcon' | 'scores'> {
  shopName: string;
  shopType: string;
}

export interface BottomMenuInfo
  extends Pick<TbkGoods, 'zk_final_price' | 'pict_url' | 'buyers_amount' | 'coupon_amount' | 'title' | 'item_type'> {
  itemId: string;
  coupon_share_url: string;
  buy_commission: number;
  share_commission: number;
  /** Absent until it is known. */
  isCollect: boolean;
}

/** A record stands for a picture that isn't known yet. */
export type BannerEntry = string | Record<string, never>;

/**
 * Partial because a list knows just some of the fields; isCollect travels along so that setupInfo
 * can pass it on with the rest.
 */
type GoodsRecord = Partial<TbkGoods> & { isCollect?: boolean };

/** What the detail of one affiliate goods shows; one store for each opened detail. */
export class DetailStore {
  /**
   * Starts with one empty record, so the page shows its placeholder until a real address replaces
   * it.
   */
  banner: readonly BannerEntry[] = [{}];
  baseInfo: Partial<BaseInfo> = {};
  shopInfo: Partial<ShopInfo> = {};
  descImgs: readonly string[] = [];
  comment: Partial<Extract<Summary['comment'], object>> | false = {};
  /** Empty records hold the place of goods that still load. */
  guessList: readonly Partial<TbkGoods>[] = Array(6).fill({});
  bottomMenuInfo: Partial<BottomMenuInfo> = {};
  goodMsgs: readonly { avatar: string; msg: string }[] = [];

  /** `listRecord` is what the list that opened the detail knows of the goods. */
  constructor(
    readonly goodsId: string,
    readonly goodType: string,
    listRecord?: GoodsRecord,
  ) {
    // The parts are observed by reference: changing a list or record in place would redraw
    // nothing, so updates assign a new one. The two ids never change and stay unobserved. autoBind
    // lets methods be handed on without their store.
    makeAutoObservable(
      this,
      {
        goodsId: false,
        goodType: false,
        banner: observableRef,
        baseInfo: observableRef,
        shopInfo: observableRef,
        descImgs: observableRef,
        comment: observableRef,
        guessList: observableRef,
        bottomMenuInfo: observableRef,
        goodMsgs: observableRef,
      },
      { autoBind: true },
    );
    // Has to follow makeAutoObservable, so that the parts are already observable. The list's
    // picture goes to the bottom menu but not into the banner, which waits for the detail.
    if (listRecord) this.setupInfo(listRecord, false);
  }

  /** Other kinds, JD's own shop among them, are served the way Taobao is. */
  get isJd() {
    return this.goodType === 'JD';
  }

  /** Takes over the fields that are known; the others keep their values. */
  format<Section extends 'baseInfo' | 'shopInfo' | 'bottomMenuInfo'>(record: DetailStore[Section], section: Section) {
    // Drops undefined alone: null, 0, false and an empty text are taken over. With a title of
    // undefined and a price of 0, the old title stays and the price becomes 0.
    const known = Object.entries(record).filter(([, value]) => value !== undefined);
    Object.assign(this, { [section]: { ...this[section], ...Object.fromEntries(known) } });
  }

  /**
   * Spreads one goods record over the three sections. It runs up to twice, for the list's record
   * and for the detail's, and relies on format to keep what the second one lacks.
   */
  setupInfo(goods: GoodsRecord, withBanner = true) {
    if (!this.isJd && withBanner && goods.pict_url) this.banner = [goods.pict_url];
    const { title, zk_final_price, buyers_amount, coupon_amount, item_type, jump_url: coupon_share_url } = goods;
    const { share_commission = 0, self_buy_commission = 0 } = goods;
    const common = { title, zk_final_price, buyers_amount, coupon_amount, item_type, coupon_share_url, share_commission };
    const { coupon_after_price, recommend, coupon_start_time, coupon_end_time, has_coupon, item_id } = goods;
    this.format(
      { ...common, coupon_after_price, recommend, coupon_start_time, coupon_end_time, has_coupon, item_id, self_buy_commission },
      'baseInfo',
    );
    const { shop_title, shopIcon, scores, pict_url, isCollect } = goods;
    this.format({ item_type, shop_title, shopIcon, scores }, 'shopInfo');
    // The same commission goes by two names: self_buy_commission in baseInfo and buy_commission
    // here. The id is the one the page was opened with, not the record's item_id.
    this.format({ ...common, itemId: this.goodsId, pict_url, buy_commission: self_buy_commission, isCollect }, 'bottomMenuInfo');
  }

  collectDone(isCollect: boolean) {
    this.format({ isCollect }, 'bottomMenuInfo');
  }

  /**
   * Reports failures through onFail instead of rejecting, and calls onDone after success and
   * failure alike. Done means the awaited steps are over; description and similar goods may still
   * be on their way.
   */
  async fetchInfo(onDone: () => void = noop, onFail: () => void = noop) {
    const tell = failureTeller();
    try {
      await this.load();
    } catch (error) {
      tell(error);
      onFail();
    }
    onDone();
  }

  /**
   * The order counts: price and rate from the first answer are needed to ask for the commission,
   * and the favourite is known before setupInfo so that both land together. Parts set before a
   * refusal stay set.
   */
  private async load() {
    const { goodsId, goodType, isJd } = this;
    const { goodInfo = {} as Partial<TbkGoods>, small_images, recommend } = await goodsApi.getDetailsBase(goodsId, goodType);
    const isCollect = await this.askIfFavourite();
    // A title from either the list or the detail is enough to go on; without one, fetchInfo tells
    // this message like any other failure.
    if (!goodInfo.title && !this.baseInfo.title) throw { message: '暂无信息' };
    this.setupInfo({ ...goodInfo, recommend: recommend ?? goodInfo.recommend, isCollect });
    // An empty list must not push out the main picture that setupInfo has just set.
    if (small_images?.length) this.take({ banner: small_images });
    this.takeLater('goodMsgs', goodsApi.getDetailsMsg(goodsId));

    const summary = isJd ? undefined : await goodsApi.getTbGoodInfoUrl(goodsId);
    // Read again after the wait, so the summary is laid over the current shopInfo and wins where
    // both have a field.
    if (summary) this.take({ comment: summary.comment, shopInfo: { ...this.shopInfo, ...summary.shopInfo } });

    const { upgrade_tip: levelUp } = await goodsApi.getYongjin(goodInfo.zk_final_price, goodInfo.commission_rate);
    this.take({ baseInfo: { ...this.baseInfo, levelUp } });

    if (!isJd) {
      this.takeLater('descImgs', goodsApi.getDetailsImgs(goodsId, goodType));
      // A refusal becomes an empty list here, because the placeholders would otherwise stay for
      // good.
      this.takeLater(
        'guessList',
        goodsApi.getDetailsGuess(goodsId, goodType).catch(() => []),
      );
    } else if (goodInfo.detail) {
      // A description in which no picture is found leaves descImgs untouched.
      this.takeLater('descImgs', goodsApi.getJdDescription(goodInfo.detail).then(jdPictures), true);
    }
  }

  /** Signed out there is nothing to ask, and the refusal would lead away to sign-in. */
  private async askIfFavourite() {
    if (!appStore.token) return false;
    const status = await favoriteApi.getCollectStatus(this.goodsId, this.goodType);
    // An unknown status becomes undefined, which format skips; false would claim that the goods is
    // no favourite.
    return isNil(status) ? undefined : Boolean(status);
  }

  /**
   * An action of its own, since the code of load after an await no longer runs inside one.
   */
  private take(fields: Partial<Pick<DetailStore, 'banner' | 'baseInfo' | 'shopInfo' | 'comment'>>) {
    Object.assign(this, fields);
  }

  /** Of parts that nothing waits for. Without an answer the part stays as it was. */
  private async takeLater<Part extends 'goodMsgs' | 'descImgs' | 'guessList'>(
    part: Part,
    answer: Promise<DetailStore[Part]>,
    onlyIfAny = false,
  ) {
    const list = await answer.catch(() => undefined);
    if (list && !(onlyIfAny && list.length === 0)) runInAction(() => Object.assign(this, { [part]: list }));
  }
}
