import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { navigationService } from '~/core/navigationService';
import type { Screen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import type { ApiError } from '~/http/types';
import {
  type OtoOrderConfirmLine,
  type OtoOrderConfirmResult,
  type OtoOrderConfirmShop,
  type OtoOrderGoodsLine,
  type OtoOrderRequest,
  orderConfirm,
  orderCreate,
  orderPaySubmit,
  otoCancelPopularOrder,
  otoCreditConfig,
  otoPopularOrder,
} from '~/services/otoOrderApi';
import { OtoSourceType } from '~/services/otoOrderCodes';
import { addressStore, placeOf } from '~/stores/addressStore';
import { enterModal } from '~/stores/enterModal';
import { isNewTotal } from '~/stores/isNewTotal';
import { OrderAddress } from '~/stores/OrderAddress';
import { userStore } from '~/stores/userStore';
import { failureText } from '~/utils/failureText';
import { money, sumMoney } from '~/utils/money';
import { newest } from '~/utils/newest';
import { pause } from '~/utils/pause';
import { fromJson } from '~/utils/replies';
import { type CouponChoice, noCoupon } from '../coupon/GoodsCouponStore';
import { isGone } from '../isGone';
import { OrderInHand, type OrderPayment, orderNumber, type PlacedOrder } from './OrderInHand';

export interface SubmitOrdersParams {
  /** The first request. */
  data: OtoOrderRequest;
  /** 1 from a cart, 2 from a goods detail. */
  is_cart?: number;
  isHot?: boolean;
  isLuck?: boolean;
  /** How many a lucky group-buy needs. */
  group_num_total?: number;
}

const same = (a: unknown, b: unknown) => String(a) === String(b);
const isOf = (row: OtoOrderConfirmLine) => (line: OtoOrderGoodsLine) => same(line.goods_id, row.id) && same(line.sku_id, row.sku_id);

/** The confirmation stays open after this refusal. */
const staysOpen = 403;
/** The queue is shown when hot goods take longer than this. */
const patience = 1500;

type Plain =
  | 'screen'
  | 'priced'
  | 'asking'
  | 'refusals'
  | 'isVital'
  | 'turn'
  | 'coupons'
  | 'inHand'
  | 'destination'
  | 'knowsAddress'
  | 'place'
  | 'pricedPlace'
  | 'hasLeft';

/** One visit to the order confirmation: what the buyer asks for, what the server makes of it, and the order in the end. */
export class OrderDraft {
  /** The newest price; nothing before the first. */
  result: OtoOrderConfirmResult | undefined = undefined;
  isLoading = true;
  isSubmitting = false;
  /** The server is at work on an order that can't be given up. */
  isCreating = false;
  view: 'order' | 'queue' | 'failed' = 'order';
  /** Of the place in the queue for hot goods. */
  queueId: number | string | undefined = undefined;
  /** 2: points pay back; any other: they are deducted. */
  rebate_mode = 1;

  /** What the buyer has asked for. Each change builds on it and is priced at once. */
  private request: OtoOrderRequest;
  /** What `result` belongs to. */
  private priced: OtoOrderRequest | undefined = undefined;
  /** The newest request while it is on its way. */
  private asking: Promise<void> | undefined = undefined;
  private refusals = 0;
  /** A refusal of what is being asked may close the screen: nothing is priced yet, or goods are gone. */
  private isVital = false;
  private readonly turn = newest();
  private readonly coupons = new Map<string, CouponChoice>();
  private readonly inHand = new OrderInHand();
  private readonly destination: OrderAddress;
  /** The default address has been asked for. */
  private knowsAddress = false;
  /** Where the request's address was when it was taken. */
  private place: string | undefined = undefined;
  /** The same for `result`. */
  private pricedPlace: string | undefined = undefined;
  private hasLeft = false;

  constructor(
    readonly params: SubmitOrdersParams,
    private readonly screen: Screen,
  ) {
    // The opener has taken the address that was chosen last.
    this.destination = new OrderAddress(screen, addressStore.currentAddress);
    this.request = { ...params.data, goods_list: params.data.goods_list ?? [] };
    makeAutoObservable<this, Plain | 'request'>(
      this,
      {
        result: observableRef,
        request: observableRef,
        params: false,
        screen: false,
        priced: false,
        asking: false,
        refusals: false,
        isVital: false,
        turn: false,
        coupons: false,
        inHand: false,
        destination: false,
        knowsAddress: false,
        place: false,
        pricedPlace: false,
        hasLeft: false,
      },
      { autoBind: true },
    );
  }

  /** 1 in the shop, 2 delivered, 6 service goods. */
  get category() {
    return Number(this.params.data.category);
  }

  get needsAddress() {
    return this.category !== 1;
  }

  get address() {
    return this.destination.current;
  }

  /** Points that the user has. They count as some until they are known. */
  get hasPoints() {
    const { credit_amount } = userStore;
    return credit_amount === undefined || !money(credit_amount).eq(0);
  }

  async open() {
    enterModal.subjectChange('oto');
    void userStore.getUserCenter().catch(() => {});
    void this.loadRebateMode();
    this.price(true);
    await this.destination.load();
    this.knowsAddress = true;
    this.checkAddress();
  }

  /** Whatever is still on its way comes to nothing, and so does the place in the queue. */
  leave() {
    this.hasLeft = true;
    this.giveUpPlace();
  }

  /** The buyer has chosen an address. */
  changeCurrent() {
    if (!this.destination.change()) return;
    void this.loadRebateMode();
    this.takeAddress();
  }

  /** The address may have been loaded, edited or deleted meanwhile. */
  checkAddress() {
    if (this.hasLeft || !this.knowsAddress || !this.needsAddress || this.hasAddress()) return;
    this.takeAddress();
  }

  /** As the buyer has set it, before the server's answer. */
  numOf(row: OtoOrderConfirmLine) {
    return this.request.goods_list.find(isOf(row))?.num ?? row.num;
  }

  /** What the shop's goods cost before anything is taken off. */
  goodsPrice({ goods_list }: OtoOrderConfirmShop) {
    return sumMoney(goods_list.map(row => money(row.sales_price).times(money(this.numOf(row)))));
  }

  couponOf({ shop_id }: OtoOrderConfirmShop) {
    const id = this.request.goods_list.find(line => same(line.shop_id, shop_id))?.coupon_id;
    return (id && this.coupons.get(String(id))) || noCoupon;
  }

  usesPoints({ shop_id }: OtoOrderConfirmShop) {
    return this.hasPoints && this.request.goods_list.some(line => same(line.shop_id, shop_id) && Number(line.use_credit) === 1);
  }

  changeNum(row: OtoOrderConfirmLine, num: number | string) {
    this.changeLines(isOf(row), { num });
    this.dropUnmetCoupons();
    this.price(true);
  }

  changeCoupon(shop: OtoOrderConfirmShop, choice: CouponChoice) {
    if (choice.coupon_id) this.coupons.set(String(choice.coupon_id), choice);
    this.changeShop(shop, { coupon_id: choice.coupon_id });
  }

  changeSwitch(shop: OtoOrderConfirmShop, isOn: boolean) {
    this.changeShop(shop, { use_credit: isOn ? 1 : 0 });
  }

  changeRemark(shop: OtoOrderConfirmShop, remark: string) {
    this.changeShop(shop, { remark });
  }

  remarkOf({ shop_id }: OtoOrderConfirmShop) {
    return this.request.goods_list.find(line => same(line.shop_id, shop_id))?.remark ?? '';
  }

  async submit() {
    if (this.needsAddress && !this.address) return Toast.show('请先添加地址');
    if (this.isSubmitting) return;
    this.isSubmitting = true;
    try {
      await this.order();
    } catch (error) {
      if (!this.hasLeft) Toast.errorHandle(error);
      // A coupon may be used up by now, or a sale over.
      if (!this.hasLeft && failureText(error) && !hasNoAnswer(error)) this.price(false);
    }
    runInAction(() => {
      this.isSubmitting = false;
    });
  }

  private get addressId() {
    return this.needsAddress ? (this.address?.address_id ?? 0) : 0;
  }

  /** Whether the request is for the address as it is now. */
  private hasAddress() {
    const place = this.needsAddress ? placeOf(this.address) : '';
    this.place ??= place;
    return same(this.request.address_id, this.addressId) && this.place === place;
  }

  private setAddress() {
    this.request = { ...this.request, address_id: this.addressId };
    this.place = this.needsAddress ? placeOf(this.address) : '';
  }

  private takeAddress() {
    this.setAddress();
    this.price(true);
  }

  private changeLines(isMeant: (line: OtoOrderGoodsLine) => boolean, change: Partial<OtoOrderGoodsLine>) {
    const goods_list = this.request.goods_list.map(line => (isMeant(line) ? { ...line, ...change } : line));
    this.request = { ...this.request, goods_list };
  }

  private changeShop({ shop_id }: OtoOrderConfirmShop, change: Partial<OtoOrderGoodsLine>) {
    this.changeLines(line => same(line.shop_id, shop_id), change);
    this.price(false);
  }

  /** Tells whether there was one: a coupon holds from a certain sum on. */
  private dropUnmetCoupons() {
    const unmet = (this.result?.list ?? []).filter(shop => this.goodsPrice(shop).lt(money(this.couponOf(shop).coupon_condition_money)));
    for (const { shop_id } of unmet) this.changeLines(line => same(line.shop_id, shop_id), { coupon_id: '' });
    return unmet.length > 0;
  }

  private async loadRebateMode() {
    try {
      const config = await otoCreditConfig();
      const mode = Number(config?.app_config_credit?.rebate_mode);
      if (mode) runInAction(() => (this.rebate_mode = mode));
    } catch (error) {
      if (!this.hasLeft) Toast.errorHandle(error);
    }
  }

  private price(isVital: boolean) {
    this.isVital ||= isVital;
    this.asking = this.ask();
  }

  /** Only the newest answer counts: each request holds all changes so far. */
  private async ask() {
    const isNewest = this.turn();
    const { request } = this;
    const answer = await orderConfirm(request).then(
      result => () => this.take(request, result),
      (error: ApiError) => () => this.refuse(error),
    );
    if (isNewest()) runInAction(answer);
  }

  private take(request: OtoOrderRequest, result: OtoOrderConfirmResult) {
    this.settle();
    this.priced = request;
    this.pricedPlace = this.place;
    this.result = result;
    // The prices may have changed as well.
    if (this.dropUnmetCoupons()) this.price(false);
  }

  /** Quantities, coupons and points go back to what was priced last; the address and what was written stay. */
  private refuse(error: ApiError) {
    const closes = this.isVital && (this.priced ? isGone(error) : Number(error?.code) !== staysOpen);
    this.settle();
    this.refusals += 1;
    if (this.hasLeft) return;
    Toast.errorHandle(error);
    if (closes) this.screen.close();
    const { priced, request } = this;
    if (!priced) return;
    if (request === priced) return hasNoAnswer(error) ? undefined : this.retryWithoutCoupons();
    const goods_list = priced.goods_list.map((line, index) => {
      const remark = request.goods_list[index]?.remark ?? line.remark;
      return remark === line.remark ? line : { ...line, remark };
    });
    const isPriced = same(request.address_id, priced.address_id) && goods_list.every((line, index) => line === priced.goods_list[index]);
    this.request = isPriced ? priced : { ...request, goods_list };
  }

  /** The price that is shown holds no longer: a coupon may be used up. If that isn't why, the next refusal brings them back. */
  private retryWithoutCoupons() {
    if (!this.request.goods_list.some(line => line.coupon_id)) return;
    this.changeLines(() => true, { coupon_id: '' });
    this.price(false);
  }

  private settle() {
    this.asking = undefined;
    this.isVital = false;
    this.isLoading = false;
  }

  /** Waits until the order is for what the buyer sees. False: it was refused, and the buyer told why. */
  private async isPriced() {
    const { refusals } = this;
    for (;;) {
      while (this.asking) await this.asking;
      if (this.hasLeft || this.refusals > refusals) return false;
      if (!this.hasAddress()) this.setAddress();
      if (this.request === this.priced) return true;
      this.price(false);
    }
  }

  private async order() {
    const { result, pricedPlace } = this;
    if (!(await this.isPriced())) return;
    // Another address may cost more: then the buyer presses again.
    if (result && pricedPlace !== this.pricedPlace && isNewTotal(result.total_amount, this.result?.total_amount)) return;
    const { request, place } = this;
    const { isHot, isLuck, is_cart = 2 } = this.params;
    const source_type = isHot ? OtoSourceType.hot : isLuck ? OtoSourceType.lucky : OtoSourceType.regular;
    const sent = { ...request, source_type, is_cart };
    const wanted = {
      request: sent,
      place,
      create: () => (isHot ? this.queueUp(orderCreate(sent)) : this.follow(orderCreate(sent))),
      beforeRepeat: this.checkPrice,
    };
    const earlier = await this.inHand.earlier(wanted);
    if (earlier.order && earlier.state === 'paid') return this.showResult(earlier.order);
    const payment = await this.inHand.payment(wanted, earlier);
    if (!this.hasLeft) await this.pay(payment);
  }

  /** Rejects when the order costs another amount by now, or nobody waits for it any more. */
  private async checkPrice() {
    const seen = this.result?.total_amount;
    this.price(false);
    if (!(await this.isPriced()) || isNewTotal(seen ?? 0, this.result?.total_amount ?? 0)) throw { message: '' };
  }

  private async follow(asked: Promise<unknown>) {
    this.isCreating = true;
    try {
      return orderNumber(await asked);
    } finally {
      runInAction(() => (this.isCreating = false));
    }
  }

  /** Waits until it is the buyer's turn. */
  private async queueUp(asked: Promise<unknown>): Promise<string> {
    const show = (view: typeof this.view) => runInAction(() => (this.view = view));
    const timer = setTimeout(show, patience, 'queue');
    try {
      const id = (await asked) as number | string;
      runInAction(() => (this.queueId = id));
      if (this.hasLeft) this.giveUpPlace();
      await pause(500);
      while (!this.hasLeft) {
        const { status, handle_message } = await otoPopularOrder({ id });
        if (this.hasLeft) break;
        if (Number(status) === 1 || Number(status) === 2) {
          runInAction(() => (this.queueId = undefined)); // nothing is left to cancel
          clearTimeout(timer);
          if (Number(status) === 2) throw { message: handle_message };
          const order_no = orderNumber(fromJson(handle_message));
          show('order');
          return order_no;
        }
        clearTimeout(timer);
        show('queue');
        await pause(1000);
      }
    } catch (error) {
      // Nobody knows whether the buyer has a place in the queue: they may press again.
      const isUnknown = hasNoAnswer(error) && this.queueId === undefined;
      this.giveUpPlace();
      if (this.view !== 'queue') throw error;
      show(isUnknown ? 'order' : 'failed');
      throw isUnknown ? error : { ...(error as ApiError), message: '' };
    } finally {
      clearTimeout(timer);
    }
    throw { message: '' }; // the buyer has left
  }

  private giveUpPlace() {
    const id = this.queueId;
    if (id === undefined) return;
    this.queueId = undefined;
    void otoCancelPopularOrder({ id }).catch(() => {});
  }

  private async pay(order: OrderPayment) {
    const { order_no, order_type, pay_amount, remain_time, balance_amount, set_pay_password } = order;
    if (money(pay_amount).lte(0)) {
      await orderPaySubmit({ order_type, order_no, pay_method: 3, mix_type: 1, password: '' });
      return this.showResult(order);
    }
    await pause(500);
    if (this.hasLeft) return;
    const payment = {
      pay_amount,
      remain_time,
      balance_amount,
      set_pay_password,
      order_type,
      type: 2,
      backOne: true,
    };
    this.screen.replace('PaymentOptions', { ...this.paramsOf(order), ...payment });
    void userStore.getSingOnInfo();
  }

  private showResult(order: PlacedOrder) {
    if (this.screen.isOnTop()) navigationService.goToRoute('OtoPaySuccess', { ...this.paramsOf(order), category: this.category });
  }

  private paramsOf({ order_no, order_id }: PlacedOrder) {
    const { isHot = false, isLuck = false } = this.params;
    return { order_no, order_id, TYPES: this.category, isHot, isLuck, shopLen: this.result?.list.length, isDetails: true };
  }
}
