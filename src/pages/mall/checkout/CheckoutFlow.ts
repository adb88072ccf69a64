import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { navigationService } from '~/core/navigationService';
import type { Screen } from '~/core/useScreen';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import { type OrderCreateRequest, type OrderPreviewLine, type OrderRequestLine, ZyOrderType } from '~/services/mallOrderTypes';
import { placeOf } from '~/stores/addressStore';
import { goodsDetail } from '~/stores/goodsDetail';
import { instalmentStore } from '~/stores/instalmentStore';
import { isNewTotal } from '~/stores/isNewTotal';
import { OrderAddress } from '~/stores/OrderAddress';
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

type Plain = 'temp_address' | 'params' | 'lines' | 'cartRows' | 'covered' | 'pending' | 'answered' | 'failures' | 'checksCoupon' | 'inHand';

/** One visit to the order confirmation, from its first preview to the payment. The preview itself lies in the store. */
export class CheckoutFlow {
  state: 'loading' | 'failed' | 'ready' = 'loading';
  coupon = noCoupon;
  usesPoints = true;
  isSubmitting = false;

  private readonly temp_address: OrderAddress;
  private lines: readonly OrderRequestLine[] = [];
  /** The rows of the cart that are ordered. */
  private cartRows = '';
  /** What the shared stores held when another screen came above this one. */
  private covered: { orderData: typeof store.orderData; plan?: number } | undefined = undefined;
  /** The newest preview while it is on its way. */
  private pending: Promise<unknown> | undefined = undefined;
  /** The lines and the address that the shown preview belongs to. */
  private answered: { lines: readonly OrderRequestLine[]; place: string } = { lines: [], place: '' };
  private failures = 0;
  /** A quantity has changed and no answer has said yet whether the coupon still applies. */
  private checksCoupon = false;
  private readonly inHand = new MallOrderInHand('mall order');

  constructor(
    private readonly params: CheckoutParams,
    screen: Pick<Screen, 'isInUse'>,
  ) {
    this.temp_address = new OrderAddress(screen);
    makeAutoObservable<this, Plain>(
      this,
      {
        coupon: observableRef,
        temp_address: false,
        params: false,
        lines: false,
        cartRows: false,
        covered: false,
        pending: false,
        answered: false,
        failures: false,
        checksCoupon: false,
        inHand: false,
      },
      { autoBind: true },
    );
  }

  /** Where the order goes. */
  get address() {
    return this.temp_address.current;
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
    this.cartRows = tag === 2 ? cartStore.selectedIds : '';
    if (!stage_num) instalmentStore.changeIndex();
    await Promise.all([this.temp_address.load(), userStore.getUserCenter().catch(() => {})]);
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

  /** Keeps what the shared stores hold for this order: another screen comes above it. */
  cover() {
    if (store.needData === this.lines) this.covered = { orderData: store.orderData, plan: instalmentStore.index };
  }

  /** Another checkout above this one may have left its own order in the stores, or the address was edited. */
  reclaim() {
    if (store.needData === this.lines) {
      if (this.state === 'ready' && !this.pending && !this.isAnswered()) void this.preview();
      return;
    }
    if (!this.covered || this.state === 'failed') return;
    if (this.state === 'loading') return void this.load();
    const { orderData, plan } = this.covered;
    store.saveNeedData(this.lines);
    store.orderData = orderData;
    instalmentStore.changeInstalment(orderData.stage_list ?? [], orderData.good_ids ?? []);
    instalmentStore.changeIndex(plan);
    void this.priceAnew(); // the other order may have used the coupon up
  }

  /** The buyer has chosen another address or another instalment plan. */
  async changeCurrent() {
    if (this.temp_address.change() && this.state === 'ready') await this.preview();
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

  /** What the buyer sees may cost more by now: then they press again. Only a quantity changed just before the press is known to. */
  private async isSeen() {
    const { total, answered, lines, pending } = this;
    if (!(await this.isUpToDate())) return false;
    const isNewQuantity = pending && answered.lines !== lines && answered.place === this.answered.place;
    return isNewQuantity || !isNewTotal(total, this.total);
  }

  /** The shown preview is for what the buyer has chosen. */
  private isAnswered() {
    const { lines, place } = this.answered;
    return !this.checksCoupon && lines === this.lines && place === placeOf(this.address);
  }

  /** The order is for what the buyer sees: the newest preview has come, or comes now. */
  private async isUpToDate() {
    const { failures } = this;
    while (this.pending) await this.pending;
    if (this.failures > failures) return false;
    return this.isAnswered() || Boolean((await this.preview())?.list);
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
    if (order && this.cartRows) {
      void cartStore.delete(this.cartRows);
      this.cartRows = '';
    }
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

  /** Asks for what stands in the flow now. A refusal takes the quantities back to those shown; without an answer all stays as chosen. */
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
      if (preview.isLost) {
        this.failures += 1;
        return;
      }
      if (checksCoupon && String(preview.is_inspect) !== '0') this.coupon = noCoupon;
      this.checksCoupon = false;
      if (preview.list) {
        this.answered = { lines, place };
        this.cover(); // another screen may lie above already
      } else if (!first) {
        this.failures += 1;
        this.lines = this.answered.lines;
        store.saveNeedData(this.lines);
      }
    });
    return preview;
  }
}
