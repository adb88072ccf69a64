/*
 * Drives AddressStore with a mocked address service and the real homeSelectionStore and appStore.
 * The cases follow an address from the list or the default answer into the current choice, through
 * the edit form and back to the service. They also hold the store to its order rules: a late
 * answer must not replace a newer choice, and a failure must not empty the list.
 */
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import type { ShippingAddress, userAddressService } from '~/services/addressApi';
import { AddressStore } from './addressStore';
import { homeSelectionStore } from './homeSelectionStore';

jest.mock('~/feedback/Toast', () => ({ Toast: { errorHandle: jest.fn() } }));

const address = (address_id: number, name = '李青禾'): ShippingAddress => ({
  address_id,
  name,
  phone: '13800000000',
  show_address: '文艺路',
});
const details = {
  ...address(3),
  gender: 2,
  tag: ['公司'],
  is_default: 1,
  province_id: 430000,
  city_id: 430100,
  district_id: 430102,
  street_id: 0,
  province_name: '湖南省',
  city_name: '长沙市',
  district_name: '芙蓉区',
  street_name: '',
  detail_address: '文艺路 88 号',
};

const api = {
  fetchAreaList: jest.fn(),
  fetchAddressList: jest.fn(),
  fetchAddressDetails: jest.fn(async () => details),
  fetchDefaultAddress: jest.fn(),
  addAddress: jest.fn(async () => null),
  delAddress: jest.fn(async () => null),
};
let store: AddressStore;
// Each test gets a new AddressStore, but homeSelectionStore is one object for all of them and
// keeps its address from test to test.
beforeEach(() => {
  store = new AddressStore(api as unknown as typeof userAddressService);
});

// The store keeps two kinds of nothing apart: null when the service says that there is no default
// address, empty text when the request failed.
test.each([
  ['an address', async () => address(1), address(1)],
  ['none', async () => null, null],
  ['a failure', () => Promise.reject({ message: '服务器异常' }), ''],
])('the default address: %s', async (_, answer, expected) => {
  api.fetchDefaultAddress.mockImplementation(answer);
  expect(await store.getDefaultAddress()).toEqual(expected);
  expect(store.currentAddress).toEqual(expected);
});

test('a choice stands against a default address that comes late', async () => {
  api.fetchDefaultAddress.mockResolvedValue(address(1));
  // The request has taken its turn before the choice is made. The choice takes a newer one, so the
  // answer is still returned to the caller but no longer stored.
  const late = store.getDefaultAddress();
  store.changeCurrentAddress(address(2));
  await late;
  expect(store.currentAddress).toEqual(address(2));
});

test('a new list renews the chosen addresses; a failed one changes nothing', async () => {
  store.changeCurrentAddress(address(2));
  homeSelectionStore.updateAddress(address(1));
  api.fetchAddressList.mockResolvedValue([address(1, '王五'), address(2, '赵六')]);
  await store.fetchAddress();
  expect([store.currentAddress, homeSelectionStore.currentAddress]).toEqual([address(2, '赵六'), address(1, '王五')]);

  api.fetchAddressList.mockRejectedValue({ message: '服务器异常' });
  await store.fetchAddress();
  expect(Toast.errorHandle).toHaveBeenCalledWith({ message: '服务器异常' });
  expect(store.addressArr).toHaveLength(2);
});

test('an address without streets can be saved again with another phone number', async () => {
  await store.changeAddress(3);
  // With street_id 0 the form shows 暂无街道 in place of the empty street name, so the joined text
  // still has four parts.
  expect(store.addressAds).toBe('湖南省-长沙市-芙蓉区-暂无街道');
  expect(store.labelList.filter(({ isSelect }) => isSelect)).toEqual([{ id: 1, tag: '公司', isSelect: true }]);
  // Twelve characters are over the limit of 11, so the whole input is ignored. The shorter "139a"
  // below is taken and loses its letter.
  store.changePhone('139000000001');
  expect(store.addressPhone).toBe('13800000000');
  store.changePhone('139a');
  // 公司 is selected already, so choosing it again takes it away and an empty tag list is sent.
  store.changeLabel({ tag: '公司' });
  await store.saveAddress();
  expect(api.addAddress).toHaveBeenCalledWith({
    address_id: 3,
    name: '李青禾',
    phone: '139',
    gender: 2,
    tag: [],
    is_default: 1,
    province_id: '430000',
    city_id: '430100',
    district_id: '430102',
    street_id: '0',
    detail_address: '文艺路 88 号',
  });
});

test('a deleted address is chosen no longer, but stays with the booking', async () => {
  api.fetchAddressList.mockResolvedValue([address(3), address(4)]);
  await store.fetchAddress();
  store.changeCurrentAddress(address(3));
  homeSelectionStore.updateAddress(address(3));
  // deleteAddress takes its id from the form, so the form has to be filled with address 3 first.
  await store.changeAddress(3);
  await store.deleteAddress();
  expect(store.currentAddress).toBe('');
  expect(store.addressArr).toEqual([address(4)]);
  expect(store.isDeleted(address(3))).toBe(true);
  expect(homeSelectionStore.currentAddress).toEqual(address(3));
});

test('the next user finds no address of the last one', () => {
  store.changeCurrentAddress(address(3));
  appStore.clearLocal();
  // Signing out alone leaves the address standing; the stores are emptied when the next token is
  // saved.
  expect(store.currentAddress).toEqual(address(3));
  appStore.saveToken('another');
  expect(store.currentAddress).toBe('');
  expect(homeSelectionStore.currentAddress).toBe('');
});
