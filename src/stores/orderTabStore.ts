import { makeAutoObservable, observableRef } from 'mobx';
import { renewAtSignIn } from '~/core/nextUser';

interface TabOrder {
  id?: number | string;
  status?: number | string;
}

type Tab = 'sALL' | 'sPAY' | 'sSEND' | 'sRECEIVE' | 'sCOMMENT';

const without = (list: readonly TabOrder[], id: TabOrder['id']) => list.filter(order => String(order.id) !== String(id));

/** The user's mall orders by state, which the order screens keep in step with what they do. */
class OrderTabStore implements Record<Tab, readonly TabOrder[]> {
  sALL: readonly TabOrder[] = [];
  sPAY: readonly TabOrder[] = [];
  sSEND: readonly TabOrder[] = [];
  sRECEIVE: readonly TabOrder[] = [];
  sCOMMENT: readonly TabOrder[] = [];

  constructor() {
    renewAtSignIn(this);
    const refs = { sALL: observableRef, sPAY: observableRef, sSEND: observableRef, sRECEIVE: observableRef, sCOMMENT: observableRef };
    makeAutoObservable(this, refs, { autoBind: true });
  }

  saveALL(list: readonly TabOrder[]) {
    this.sALL = list;
  }
  savePAY(list: readonly TabOrder[]) {
    this.sPAY = list;
  }
  saveSEND(list: readonly TabOrder[]) {
    this.sSEND = list;
  }
  saveRECEIVE(list: readonly TabOrder[]) {
    this.sRECEIVE = list;
  }
  saveCOMMENT(list: readonly TabOrder[]) {
    this.sCOMMENT = list;
  }

  /** An order has left the tab of its old state. Among all orders it has the new one; without one it is gone there too. */
  move(id: TabOrder['id'], from: Tab, status?: string) {
    this[from] = without(this[from], id);
    this.sALL = status ? this.sALL.map(order => (String(order.id) === String(id) ? { ...order, status } : order)) : without(this.sALL, id);
  }
}

export const orderTabStore = new OrderTabStore();
