import { makeAutoObservable, observableRef } from 'mobx';
import type { ShippingAddress } from '~/services/addressApi';

class AddressStore {
  /** Of the order being prepared. Empty text: none is chosen; null: the user has none. */
  currentAddress: ShippingAddress | '' | null = '';
  /** How often the user has chosen an address, so that a screen knows its own question was answered. */
  picks = 0;

  constructor() {
    makeAutoObservable(this, { currentAddress: observableRef }, { autoBind: true });
  }

  changeCurrentAddress(address: ShippingAddress) {
    this.currentAddress = address;
    this.picks += 1;
  }
}

export const addressStore = new AddressStore();
