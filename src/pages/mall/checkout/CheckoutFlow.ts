import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { navigationService } from '~/core/navigationService';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import type { ShippingAddress } from '~/services/addressApi';
import { type OrderCreateRequest, type OrderPreviewLine, type OrderRequestLine, ZyOrderType } from '~/services/mallOrderTypes';
import { addressStore, placeOf } from '~/stores/addressStore';
import { goodsDetail } from '~/stores/goodsDetail';
import { instalmentStore } from '~/stores/instalmentStore';
import { isNewTotal } from '~/stores/isNewTotal';
import { userStore } from '~/stores/userStore';
import { appEvents } from '~/utils/appEvents';
import { failureText } from '~/utils/failureText';
import { type Amount, money } from '~/utils/money';
import { cartStore } from '../cart/cartStore';
import { MallOrderInHand } from './MallOrderInHand';
import { canDeduct, isBooking, orderTotal, takesDiscounts } from './orderMoney';
import { toAliPay } from './toAliPay';
import { sameGoods, zyOrderConfirmStore as store } from './zyOrderConfirmStore';

export interface CheckoutParams {
  /** Where the goods come from: 1 the goods detail, 2 the cart. */
  tag?: 1 | 2;
  /** Periods of the instalment plan chosen with the goods. */
  stage_num?: number;
  isGroupBuy?: boolean;
  /** The group to join; 0 begins a new one. */
  groupId?: number | string;
}

interface CouponChoice {
  coupon_id: number | string;
  coupon_name: string;
  couponMoney: Amount;
}

const noCoupon: CouponChoice = { coupon_id: 0, coupon_name: '请选择', couponMoney: 0 };

const goodsToBuy = (): OrderRequestLine[] =>
  goodsDetail.savedData.flatMap(({ product }) =>
    product.map(({ goods_id, num, sku_id }) => ({ goods_id, num, sku_id: sku_id ?? 0, images: '' })),
  );

/** One visit to the order confirmation, from its first preview to the payment. The preview itself lies in the store. */
export class CheckoutFlow {
  state: 'loading' | 'failed' | 'ready' = 'loading';
  coupon = noCoupon;
  usesPoints = true;
  isSubmitting = false;
  /** The address that the last preview was asked for. */
  temp_address: ShippingAddress | '' | null = '';

  private lines: readonly OrderRequestLine[] = [];
  /** The newest preview while it is on its way. */
  private pending: Promise<unknown> | undefined = undefined;
  /** The lines and the address that the shown preview belongs to. */
  private answered: { lines: readonly OrderRequestLine[]; place: string } = { lines: [], place: '' };
  private refusals = 0;
  /** A quantity has changed and no answer has said yet whether the coupon still applies. */
  private checksCoupon = false;
  private readonly inHand = new MallOrderInHand('mall order');

  constructor(private readonly params: CheckoutParams) {
    makeAutoObservable<this, 'params' | 'lines' | 'pending' | 'answered' | 'refusals' | 'checksCoupon' | 'inHand'>(
      this,
      {
        coupon: observableRef,
        temp_address: observableRef,
        params: false,
        lines: false,
        pending: false,
        answered: false,
        refusals: false,
        checksCoupon: false,
        inHand: false,
      },
      { autoBind: true },
    );
  }

  /** Where the order goes. */
  get address() {
    const { currentAddress, isDeleted } = addressStore;
    if (currentAddress) return currentAddress;
    return this.temp_address && !isDeleted(this.temp_address) ? this.temp_address : undefined;
  }

  get isGroupBuy() {
    return this.params.isGroupBuy === true;
  }

  get hasPoints() {
    return Number(userStore.userinfo.credit.is_show) === 1;
  }

  get total() {
    const { usesPoints, hasPoints, coupon } = this;
    return orderTotal(store.orderData, { usesPoints, hasPoints, couponMoney: coupon.couponMoney });
  }

  /** The order is paid in instalments: they are on as long as a plan is chosen. */
  get plan() {
    return store.orderData.is_stage === 1 ? instalmentStore.item : undefined;
  }

  async open() {
    const { tag, stage_num } = this.params;
    this.state = 'loading';
    this.lines = tag === 2 ? cartStore.getSelect : goodsToBuy();
    if (!stage_num) instalmentStore.changeIndex();
    const [address] = await Promise.all([addressStore.getDefaultAddress(), userStore.getUserCenter().catch(() => {})]);
    runInAction(() => (this.temp_address = address));
    await this.load();
  }

  /** The first preview, and another try after it has failed. */
  async load() {
    const { stage_num = 0 } = this.params;
    store.saveNeedData(this.lines);
    const preview = await this.preview({ stage_num });
    if (!preview) return;
    runInAction(() => {
      this.state = preview.list ? 'ready' : 'failed';
      const { coupon_id = 0, coupon_name = '', coupon_money = 0 } = preview;
      this.coupon = { coupon_id, coupon_name, couponMoney: coupon_money };
    });
    if (stage_num) instalmentStore.changeIndex(instalmentStore.list.findIndex(({ number }) => Number(number) === Number(stage_num)));
  }

  /** Another checkout was opened above this one and has left its own preview in the store, or the address was edited. */
  reclaim() {
    if (this.state !== 'ready') return;
    if (store.needData === this.lines) {
      if (!this.pending && this.answered.place !== placeOf(this.address)) void this.preview();
      return;
    }
    this.state = 'loading';
    void this.load();
  }

  /** The buyer has chosen another address or another instalment plan. */
  async changeCurrent() {
    if (this.state !== 'ready') return;
    const { currentAddress } = addressStore;
    this.temp_address = currentAddress;
    await this.preview();
  }

  /** The quantity as the buyer has set it, before the server's answer. */
  numOf(line: OrderPreviewLine) {
    return Number((store.needData.find(asked => sameGoods(asked, line)) ?? line).num);
  }

  async changeNum(goods: Pick<OrderRequestLine, 'goods_id' | 'sku_id'>, changeNum: number) {
    this.lines = store.changeNeedData({ ...goods, changeNum });
    this.checksCoupon = !this.isGroupBuy;
    await this.preview();
  }

  chooseCoupon(coupon: CouponChoice) {
    this.coupon = coupon;
  }

  togglePoints() {
    this.usesPoints = !this.usesPoints;
  }

  toggleInstalments() {
    const { is_stage, good_ids = [] } = store.orderData;
    if (is_stage === 1) instalmentStore.changeIndex(instalmentStore.item ? undefined : 0);
    else Toast.show(good_ids.length > 1 ? '当前不满足花呗分期条件，如需使用请分开下单' : '商品不支持花呗分期');
  }

  /** `isHere` tells whether the buyer still looks at the confirmation. */
  async submit(isHere: () => boolean) {
    if (this.isSubmitting) return;
    this.isSubmitting = true;
    if (!this.address) {
      this.isSubmitting = false;
      Toast.show('未填写地址');
      return;
    }
    Loading.show();
    const isSeen = await this.isSeen();
    const ordered = isSeen && this.order(isHere);
    Loading.hide();
    if (!isSeen) {
      this.isSubmitting = false;
      return;
    }
    await ordered;
    setTimeout(() => runInAction(() => (this.isSubmitting = false)), 2000);
  }

  private async order(isHere: () => boolean) {
    Loading.show();
    const placed = await this.place().finally(Loading.hide);
    if (!placed) return;
    const { order, isFree, hasPayInfo } = placed;
    const { order_no, order_type, order_id: id } = order;
    if (isFree) {
      if (!hasPayInfo) return;
      store.saveOneOrderItemData({ order_no, order_type, id });
      if (isHere()) navigationService.payRoute();
      else Toast.show('支付成功');
      return;
    }
    if (isHere() && this.plan) {
      store.saveOneOrderItemData({ order_no, order_type, id });
      if ((await toAliPay(order)) === false && isHere()) navigationService.payfail({ des: '待付款', id });
    } else if (isHere() && hasPayInfo) navigationService.goToRoute('ZYPay', { tagfrom: 1 });
    if (hasPayInfo && this.params.tag !== 2) appEvents.emit('RefreshZYGoods', {});
  }

  /** Creates the order, and asks for the cashier's data or settles an order that costs nothing. */
  private async place() {
    const order = await this.create().catch(error => {
      Toast.errorHandle(error);
      // A coupon may be used up by now, or a sale over.
      if (failureText(error) && !hasNoAnswer(error)) void this.priceAnew();
    });
    if (!order) return undefined;
    const isFree = money(order.pay_money).lte(0);
    const hasPayInfo = await store.getPayInfo({ ...order, payment_type: isFree ? 1 : 0 });
    return { order, isFree, hasPayInfo };
  }

  /** Another address may cost more: then the buyer presses again. */
  private async isSeen() {
    const { total, answered } = this;
    if (!(await this.isUpToDate())) return false;
    return answered.place === this.answered.place || !isNewTotal(total, this.total);
  }

  /** The order is for what the buyer sees: the newest preview has come, or comes now. */
  private async isUpToDate() {
    const { refusals } = this;
    while (this.pending) await this.pending;
    if (this.refusals > refusals) return false;
    const { lines, place } = this.answered;
    if (lines === this.lines && place === placeOf(this.address)) return true;
    return Boolean((await this.preview())?.list);
  }

  private async create() {
    const request = this.createRequest();
    const asked = this.lines.map(line => String(line.goods_id));
    const order = await this.inHand.place({
      request: [request, placeOf(this.address)],
      isLike: ({ goods_list }) => goods_list.some(line => asked.includes(String(line.goods_id))),
      send: () => store.orderCreate(request),
      beforeRepeat: this.checkPrice,
    });
    if (order && this.params.tag === 2 && cartStore.getSelectLength > 0) void cartStore.deleteByedit();
    return order;
  }

  /** Rejects when the order costs another amount by now. */
  private async checkPrice() {
    const { total } = this;
    if (!(await this.priceAnew())?.list || isNewTotal(total, this.total)) throw { message: '' };
  }

  private priceAnew() {
    this.checksCoupon = !this.isGroupBuy;
    return this.preview();
  }

  private createRequest(): OrderCreateRequest {
    const { orderData } = store;
    const goods = orderData.list.flatMap(({ goods_list, remark = '', images = '' }) =>
      goods_list.map(({ goods_id, num, sku_id, invite_code }) => ({ goods_id, num, sku_id, remark, coupon_id: 0, images, invite_code })),
    );
    return {
      goods_list: JSON.stringify(goods),
      coupon_id: takesDiscounts(orderData) ? String(this.coupon.coupon_id) : '0',
      address_id: this.address?.address_id,
      is_deduction: this.usesPoints && canDeduct(orderData, this.hasPoints) ? '1' : '0',
      stage_num: this.plan?.number ?? 0,
      order_type: isBooking(orderData) ? ZyOrderType.booking : 0,
      ...this.group,
    };
  }

  private get group() {
    return this.isGroupBuy ? { group_buy_id: this.params.groupId } : {};
  }

  /** Asks for what stands in the flow now. A refused one takes the quantities back to those shown. */
  private async preview(first?: { stage_num: number }) {
    const { lines, checksCoupon } = this;
    const address_id = this.address?.address_id ?? (first ? undefined : '');
    const place = placeOf(this.address);
    const { stage_num } = first ?? { stage_num: instalmentStore.item?.number ?? 0 };
    const coupon = checksCoupon ? { coupon_id: this.coupon.coupon_id } : {};
    const request = store.getOrderDetail({ goods_list: JSON.stringify(lines), address_id, stage_num, ...this.group, ...coupon }, !first);
    this.pending = request;
    const preview = await request;
    if (this.pending === request) this.pending = undefined;
    if (!preview) return undefined; // a newer one is on its way
    runInAction(() => {
      if (checksCoupon && String(preview.is_inspect) !== '0') this.coupon = noCoupon;
      this.checksCoupon = false;
      if (preview.list) this.answered = { lines, place };
      else if (!first) {
        this.refusals += 1;
        this.lines = this.answered.lines;
        store.saveNeedData(this.lines);
      }
    });
    return preview;
  }
}
