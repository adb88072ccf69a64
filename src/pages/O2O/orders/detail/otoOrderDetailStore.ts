import { makeAutoObservable, observableRef } from 'mobx';
import { renewAtSignIn } from '~/core/nextUser';
import type { OtoOrder } from '~/services/otoOrderTypes';

/** The order with vouchers that was loaded last. Screens draw the vouchers of their own order: two may be open. */
class OtoOrderDetailStore {
  oto_order_detail_data: Pick<OtoOrder, 'orderGoods'> & Partial<OtoOrder> = { orderGoods: [] };

  constructor() {
    renewAtSignIn(this);
    makeAutoObservable(this, { oto_order_detail_data: observableRef }, { autoBind: true });
  }

  updateOtoOrderDetail(order: OtoOrder) {
    this.oto_order_detail_data = order;
  }
}

export const otoOrderDetailStore = new OtoOrderDetailStore();
