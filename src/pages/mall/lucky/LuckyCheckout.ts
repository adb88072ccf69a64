import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { navigationService } from '~/core/navigationService';
import type { Screen } from '~/core/useScreen';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { type LuckyOrderPreview, type LuckyOrderRequest, luckyApi } from '~/services/luckyApi';
import { ZyOrderType } from '~/services/mallOrderTypes';
import { placeOf } from '~/stores/addressStore';
import { isNewTotal } from '~/stores/isNewTotal';
import { OrderAddress } from '~/stores/OrderAddress';
import { appEvents } from '~/utils/appEvents';
import { withAsyncLock } from '~/utils/asyncLock';
import { newest } from '~/utils/newest';
import { MallOrderInHand } from '../checkout/MallOrderInHand';
import { zyOrderConfirmStore } from '../checkout/zyOrderConfirmStore';

/** One visit to the confirmation of a lucky order. */
export class LuckyCheckout {
  preview: LuckyOrderPreview | undefined = undefined;
  /** Points are used. */
  discountStatus = true;

  private turn = newest();
  /** The newest price: whether it came. */
  private priced = Promise.resolve(true);
  /** The newest price failed below another screen, and nobody was told. */
  private lacksPrice = false;
  private readonly destination: OrderAddress;
  /** The address that the newest price was asked for. */
  private askedPlace: string | undefined = undefined;
  /** The one that `preview` is for. */
  private place = '';
  private readonly inHand = new MallOrderInHand('lucky order');

  constructor(
    private readonly cycle_id: number | string,
    private readonly screen: Pick<Screen, 'isOnTop' | 'isInUse' | 'close'>,
  ) {
    this.destination = new OrderAddress(screen);
    makeAutoObservable<this, 'turn' | 'priced' | 'lacksPrice' | 'destination' | 'askedPlace' | 'place' | 'inHand' | 'cycle_id' | 'screen'>(
      this,
      {
        preview: observableRef,
        turn: false,
        priced: false,
        lacksPrice: false,
        destination: false,
        askedPlace: false,
        place: false,
        inHand: false,
        cycle_id: false,
        screen: false,
      },
      { autoBind: true },
    );
  }

  get address() {
    return this.destination.current;
  }

  async open() {
    await this.destination.load();
    await this.confirm();
  }

  /** The user has chosen an address. */
  changeCurrent() {
    if (this.destination.change()) void this.confirm();
  }

  /** The address may have been edited since the price was asked for, or the price never came. */
  checkAddress() {
    const isEdited = this.askedPlace !== undefined && this.askedPlace !== placeOf(this.address);
    return isEdited || this.lacksPrice ? this.confirm() : undefined;
  }

  togglePoints() {
    this.discountStatus = !this.discountStatus;
    void this.confirm();
  }

  submit = withAsyncLock(async () => {
    Loading.show();
    const isReady = await this.order().finally(Loading.hide);
    if (isReady && this.screen.isOnTop()) navigationService.goToRoute('ZYPay', { tagfrom: 1, isLuck: true });
  });

  private get request(): LuckyOrderRequest {
    const { cycle_id, address, discountStatus } = this;
    return { cycle_id, ...(address && { address_id: address.address_id }), is_deduction: discountStatus ? 1 : 0 };
  }

  private confirm() {
    this.priced = this.ask();
    return this.priced;
  }

  private async ask() {
    const isNewest = this.turn();
    const place = placeOf(this.address);
    this.askedPlace = place;
    this.lacksPrice = false;
    try {
      const preview = await luckyApi.OrderConfirm(this.request);
      if (isNewest()) runInAction(() => Object.assign(this, { preview, place }));
      return true;
    } catch (error) {
      if (!isNewest()) return false;
      this.lacksPrice = this.preview !== undefined && !this.screen.isOnTop();
      if (this.lacksPrice) return false;
      Toast.errorHandle(error);
      this.screen.close();
      return false;
    }
  }

  /** Fulfils with whether the cashier knows what to ask for. */
  private async order() {
    const { preview, place } = this;
    void this.checkAddress();
    // False: it was refused, and the buyer told why.
    if (!(await this.priced)) return false;
    // Another address may cost more: then the buyer presses again.
    if (place !== this.place && isNewTotal(preview?.total_price, this.preview?.total_price)) return false;
    const order = await this.create().catch(Toast.errorHandle);
    appEvents.emit('RefreshZYLuckGoods', { id: 0 });
    if (!order) return false;
    return (await zyOrderConfirmStore.getPayInfo({ ...order, goods_type: 'ZYLUCK' })) === true;
  }

  private create() {
    const { request, address } = this;
    return this.inHand.place({
      request: [request, placeOf(address)],
      isLike: ({ type }) => type === ZyOrderType.lucky,
      send: () => luckyApi.CreatOrder(request),
      beforeRepeat: this.checkPrice,
    });
  }

  /** Rejects when the order costs another amount by now. */
  private async checkPrice() {
    const seen = this.preview?.total_price;
    if (!(await this.confirm()) || isNewTotal(seen ?? 0, this.preview?.total_price ?? 0)) throw { message: '' };
  }
}
