/*
 * Runs the shop cart store against spied cart calls and checks its sums, its change of shop, quick
 * taps and a visitor's view. A test sets what the list calls answer, lets `fetchGoods` fill the
 * store, then reads the getters or the requests that went out. The spies are shared by the whole
 * file, so `beforeEach` takes away their answers before it builds the next store.
 */
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { type OtoCartItem, otoCartApi } from './otoCartApi';
import { OtoShopCartStore } from './otoShopCartStore';

const line = (cart_id: number, goods_id: number, goods_price: string, goods_num: number) =>
  ({ cart_id, goods_id, goods_price, price: '20', goods_num, is_valid: true }) as OtoCartItem;

const list = jest.spyOn(otoCartApi, 'fetchList');
const gone = jest.spyOn(otoCartApi, 'fetchInvalidList');
const changeNum = jest.spyOn(otoCartApi, 'changeNum');
const cartOf = (goods: OtoCartItem[]) => [{ shop_name: '甲', timeout: false, goods }];

let store: OtoShopCartStore;
beforeEach(() => {
  jest.resetAllMocks();
  jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  appStore.token = 'token';
  store = new OtoShopCartStore();
  // Has to follow `resetAllMocks`, which drops the answers of earlier tests. `fetchGoods` waits
  // for both lists, so this one needs an answer too.
  gone.mockResolvedValue([]);
});

test('lines of one goods count together, and sums are exact', async () => {
  list.mockResolvedValue(cartOf([line(1, 7, '12.5', 3), line(2, 7, '0.1', 3)]));
  gone.mockResolvedValue([line(3, 8, '9', 1)]);
  await store.fetchGoods(5);
  // 3 × 12.5 + 3 × 0.1 is 37.80, and 6 × 20 is 120.00. The line of goods 8 adds nothing: it lands
  // in a second group, and the sums read only the first.
  expect([store.allMoney, store.oldMoney, store.allNumber]).toEqual(['37.80', '120.00', 6]);
  expect(store.goods_id_map.get('7')).toEqual({ number: 6, cart_id: 2 });
  expect(store.shopList.map(({ timeout }) => timeout)).toEqual([false, true]);
});

test('another shop never shows the cart of the last one, not even when that comes late', async () => {
  list.mockResolvedValueOnce(cartOf([line(1, 7, '1', 1)]));
  await store.fetchGoods(5);
  let answerLate = (_: ReturnType<typeof cartOf>) => {};
  // The promise hands over its resolver at once, so `answerLate` is ready before the store asks.
  list.mockReturnValueOnce(new Promise(done => (answerLate = done)));
  const late = store.fetchGoods(5);
  list.mockRejectedValueOnce({ message: '网络不佳，请稍后再试' });
  const next = store.fetchGoods(6);
  expect([store.shopList, store.loaded]).toEqual([[], 'not yet']);
  answerLate(cartOf([line(1, 7, '1', 1)]));
  await Promise.all([late, next]);
  expect([store.shopList, store.loaded]).toEqual([[], 'failed']);
});

test('quick taps count from the number asked for last, and the last piece is taken out', async () => {
  list.mockResolvedValue(cartOf([line(1, 7, '1', 1)]));
  changeNum.mockResolvedValue(true);
  await store.fetchGoods(5);
  await Promise.all([store.increaseNumber(0, 0, 1), store.increaseNumber(0, 0, 1)]);
  expect(changeNum.mock.calls.at(-1)).toEqual([{ cart_id: 1, num: 3 }]);
  await store.decreaseNumber(0, 0, 1);
  // The reload after the taps answered 1 again, so one less is 0.
  expect(changeNum.mock.calls.at(-1)).toEqual([{ cart_id: 1, num: 0 }]);
});

test('a visitor looks at a shop without a question for the cart, and sees none of the last user', async () => {
  await store.fetchGoods(5);
  list.mockClear();
  appStore.token = '';
  await store.fetchGoods(5);
  expect(store.shopList).toEqual([]);
  expect(list).not.toHaveBeenCalled();
  expect(store.loading).toBe(false);
});
