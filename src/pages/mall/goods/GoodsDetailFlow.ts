import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { TaskStorage } from '~/component/promotionTask/TaskStorage';
import { ShareModal } from '~/component/share/ShareModal';
import { appStore } from '~/core/appStore';
import { ifSignedIn } from '~/core/ifSignedIn';
import { navigationService } from '~/core/navigationService';
import type { Screen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { makerGoodsApi } from '~/services/makerGoodsApi';
import type { MallFavorite, MallGoods, MarkedSpecGroup, OpenGroup } from '~/services/makerGoodsTypes';
import { GoodsDetailStore, goodsDetail } from '~/stores/goodsDetail';
import { instalmentStore } from '~/stores/instalmentStore';
import { userStore } from '~/stores/userStore';
import { appEvents } from '~/utils/appEvents';
import { withAsyncLock } from '~/utils/asyncLock';
import { newest } from '~/utils/newest';
import type { SkuChoice } from '../sku/skuChoice';

type Id = number | string;

/** What a confirmed choice leads to. */
const Mode = { choose: 0, buy: 1, cart: 2 } as const;

const favoriteOf = ({ id, title, images, price, description }: MallGoods): MallFavorite => ({
  item_id: id,
  title,
  pict_url: images[0] ?? false,
  type: 'ZY',
  zk_final_price: price,
  coupon_amount: '1',
  buyers_amount: '1',
  description,
});

/** One open goods detail: what it shows, and the roads from it into the cart and the checkout. */
export class GoodsDetailFlow {
  readonly store = new GoodsDetailStore();
  state: 'loading' | 'failed' | 'ready' = 'loading';
  groupList: readonly OpenGroup[] = [];
  group_total = 0;
  /** 0 not started, 1 running, 2 ended, 3 sold out. */
  groupBuyStatus = 0;
  seleData: Partial<SkuChoice> = {};
  isChoosing = false;

  private modaltag: number = Mode.choose;
  /** The open group to join; 0 begins a new one. */
  private groupId: Id | undefined = undefined;
  private turn = newest();

  constructor(
    private readonly id: Id,
    private readonly screen: Pick<Screen, 'isOnTop' | 'close'>,
  ) {
    makeAutoObservable<this, 'id' | 'screen' | 'turn' | 'groupId' | 'modaltag' | 'oneAtATime'>(
      this,
      {
        store: false,
        groupList: observableRef,
        seleData: observableRef,
        id: false,
        screen: false,
        turn: false,
        groupId: false,
        modaltag: false,
        oneAtATime: false,
      },
      { autoBind: true },
    );
  }

  get showMoreGroup() {
    return this.group_total > 2;
  }

  private get isGroupBuy() {
    return this.store.goodsDetail?.is_group_buy === 1;
  }

  async open(pushShare = false) {
    goodsDetail.setSavedData();
    const goods = await this.load();
    if (!goods || !this.screen.isOnTop()) return;
    if (pushShare) this.share();
    const { task_id, is_have, task_amount = 0 } = goods;
    // Its button may be pressed when the user is elsewhere by now: it opens the task from there.
    if (task_id && is_have === 0) TaskStorage.getTaskStorage(task_id, this.id, 3, task_amount, { push: navigationService.goToRoute });
  }

  /** An order was placed from here, or the goods may have changed: the buyer begins anew while the page stays. */
  refresh() {
    this.seleData = {};
    this.store.updateSkuList([]);
    this.modaltag = Mode.choose;
    goodsDetail.setSavedData();
    void this.load();
  }

  /** Another goods detail above this one has had its plans there. */
  returnToTop() {
    const goods = this.store.goodsDetail;
    if (goods?.is_stage === 1 && goods.good_ids.join() !== instalmentStore.good_ids.join())
      instalmentStore.changeInstalment(goods.stage_info, goods.good_ids);
  }

  /** The screen is closed. */
  leave() {
    goodsDetail.setSavedData();
  }

  /** Fulfils with the goods, or with nothing after a failure. */
  async load() {
    const isNewest = this.turn();
    const goods_id = this.id;
    const app_user_id = userStore.userinfo.user.userId;
    const { store } = this;
    if (this.state === 'failed') this.state = 'loading';

    const request = store.fetchGoodsDetail({ goods_id, app_user_id });
    ifSignedIn(() => store.getFavoriteStatus({ item_id: goods_id, type: 'ZY' })).catch(() => {});
    store.setSpeclist();
    void store.fetchAllSpeclist({ goods_id, app_user_id });
    void this.loadGroups();
    store.fetchDvaluatelists({ goods_id }).catch(() => {});

    try {
      const goods = await request;
      if (!isNewest()) return undefined;
      runInAction(() => (this.state = 'ready'));
      if (goods.is_stage === 1) instalmentStore.changeInstalment(goods.stage_info, goods.good_ids);
      if (appStore.token) void store.fetchCouponList({ page: 1, page_size: 2, goods_id, exclude: 0, shop_id: goods.shop_id });
      return goods;
    } catch (error) {
      if (!isNewest()) return undefined;
      // A page that was loaded before stays, and so does whatever lies above it, such as the cashier.
      if (this.state === 'ready') return undefined;
      runInAction(() => (this.state = 'failed'));
      if (!this.screen.isOnTop()) return undefined;
      Toast.errorHandle(error);
      this.screen.close();
      return undefined;
    }
  }

  groupBuyStatusCallBack(status: number) {
    this.groupBuyStatus = status;
  }

  share() {
    ShareModal.show({ show: true, shareType: 3, shareParams: { good_id: this.id } });
  }

  toggleFavorite = withAsyncLock(async () => {
    const { store } = this;
    if (!store.goodsDetail) return;
    const record = favoriteOf(store.goodsDetail);
    await (store.favoriteStatus.status ? store.favoriteDelete(record) : store.favoriteAdd(record));
  });

  /** The "规格" row. What a confirmed choice does then depends on how the chooser was opened last. */
  choose() {
    this.isChoosing = true;
  }

  modalSure(choice: SkuChoice) {
    this.isChoosing = false;
    this.seleData = choice;
    this.store.updateSkuList(choice.Newspec_list ?? []);
    if (choice.status !== true) return;
    if (this.modaltag === Mode.buy) void this.buyChosen();
    else if (this.modaltag === Mode.cart) void this.addToCart();
  }

  modalCancel(clears: boolean, groups: readonly MarkedSpecGroup[]) {
    this.isChoosing = false;
    if (clears) this.seleData = {};
    // A choice that was kept opens with its marks as they were left.
    if (this.store.Newspec_list.length > 0) this.store.updateSkuList(groups);
    this.modaltag = Mode.choose;
    this.store.setSpeclist();
  }

  buy() {
    this.groupId = undefined;
    this.buyNow();
  }

  /** Joins an open group, or begins one with 0. */
  goGroup(group: Id) {
    return this.oneAtATime(async () => {
      if (!(await this.checkGroup(group))) return;
      this.groupId = group;
      this.buyNow();
    });
  }

  async addToCart() {
    const { id: sku_id, num } = this.seleData;
    if (!(sku_id && num) && !this.store.hasNoSkus) {
      if (this.isChoosing) return;
      this.modaltag = Mode.cart;
      this.isChoosing = true;
      return;
    }
    await this.oneAtATime(async () => {
      await this.store.addGoodsCar({ goods_id: this.id, sku_id: sku_id && num ? sku_id : '0', num: num ?? 1 });
      appEvents.emit('RefreshZYshopcar', {});
    });
  }

  private oneAtATime = withAsyncLock((task: () => Promise<void>) => task());

  private async loadGroups() {
    const page = await makerGoodsApi.getGroupList({ goods_id: this.id, page: 1, page_size: 2 }).catch(() => undefined);
    if (!page) return;
    runInAction(() => {
      this.groupList = page.list;
      this.group_total = page.total_count;
    });
  }

  private async checkGroup(group_buy_id: Id) {
    try {
      await makerGoodsApi.CheckGroupBuy({ group_buy_id, goods_id: this.id, num: this.seleData.num });
      return true;
    } catch (error) {
      Toast.errorHandle(error);
      return false;
    }
  }

  private buyNow() {
    if (this.store.hasNoSkus || this.seleData.id) return this.checkOut();
    this.modaltag = Mode.buy;
    this.isChoosing = true;
  }

  /** The quantity of a group-buy is new: the group must still take it. */
  private async buyChosen() {
    if (!this.isGroupBuy) return this.checkOut();
    await this.oneAtATime(async () => {
      if (await this.checkGroup(this.groupId ?? 0)) this.checkOut();
    });
  }

  private checkOut() {
    const goods = this.store.goodsDetail;
    if (!goods || !this.screen.isOnTop()) return;
    const { id: sku_id, num = 1 } = this.seleData;
    goodsDetail.saveData({ product: [{ goods_id: this.id, num, sku_id }], shop_name: goods.shop_name, shop_id: goods.shop_id });
    navigationService.goToRoute('OrderOKPages', {
      tag: 1,
      stage_num: goods.is_stage === 1 ? instalmentStore.item?.number : undefined,
      isGroupBuy: this.isGroupBuy,
      groupId: this.groupId,
    });
  }
}
