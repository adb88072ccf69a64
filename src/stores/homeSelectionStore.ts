import { makeAutoObservable, observableRef } from 'mobx';
import { emptyAtSignIn } from '~/core/nextUser';
import type { ShippingAddress } from '~/services/addressApi';
import type { Amount } from '~/services/userCenterTypes';

/** The chosen service. Fields are empty texts until then. */
export interface HomeSpec {
  /** The user has confirmed a choice. */
  isChange: boolean;
  id: number | string;
  name: string;
  unit: string;
  image: string;
  price: Amount;
  num: number;
}

/** Who serves, and when. */
export interface HomeShop {
  isChange: boolean;
  shop_id: number | string;
  comment_score: number | string;
  shop: { id: number | string; name: string; logo: string; contact_mobile: string };
  /** Unix seconds. */
  reserveTime: number;
}

const noSpec = (): HomeSpec => ({ isChange: false, id: '', name: '', unit: '', image: '', price: '', num: 1 });
const noShop = (): HomeShop => ({
  isChange: false,
  shop_id: '',
  comment_score: 0,
  shop: { id: '', name: '', logo: '', contact_mobile: '' },
  reserveTime: 0,
});

/** What the user has chosen for a service at home. */
class HomeSelectionStore {
  currentAddress: ShippingAddress | '' = '';
  homeSpec = noSpec();
  homeShop = noShop();
  /** What is booked. Several bookings may be open, one above the other. */
  private item: string | undefined = undefined;

  constructor() {
    const refs = { currentAddress: observableRef, homeSpec: observableRef, homeShop: observableRef };
    makeAutoObservable(this, refs, { autoBind: true });
    emptyAtSignIn(this.clearSpecShopAll);
  }

  /** A booking begins: whatever was chosen before is gone. */
  open(item: number | string) {
    this.clearSpecShopAll();
    this.item = String(item);
  }

  /** A booking is in front again. What was chosen for another item meanwhile doesn't fit it. */
  comeBack(item: number | string) {
    if (this.item === String(item)) return;
    this.item = String(item);
    this.homeSpec = noSpec();
    this.homeShop = noShop();
  }

  /** Institutions are offered for one place. */
  updateAddress(address: ShippingAddress) {
    const before = this.currentAddress;
    const isSame = before && String(before.address_id) === String(address.address_id) && before.show_address === address.show_address;
    if (!isSame) this.homeShop = noShop();
    this.currentAddress = address;
  }

  updateHomeSpec(spec: HomeSpec) {
    this.homeSpec = spec;
  }

  updateHomeShop(shop: HomeShop) {
    this.homeShop = shop;
  }

  clearSpecShopAll() {
    this.currentAddress = '';
    this.homeSpec = noSpec();
    this.homeShop = noShop();
  }
}

export const homeSelectionStore = new HomeSelectionStore();
