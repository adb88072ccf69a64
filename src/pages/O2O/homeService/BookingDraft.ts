/*
 * Turns the user's choice of address, spec and shop for a service at home into an order and leads
 * on to its payment. The choices live in `homeSelectionStore`; the getters read them from there
 * and give undefined for what does not count as chosen. `submit` checks them, hands the request to
 * the order in hand and replaces the screen with the payment options.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { Screen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { type OtoOrderGoodsLine, type OtoOrderRequest, orderConfirm, orderCreate } from '~/services/otoOrderApi';
import { addressStore } from '~/stores/addressStore';
import { type HomeSpec, homeSelectionStore } from '~/stores/homeSelectionStore';
import { isNewTotal } from '~/stores/isNewTotal';
import { type Amount, money } from '~/utils/money';
import { OrderInHand, orderNumber } from '../checkout/OrderInHand';

const category = 8;

/** What the user has chosen for a service at home, and the order that it becomes. */
export class BookingDraft {
  /**
   * True while a submission is under way; a second call then returns at once.
   */
  isSubmit = false;
  /** What the chosen spec costs by now, as the user was told. */
  private renewed: { spec: HomeSpec; total: Amount } | undefined = undefined;
  private readonly order = new OrderInHand();

  constructor(
    readonly item: number | string,
    private readonly screen: Screen,
  ) {
    // `renewed` is held by reference because `amount` compares its spec by identity.
    makeAutoObservable<this, 'renewed' | 'order' | 'screen'>(
      this,
      { renewed: observableRef, item: false, order: false, screen: false },
      { autoBind: true },
    );
  }

  /** One that was deleted meanwhile is none. */
  get address() {
    const { currentAddress } = homeSelectionStore;
    return currentAddress && !addressStore.isDeleted(currentAddress) ? currentAddress : undefined;
  }

  get spec() {
    const { homeSpec } = homeSelectionStore;
    return homeSpec.isChange ? homeSpec : undefined;
  }

  get shop() {
    const { homeShop } = homeSelectionStore;
    // A shop counts only together with a valid address, so deleting the address drops the shop
    // too.
    return homeShop.isChange && this.address ? homeShop : undefined;
  }

  get amount() {
    const { spec, renewed } = this;
    // The renewed total holds only for the very spec it was told for. Any other falls back to
    // price times number, so 30 times 2 gives 60.
    if (spec && spec === renewed?.spec) return money(renewed.total).toNumber();
    return money(spec?.price).times(money(spec?.num)).toNumber();
  }

  async submit() {
    if (this.isSubmit) return;
    const { address, spec, shop } = this;
    // The address is checked before the shop: without it `shop` is undefined as well, and the user
    // would be asked for the wrong thing.
    if (!address) return Toast.show('请先选择地址～');
    if (!spec) return Toast.show('请选择规格～');
    if (!shop) return Toast.show('请选择服务机构～');
    const { num, id: sku_id } = spec;
    const line = { goods_id: this.item, num, coupon_id: 0, remark: '', use_credit: 0, sku_id, promise_time: shop.reserveTime };
    const request: Partial<OtoOrderRequest> = {
      goods_list: [line as unknown as OtoOrderGoodsLine],
      category,
      address_id: address.address_id,
      shop_id: shop.shop_id,
      origin_price: 0,
      not_deduct: 0,
      source_type: 0,
    };
    // The confirmation is awaited first, so a refusal there keeps the order from being created.
    const create = async () => {
      await orderConfirm(request);
      return orderNumber(await orderCreate(request));
    };
    const beforeRepeat = async () => {
      const { total_amount } = await orderConfirm(request);
      if (!isNewTotal(this.amount, total_amount)) return;
      // From here on `amount` gives the new total, and the throw stops this payment. The next
      // check compares with the total that is now shown.
      runInAction(() => (this.renewed = { spec, total: total_amount }));
      throw { message: '' };
    };
    this.isSubmit = true;
    try {
      const { order_no, order_type, pay_amount, remain_time, balance_amount, order_id, set_pay_password } = await underLoading(
        this.order.payment({ request, create, beforeRepeat }),
      );
      const order = { order_no, pay_amount, remain_time, balance_amount, order_id, set_pay_password };
      const kind = { order_type, type: 2, TYPES: category, category };
      this.screen.replace('PaymentOptions', { ...order, ...kind, isHot: false, isLuck: false, shopLen: 1, isDetails: true });
    } catch (error) {
      Toast.errorHandle(error);
    }
    // Reached after success and failure alike, since the catch rethrows nothing. After an await
    // the change needs an action of its own.
    runInAction(() => (this.isSubmit = false));
  }
}
