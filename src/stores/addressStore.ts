import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { emptyAtSignIn } from '~/core/nextUser';
import { failureTeller } from '~/feedback/failureTeller';
import { type ShippingAddress, type ShippingAddressInput, userAddressService } from '~/services/addressApi';
import { newest } from '~/utils/newest';
import { homeSelectionStore } from './homeSelectionStore';

const genders = [
  { name: '先生', gender: 1 },
  { name: '女士', gender: 2 },
];
const labels = ['家', '公司', '朋友家', '亲戚家', '其他'];
/** What the region picker offers in a district without streets. */
const noStreet = '暂无街道';

/** Tells an address that was edited from what it was: postage depends on it. */
export const placeOf = (address: ShippingAddress | '' | null | undefined) =>
  address ? `${address.address_id} ${address.show_address}` : '';

const newForm = () => ({
  /** 0: a new address. */
  addressId: 0,
  addressName: '',
  addressPhone: '',
  gender: 1,
  /** One label or none. */
  tag: ['家'],
  /** The region's four names, joined by "-". */
  addressAds: '',
  /** Their ids. */
  addressCode: '',
  street_name: '',
  addressDelAds: '',
  addressDefault: false,
});

const sameId = (a: ShippingAddress, id: number | string) => String(a.address_id) === String(id);

/** The user's shipping addresses, the one chosen for the order at hand, and the form that edits one. */
export class AddressStore {
  addressArr: readonly ShippingAddress[] = [];
  /** Empty text: none is chosen. Null: the user has no default address. */
  currentAddress: ShippingAddress | '' | null = '';
  /** How often the user has chosen an address: a screen knows by it whether one was chosen since it asked. */
  picks = 0;

  addressId = 0;
  addressName = '';
  addressPhone = '';
  gender = 1;
  tag = ['家'];
  addressAds = '';
  addressCode = '';
  street_name = '';
  addressDelAds = '';
  addressDefault = false;

  private deleted: readonly string[] = [];
  private listTurn = newest();
  private currentTurn = newest();
  private formTurn = newest();

  constructor(private readonly api = userAddressService) {
    makeAutoObservable<this, 'api' | 'listTurn' | 'currentTurn' | 'formTurn' | 'deleted'>(
      this,
      {
        addressArr: observableRef,
        currentAddress: observableRef,
        tag: observableRef,
        deleted: observableRef,
        api: false,
        listTurn: false,
        currentTurn: false,
        formTurn: false,
      },
      { autoBind: true },
    );
    // The next user of the phone must not see where this one lives.
    emptyAtSignIn(this.empty);
  }

  get genderList() {
    return genders.map(choice => ({ ...choice, isSelect: choice.gender === this.gender }));
  }

  get labelList() {
    return labels.map((tag, id) => ({ id, tag, isSelect: tag === this.tag[0] }));
  }

  /** Its id is no longer known to the server. */
  isDeleted(address: ShippingAddress) {
    return this.deleted.includes(String(address.address_id));
  }

  async getDefaultAddress() {
    const isNewest = this.currentTurn();
    const address = await this.api.fetchDefaultAddress().catch(() => '' as const);
    if (isNewest()) runInAction(() => (this.currentAddress = address));
    return address;
  }

  changeCurrentAddress(address: ShippingAddress) {
    this.currentTurn(); // a default address that is still on its way doesn't replace the choice
    this.currentAddress = address;
    this.picks += 1;
  }

  clearCurrentAddress() {
    this.currentTurn();
    this.currentAddress = '';
  }

  /** The new list also renews the chosen addresses, which may have been edited. Fulfils with whether it came. */
  async fetchAddress() {
    const isNewest = this.listTurn();
    const tell = failureTeller();
    try {
      const addresses = await this.api.fetchAddressList();
      if (!isNewest()) return true;
      runInAction(() => {
        this.addressArr = addresses;
        const fresh = (chosen: ShippingAddress | '' | null) => chosen && addresses.find(item => sameId(item, chosen.address_id));
        this.currentAddress = fresh(this.currentAddress) || this.currentAddress;
        const booking = fresh(homeSelectionStore.currentAddress);
        if (booking) homeSelectionStore.updateAddress(booking);
      });
      return true;
    } catch (error) {
      if (isNewest()) tell(error);
      return false;
    }
  }

  addNewAddress() {
    this.formTurn();
    Object.assign(this, newForm());
  }

  /** Fills the form with an address. Fulfils with whether it did: another one may have been asked for since. */
  async changeAddress(address_id: number | string) {
    const isNewest = this.formTurn();
    const address = await this.api.fetchAddressDetails({ address_id });
    if (!isNewest()) return false;
    const { province_id, city_id, district_id, street_id } = address;
    const street_name = Number(street_id) ? address.street_name : noStreet;
    runInAction(() =>
      Object.assign(this, {
        addressId: address.address_id,
        addressName: address.name,
        addressPhone: address.phone,
        gender: Number(address.gender),
        tag: address.tag ?? [],
        addressAds: [address.province_name, address.city_name, address.district_name, street_name].join('-'),
        addressCode: [province_id, city_id, district_id, street_id].join('-'),
        street_name,
        addressDelAds: address.detail_address,
        addressDefault: Number(address.is_default) === 1,
      }),
    );
    return true;
  }

  /** The form as it is sent. */
  get input(): ShippingAddressInput {
    const [province_id = '', city_id = '', district_id = '', street_id = ''] = this.addressCode.split('-');
    return {
      address_id: this.addressId,
      name: this.addressName,
      phone: this.addressPhone,
      is_default: this.addressDefault ? 1 : 0,
      detail_address: this.addressDelAds,
      province_id,
      city_id,
      district_id,
      street_id,
      gender: this.gender,
      tag: this.tag,
    };
  }

  async saveAddress() {
    await this.api.addAddress(this.input);
  }

  async deleteAddress() {
    const id = this.addressId;
    await this.api.delAddress({ address_id: id });
    runInAction(() => {
      this.deleted = [...this.deleted, String(id)];
      this.addressArr = this.addressArr.filter(address => !sameId(address, id));
      if (this.currentAddress && sameId(this.currentAddress, id)) this.clearCurrentAddress();
    });
  }

  changeName(name: string) {
    this.addressName = name;
  }

  changePhone(phone: string) {
    if (phone.length <= 11) this.addressPhone = phone.replace(/\D/g, '');
  }

  changeAds(names: string, ids: string) {
    this.addressAds = names;
    this.addressCode = ids;
  }

  changeStreetName(name: string) {
    this.street_name = name;
  }

  changeDelAds(text: string) {
    this.addressDelAds = text;
  }

  changeDefault() {
    this.addressDefault = !this.addressDefault;
  }

  changeGender({ gender }: { gender: number }) {
    this.gender = gender;
  }

  /** The chosen label again: none. */
  changeLabel({ tag }: { tag: string }) {
    this.tag = this.tag[0] === tag ? [] : [tag];
  }

  changeTag(tag: string[]) {
    this.tag = tag;
  }

  private empty() {
    this.listTurn();
    this.clearCurrentAddress();
    this.addNewAddress();
    this.addressArr = [];
    this.deleted = [];
  }
}

export const addressStore = new AddressStore();
