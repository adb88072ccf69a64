import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import { OtoGoodsRefundStatus, OtoOrderCategory } from '~/services/otoOrderCodes';
import { otoOrderService } from '~/services/otoOrderService';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { appEvents } from '~/utils/appEvents';
import { newest } from '~/utils/newest';

export interface OrderDetailOptions {
  /** For the shop's distance. */
  sendsPosition?: boolean;
  /** Runs before the first request for the order; a failure doesn't stop it. */
  prepare?: () => Promise<unknown>;
  /** Gets each order that is loaded, but not the one after a cancellation. */
  onLoad?: (order: OtoOrder) => void;
}

const { refunded, rejected, returning } = OtoGoodsRefundStatus;
const decided: string[] = [refunded, rejected, returning];

/** The merchant has answered a request for a refund: the order lists show that too. */
const hasDecision = ({ category, is_service, orderGoods }: OtoOrder) =>
  category !== OtoOrderCategory.entryFee && is_service === '1' && orderGoods.some(({ refund_status }) => decided.includes(refund_status));

/** One order on its own screen. Only the newest answer counts, and a failed one leaves the order that is shown. */
export class OrderDetailStore {
  order?: OtoOrder = undefined;
  /** Of the first load: later ones keep the order. */
  error?: unknown = undefined;

  private turn = newest();

  constructor(
    private readonly order_id: number | string,
    private readonly options: OrderDetailOptions = {},
  ) {
    makeAutoObservable<this, 'turn' | 'order_id' | 'options'>(
      this,
      { order: observableRef, error: observableRef, turn: false, order_id: false, options: false },
      { autoBind: true },
    );
  }

  async open() {
    await this.options.prepare?.().catch(() => {});
    await this.load();
  }

  async load() {
    const { latitude, longitude } = appStore.userLocalInfo;
    const order = await this.read(this.options.sendsPosition ? { lat: latitude || 0, lon: longitude || 0 } : {});
    if (!order) return;
    this.options.onLoad?.(order);
    if (hasDecision(order)) appEvents.emit('RefreshOTOOrderList', {});
  }

  /** After the user has changed the order. */
  async reload() {
    await this.read({});
  }

  private async read(position: object) {
    const isNewest = this.turn();
    try {
      const order = await otoOrderService.fetchOrderDetails({ order_id: this.order_id, ...position });
      if (!isNewest()) return undefined;
      runInAction(() => {
        this.order = order;
        this.error = undefined;
      });
      return order;
    } catch (error) {
      if (isNewest() && !this.order) runInAction(() => (this.error = error));
      return undefined;
    }
  }
}
