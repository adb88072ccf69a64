import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { navigationService } from '~/core/navigationService';
import type { Screen } from '~/core/useScreen';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import type { ShippingAddress } from '~/services/addressApi';
import { type LuckyOrderPreview, type LuckyOrderRequest, luckyApi } from '~/services/luckyApi';
import { addressStore, placeOf } from '~/stores/addressStore';
import { appEvents } from '~/utils/appEvents';
import { withAsyncLock } from '~/utils/asyncLock';
import { newest } from '~/utils/newest';
import { zyOrderConfirmStore } from '../checkout/zyOrderConfirmStore';

type CreatedOrder = Awaited<ReturnType<typeof luckyApi.CreatOrder>>;

/** One visit to the confirmation of a lucky order. */
export class LuckyCheckout {
  address: ShippingAddress | '' | null = '';
  preview: LuckyOrderPreview | undefined = undefined;
  /** Points are used. */
  discountStatus = true;

  private turn = newest();
  /** The order that the last press placed, with what it asked for. */
  private created: { request: string; order: CreatedOrder } | undefined = undefined;

  constructor(
    private readonly cycle_id: number | string,
    private readonly screen: Pick<Screen, 'isOnTop' | 'close'>,
  ) {
    makeAutoObservable<this, 'turn' | 'created' | 'cycle_id' | 'screen'>(
      this,
      { address: observableRef, preview: observableRef, turn: false, created: false, cycle_id: false, screen: false },
      { autoBind: true },
    );
  }

  async open() {
    const address = await addressStore.getDefaultAddress();
    runInAction(() => (this.address = address));
    await this.confirm();
  }

  /** The user has chosen an address. */
  changeCurrent() {
    this.address = addressStore.currentAddress;
    void this.confirm();
  }

  /** The address may have been edited since the price was asked for. */
  checkAddress() {
    const { address } = this;
    const { currentAddress } = addressStore;
    if (!address || !currentAddress || address.address_id !== currentAddress.address_id) return undefined;
    if (placeOf(address) === placeOf(currentAddress)) return undefined;
    this.address = currentAddress;
    return this.confirm();
  }

  togglePoints() {
    this.discountStatus = !this.discountStatus;
    void this.confirm();
  }

  submit = withAsyncLock(async () => {
    Loading.show();
    const isReady = await this.place().finally(Loading.hide);
    if (isReady && this.screen.isOnTop()) navigationService.goToRoute('ZYPay', { tagfrom: 1, isLuck: true });
  });

  private get request(): LuckyOrderRequest {
    const { cycle_id, address, discountStatus } = this;
    return { cycle_id, ...(address && { address_id: address.address_id }), is_deduction: discountStatus ? 1 : 0 };
  }

  private async confirm() {
    const isNewest = this.turn();
    try {
      const preview = await luckyApi.OrderConfirm(this.request);
      if (isNewest()) runInAction(() => (this.preview = preview));
      return true;
    } catch (error) {
      if (!isNewest() || (this.preview && !this.screen.isOnTop())) return false;
      Toast.errorHandle(error);
      this.screen.close();
      return false;
    }
  }

  /** Fulfils with whether the cashier knows what to ask for. */
  private async place() {
    // False: it was refused, and the buyer told why.
    if ((await this.checkAddress()) === false) return false;
    const request = JSON.stringify([this.request, placeOf(this.address)]);
    try {
      // After a failure below, the order exists already.
      if (this.created?.request !== request) this.created = { request, order: await luckyApi.CreatOrder(this.request) };
    } catch (error) {
      Toast.errorHandle(error);
      return false;
    }
    const isReady = await zyOrderConfirmStore.getPayInfo({ ...this.created.order, goods_type: 'ZYLUCK' });
    appEvents.emit('RefreshZYLuckGoods', { id: 0 });
    return isReady === true;
  }
}
