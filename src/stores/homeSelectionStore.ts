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

type Choice = Pick<HomeSelectionStore, 'currentAddress' | 'homeSpec' | 'homeShop'>;
const noChoice = (): Choice => ({ currentAddress: '', homeSpec: noSpec(), homeShop: noShop() });

/** What the user has chosen for a service at home. */
class HomeSelectionStore {
  currentAddress: ShippingAddress | '' = '';
  homeSpec = noSpec();
  homeShop = noShop();
  /** What is booked. Several bookings may be open, one above the other. */
  private item = '';
  /** The choices for the others, by item. */
  private readonly covered = new Map<string, Choice>();

  constructor() {
    const refs = { currentAddress: observableRef, homeSpec: observableRef, homeShop: observableRef };
    makeAutoObservable<this, 'item' | 'covered'>(this, { ...refs, item: false, covered: false }, { autoBind: true });
    emptyAtSignIn(() => {
      this.covered.clear();
      this.clearSpecShopAll();
    });
  }

  /** A booking begins: whatever was chosen for its item before is gone. */
  open(item: number | string) {
    this.comeBack(item);
    this.clearSpecShopAll();
  }

  /** A booking, or a screen that chooses for it, is in front again: what was chosen for another item meanwhile doesn't fit it. */
  comeBack(item: number | string) {
    if (this.item === String(item)) return;
    const { currentAddress, homeSpec, homeShop } = this;
    this.covered.set(this.item, { currentAddress, homeSpec, homeShop });
    this.item = String(item);
    Object.assign(this, this.covered.get(this.item) ?? noChoice());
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
    Object.assign(this, noChoice());
  }
}

export const homeSelectionStore = new HomeSelectionStore();
