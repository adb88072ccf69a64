/*
 * Checks when LuckyCheckout asks for a new price before it places an order. The checkout and
 * addressStore are real, while the services and the navigation are spies, and the tests count the
 * calls for prices and orders.
 */
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { userAddressService } from '~/services/addressApi';
import { luckyApi } from '~/services/luckyApi';
import { makerOrderApi } from '~/services/makerOrderApi';
import { addressStore } from '~/stores/addressStore';
import { LuckyCheckout } from './LuckyCheckout';

// The spies sit on shared objects, so their answers and counts would otherwise reach the next
// case.
afterEach(() => jest.restoreAllMocks());

// The number is how many orders are expected.
test.each([
  ['taken', 1],
  ['dearer', 0],
  ['refused', 0],
])('an edited address is priced anew before the order: %s', async (outcome, orders) => {
  const home = { address_id: 1, name: '李青禾', phone: '13800000000', show_address: '文艺路' };
  jest.spyOn(userAddressService, 'fetchDefaultAddress').mockResolvedValue(home);
  jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  jest.spyOn(navigationService, 'goToRoute').mockReturnValue();
  jest.spyOn(makerOrderApi, 'getPayInfo').mockResolvedValue({} as never);
  const price = jest.spyOn(luckyApi, 'OrderConfirm').mockResolvedValue({} as never);
  const create = jest.spyOn(luckyApi, 'CreatOrder').mockResolvedValue({ order_no: 'L1' } as never);
  const checkout = new LuckyCheckout(1, { isOnTop: () => true, isInUse: () => true, close: jest.fn() });
  await checkout.open();
  // The address is unchanged, so this must not ask again: the one call comes from `open`.
  await checkout.checkAddress();
  expect(price).toHaveBeenCalledTimes(1);

  // The id stays the same and only the text differs, as after an edit.
  jest.spyOn(userAddressService, 'fetchAddressList').mockResolvedValue([{ ...home, show_address: '拉萨' }]);
  await addressStore.fetchAddress();
  // Each answer is used once, by the price that `submit` asks for. 'taken' gets the same answer as
  // before.
  if (outcome === 'refused') price.mockRejectedValueOnce({ message: '不支持配送' });
  if (outcome === 'dearer') price.mockResolvedValueOnce({ total_price: '24.00' } as never);
  await checkout.submit();
  expect([price.mock.calls.length, create.mock.calls.length]).toEqual([2, orders]);
});

test('a price that was lost while the buyer chose an address is asked for again before the order', async () => {
  const home = { address_id: 1, name: '李青禾', phone: '13800000000', show_address: '文艺路' };
  jest.spyOn(userAddressService, 'fetchDefaultAddress').mockResolvedValue(home);
  jest.spyOn(navigationService, 'goToRoute').mockReturnValue();
  jest.spyOn(makerOrderApi, 'getPayInfo').mockResolvedValue({} as never);
  const price = jest.spyOn(luckyApi, 'OrderConfirm').mockResolvedValue({} as never);
  const create = jest.spyOn(luckyApi, 'CreatOrder').mockResolvedValue({ order_no: 'L1' } as never);
  // Read at each call, so setting it false puts another screen on top.
  let isOnTop = true;
  const checkout = new LuckyCheckout(1, { isOnTop: () => isOnTop, isInUse: () => true, close: jest.fn() });
  await checkout.open();
  isOnTop = false;
  price.mockRejectedValueOnce({ message: '网络不佳，请稍后再试' });
  addressStore.changeCurrentAddress({ ...home, address_id: 2 });
  checkout.changeCurrent();
  // Lets the rejection be handled while the checkout is still covered.
  await new Promise(setImmediate);
  isOnTop = true;
  await checkout.submit();
  // Prices: `open`, the lost one, `submit`.
  expect([price.mock.calls.length, create.mock.calls.length]).toEqual([3, 1]);
});
