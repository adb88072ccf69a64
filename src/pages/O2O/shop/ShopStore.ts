/*
 * Loads one shop's detail, coupons and first reviews, holds them as observables, and loads again
 * on app events and new positions. `open` starts everything side by side and returns the function
 * that ends it. The detail needs a position: without one, `loadShop` asks for it and `locate`
 * listens for it, then calls `loadShop` again with what was found. Each of the three loads takes
 * turns of its own, so a late answer does not replace a newer one.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { ifSignedIn } from '~/core/ifSignedIn';
import type { Screen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { eventManager } from '~/host/eventManager';
import { openSetting } from '~/native/nativeBridge';
import { reqLocal, requestLocation } from '~/native/permissions';
import { configApi } from '~/services/configApi';
import { isSignedIn } from '~/services/isSignedIn';
import { type OtoShopCoupon, type OtoShopDetail, type OtoShopReview, otoShopApi } from '~/services/otoShopApi';
import { enterModal } from '~/stores/enterModal';
import { userStore } from '~/stores/userStore';
import { appEvents } from '~/utils/appEvents';
import { newest } from '~/utils/newest';

interface Position {
  latitude: number | null;
  longitude: number | null;
}

/** What the page of a local shop shows, for as long as it is open. */
export class ShopStore {
  detail?: OtoShopDetail = undefined;
  reviews: readonly OtoShopReview[] = [];
  coupons: readonly OtoShopCoupon[] = [];

  private readonly shopTurn = newest();
  private readonly reviewTurn = newest();
  private readonly couponTurn = newest();
  private stopLocating: () => void = noop;
  /**
   * For work that finishes after the page has gone: failures are then kept quiet, and `locate`
   * adds no listener.
   */
  private isClosed = false;

  constructor(
    private readonly shop_id: number | string,
    private readonly screen: Screen,
    private readonly hasCoupons: boolean,
  ) {
    // The type argument lists the private members, which TypeScript would not accept as keys
    // otherwise. Answers are tracked by reference, so they must be replaced whole; a change inside
    // one redraws nothing. `autoBind` allows `this.leave` and `store.loadCoupons` to be passed on
    // as bare functions.
    makeAutoObservable<this, 'shop_id' | 'screen' | 'hasCoupons' | 'shopTurn' | 'reviewTurn' | 'couponTurn' | 'stopLocating' | 'isClosed'>(
      this,
      {
        detail: observableRef,
        reviews: observableRef,
        coupons: observableRef,
        shop_id: false,
        screen: false,
        hasCoupons: false,
        shopTurn: false,
        reviewTurn: false,
        couponTurn: false,
        stopLocating: false,
        isClosed: false,
      },
      { autoBind: true },
    );
  }

  /** Loads the shop and follows its changes. Returns what ends that. */
  open() {
    // Allows the same store to be opened again after it was ended, as React's strict mode does
    // with effects in development.
    this.isClosed = false;
    enterModal.subjectChange('oto');
    const stopListening = [
      appEvents.on('REFRSH_SHOP_EVALUTE', () => void this.loadReviews()),
      appEvents.on('shopNeedsListRefresh', () => void this.loadShop()),
    ];
    void this.greet();
    void this.loadShop();
    this.loadRest();
    // Requests under way are not cancelled; only their failures are silenced.
    return () => {
      this.isClosed = true;
      this.stopLocating();
      for (const stop of stopListening) stop();
    };
  }

  /** A user's visit counts, and the user's data are refreshed. */
  private async greet() {
    if (!(await ifSignedIn(isSignedIn))) return;
    this.countVisit();
    userStore.getUserCenter().catch(noop);
  }

  private countVisit() {
    configApi.statistic_bottom_click({ business_id: 2, shop_id: this.shop_id }).catch(noop);
  }

  async loadShop({ latitude, longitude }: Position = appStore.userLocalInfo) {
    // `Number` turns null into 0 and undefined into NaN, so both count as missing, as does an
    // exact 0.
    if (!Number(latitude) || !Number(longitude)) {
      reqLocal(() => void this.locate(), this.leave);
      return;
    }
    // Taken only after the position check, so a call that merely asks for a position does not
    // outdate a load under way.
    const isNewest = this.shopTurn();
    try {
      const detail = await otoShopApi.o2oShopDetail({ shop_id: this.shop_id, lat: latitude, lon: longitude });
      runInAction(() => {
        if (isNewest()) this.detail = detail;
      });
    } catch (error) {
      // An overtaken failure, or one after closing, is dropped. Any other is told only while the
      // screen is on top, and closes the page only if no detail was ever loaded.
      if (!isNewest() || this.isClosed) return;
      if (this.screen.isOnTop()) Toast.errorHandle(error);
      if (!this.detail) this.leave();
    }
  }

  private leave() {
    this.screen.close();
  }

  /** Each position that the map kit finds loads the page anew. */
  private async locate() {
    if (hostApp.os === 'android' && !(await requestLocation())) {
      openSetting(text => {
        if (text) Toast.show(text);
        this.leave();
      });
      return;
    }
    // The answer about the permission may come after the page was closed, and a listener added
    // then would not be removed by the ending function.
    if (this.isClosed) return;
    // Drops the listener of an earlier call, so that one position does not load the page twice.
    this.stopLocating();
    this.stopLocating = eventManager.on('amap.location.onLocationResult', ({ data }) => {
      // Without this test, an unusable position would send `loadShop` back to asking, and from
      // there to `locate` again.
      if (!Number(data?.latitude) || !Number(data?.longitude)) return;
      void this.loadShop(data);
      this.loadRest();
      this.countVisit();
    });
    eventManager.startLocation();
  }

  private loadRest() {
    if (this.hasCoupons) void this.loadCoupons();
    void this.loadReviews();
  }

  async loadCoupons() {
    const isNewest = this.couponTurn();
    const tell = failureTeller();
    try {
      const coupons = await otoShopApi.o2oCouponList({ shop_id: this.shop_id });
      runInAction(() => {
        // An empty answer such as null keeps the coupons already shown.
        if (coupons && isNewest()) this.coupons = coupons;
      });
    } catch (error) {
      if (isNewest() && !this.isClosed) tell(error);
    }
  }

  /** The first few; a screen of its own shows all. */
  async loadReviews() {
    const isNewest = this.reviewTurn();
    const tell = failureTeller();
    try {
      const reviews = await otoShopApi.o2oGoodsList({ shop_id: this.shop_id, page: 1, page_size: 5 });
      runInAction(() => {
        if (reviews && isNewest()) this.reviews = reviews;
      });
    } catch (error) {
      if (isNewest() && !this.isClosed) tell(error);
    }
  }
}
