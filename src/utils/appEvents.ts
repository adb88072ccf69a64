import { DeviceEventEmitter } from 'react-native';

interface GoodsListsEvent {
  isChanged?: boolean;
}

/** App-wide events by name, with what they carry. Features add theirs with their first sender. */
export interface AppEventPayloads {
  /** The app became active: cashiers ask the server for a pending payment's state. */
  TOVIPayBackNotif: undefined;
  /**
   * Posts, comments or follows may have changed, another place was chosen, or the app became active: the community feed
   * reloads. With a new post's `topic_id` it first shows that topic.
   */
  UpdateVqCommityPage: { topic_id: number | string } | undefined;
  /** The user's posts, follows or fans have changed: the user's page in the community reloads. */
  RefreshCommunityUserCenter: { topic_id: number | string } | undefined;
  /** A post went into review, or one that was rejected is gone: the lists of the user's reviews reload. */
  updateCommunityUserAudit: undefined;
  /** Notices of the community were read: their counts are asked again. */
  VqSettingRefreshed: undefined;
  /** The local-life district changed: local-life pages reload their lists. */
  otoLocalInfoChange: undefined;
  /** The user has chosen a city or district for local life: the list of shops to claim reloads. */
  RefreshStoreClaim: { id: number | null };

  /** The user has chosen an address or an instalment plan: the order at hand is reckoned again. */
  changeCurrent: true;
  /** The user's addresses have changed on the server. */
  RefreshAddress: undefined;
  /** An order was placed from the goods detail, which starts anew. */
  RefreshZYGoods: object;

  /** Goods went into the mall's cart: the open cart reloads. */
  RefreshZYshopcar: object;
  /** A shop is about to be opened: the topmost open shop front changes to it. */
  RefreshZYShops: { shopId: number | string };

  /** An order of a lucky group-buy was placed or refused: the period's screen reloads. */
  RefreshZYLuckGoods: { id: 0 };

  /** Mall orders have changed: their lists reload. */
  RefreshZYOrderList: object;
  /** An order's own screen has changed it. */
  Refreshfromdetail: object;
  /** The open order details reload. */
  just_refreshOrderDetail: object;
  /** A local-life cart changed: screens that count its goods reload. */
  RefreshOtoCar: undefined;
  /** A local shop got a review: its page reloads them. */
  REFRSH_SHOP_EVALUTE: undefined;
  /** Somebody took on what a shop looked for. */
  shopNeedsListRefresh: object;
  /** The user has chosen the worker who does the service of this goods. */
  RefreshStaffSelectStatus: { data: object; goods_id: number | string };

  /** The order lists of local life reload; with a `tag` they first show that tab. */
  RefreshOTOOrderList: { tag?: number };
  /** A local-life order has changed: the open order details reload. */
  RefreshOrder: undefined;
  /** A request for a refund of local life has changed: the open records reload. */
  refundOrder: undefined;
  /** A project that a shop has set up for a customer has changed: the shop's list of them reloads, and its open detail. */
  updateShareList: undefined;
  updateShareDetails: undefined;
  /** The cart that is open over a shop's page reloads. */
  RefreshOtoTakeoutCar: undefined;
  /** Goods were received, or points were earned: the personal tab reads the user centre again. */
  Refresh: object;
  /** A promotion task was taken: the task home reloads. */
  RefreshTaskHome: undefined;
  /** Demand tasks have changed: the open list of their kind reloads. */
  RefreshShopDemandList: undefined;
  RefreshShopPlatformDemandList: undefined;
  /** The task square reloads its lists. */
  refreshTaskSquareList: undefined;
  /** The user has chosen who carries a return. */
  updateWuliuCompany: { type: number | string; title: string };

  /** A merchant has signed in or chosen a shop, or the shop's orders have changed: the merchants' dashboard reloads. */
  RefreshShopIndex: undefined;
  /** An order of a merchant's shop has changed, or a request for a refund: what shows them reloads. */
  RefreshOrderList: undefined;
  RefreshOrderDetail: undefined;
  RefreshShopSaleList: undefined;
  RefreshShopSaleDetail: undefined;
  /** A merchant has applied for a service: the lists of the shop's services reload. */
  refreshCategoryList: undefined;
  /** A merchant has saved a promotion task: their list reloads. */
  REFESH_TASK_LIST: undefined;
  /**
   * Of a merchant's goods lists, each for one screen: its counts reload, and after a change (`isChanged`) its lists too.
   * Those of lucky goods reload each time.
   */
  RefreshOtoPutShelf: GoodsListsEvent;
  RefreshOtoHotGoods: GoodsListsEvent;
  RefreshOtoHotLookGoods: GoodsListsEvent;
  RefreshOtoLuckyGoods: GoodsListsEvent;
  RefreshOtoLuckLookGoods: GoodsListsEvent;
  /** A merchant has picked the goods to promote; with its place among the regular or the timed goods, -1 in the other. */
  SELECT_PROMOTE_GOODS: { goods: object; selectCG: number; selectHot: number };
}

export type AppEventName = keyof AppEventPayloads;

export const appEvents = {
  emit<N extends AppEventName>(name: N, payload?: AppEventPayloads[N]) {
    DeviceEventEmitter.emit(name, payload);
  },
  /** Returns the function that ends the subscription. */
  on<N extends AppEventName>(name: N, listener: (payload: AppEventPayloads[N]) => void) {
    const subscription = DeviceEventEmitter.addListener(name, listener);
    return () => subscription.remove();
  },
};

/** The order lists of local life and the open order reload; with a `tag` the lists first show that tab. */
export function localOrdersChanged(tag?: number) {
  appEvents.emit('RefreshOrder');
  appEvents.emit('RefreshOTOOrderList', tag === undefined ? {} : { tag });
}

/** The order lists of the mall and the open order reload. */
export function mallOrdersChanged() {
  appEvents.emit('RefreshZYOrderList', {});
  appEvents.emit('just_refreshOrderDetail', {});
}

/** The shop's list of projects and its open project reload. */
export function projectsChanged() {
  appEvents.emit('updateShareList');
  appEvents.emit('updateShareDetails');
}

/** All open lists of demand tasks reload. */
export function demandTasksChanged() {
  appEvents.emit('RefreshShopDemandList');
  appEvents.emit('RefreshShopPlatformDemandList');
  appEvents.emit('refreshTaskSquareList');
}

const goodsLists: Record<number, AppEventName[]> = {
  0: ['RefreshOtoPutShelf'],
  1: ['RefreshOtoHotGoods', 'RefreshOtoHotLookGoods'],
  2: ['RefreshOtoLuckyGoods', 'RefreshOtoLuckLookGoods'],
};

/** A merchant has saved goods or done something with them: the open lists and counts of their kind (`source_type`) reload in place. */
export function merchantGoodsChanged(kind: number) {
  for (const name of goodsLists[kind] ?? []) appEvents.emit(name, { isChanged: true });
}
