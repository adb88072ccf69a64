import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';
import type { CallHeaders } from '~/http/types';
import { makerOrderApi } from '~/services/makerOrderApi';
import type { PayInfo, PayRequest } from '~/services/mallOrderTypes';

/** The order that the payment result and the order's own screen are about. */
export interface OrderRecord {
  id?: number | string;
  order_no?: string;
  order_type?: number;
  [field: string]: unknown;
}

/** A checkout in the mall and the payment that follows. */
class ZyOrderConfirmStore {
  /** What the cashier shows. */
  payinfo: Partial<PayInfo> = {};
  /** The order being paid. */
  orderInfo: Partial<PayRequest> = {};
  OneOrderItemData: OrderRecord = {};

  constructor() {
    makeAutoObservable(this, { payinfo: observableRef, orderInfo: observableRef, OneOrderItemData: observableRef }, { autoBind: true });
  }

  /** Asks for the cashier's data. Fulfils with true, or tells why there is none. */
  async getPayInfo(request: PayRequest): Promise<true | undefined> {
    const payinfo = await makerOrderApi.getPayInfo(request).catch(Toast.errorHandle);
    if (!payinfo) return undefined;
    runInAction(() => {
      this.orderInfo = request;
      this.payinfo = payinfo;
    });
    return true;
  }

  /** Fulfils with what the payment app is to be handed, or tells why there is nothing. */
  async toPay<T>(request: PayRequest, headers?: CallHeaders): Promise<T | undefined> {
    return (await makerOrderApi.getPayInfo<T>(request, headers).catch(Toast.errorHandle)) || undefined;
  }

  setPayInfo() {
    this.payinfo = {};
  }

  saveOneOrderItemData(order: OrderRecord = {}) {
    this.OneOrderItemData = order;
  }

  setOneOrderItemData() {
    this.OneOrderItemData = {};
  }
}

export const zyOrderConfirmStore = new ZyOrderConfirmStore();
