import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { Screen } from '~/core/useScreen';
import type { ShippingAddress } from '~/services/addressApi';
import { newest } from '~/utils/newest';
import { addressStore } from './addressStore';

/** Where one order goes. Several may be open, one above the other; `addressStore` only knows what was chosen last. */
export class OrderAddress {
  /** The user's addresses at the time of the choice. A newer list tells whether the chosen one was edited. */
  private list = addressStore.addressArr;
  private picks = addressStore.picks;
  private readonly turn = newest();

  constructor(
    private readonly screen: Pick<Screen, 'isInUse'>,
    private chosen: ShippingAddress | '' | null = '',
  ) {
    makeAutoObservable<this, 'screen' | 'chosen' | 'list' | 'picks' | 'turn'>(this, {
      chosen: observableRef,
      list: observableRef,
      screen: false,
      picks: false,
      turn: false,
    });
  }

  /** Nothing when none was chosen, or it was deleted. */
  get current() {
    const { chosen, list } = this;
    if (!chosen || addressStore.isDeleted(chosen)) return undefined;
    const { addressArr } = addressStore;
    const edited = addressArr !== list && addressArr.find(({ address_id }) => String(address_id) === String(chosen.address_id));
    return edited || chosen;
  }

  /** Begins with the user's default address. */
  async load() {
    const isNewest = this.turn();
    const address = await addressStore.getDefaultAddress();
    if (isNewest()) runInAction(() => this.take(address));
  }

  /** At each "changeCurrent": tells whether something was chosen for this order, and takes the address if it was one. */
  change() {
    const isPick = addressStore.picks > this.picks;
    this.picks = addressStore.picks;
    if (!this.screen.isInUse()) return false;
    if (isPick || !this.current) this.take(addressStore.currentAddress);
    return true;
  }

  private take(address: ShippingAddress | '' | null) {
    this.turn(); // a default address that is still on its way doesn't replace it
    this.chosen = address;
    this.list = addressStore.addressArr;
  }
}
