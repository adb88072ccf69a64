/*
 * Plays the cart store against spied `otoCartApi` calls, mostly to pin down what happens when
 * answers come late, out of date or as refusals. `openCart` sets the answers, loads a new store
 * and returns readers for the first group of the in-shop tab. Where timing matters, `later`
 * replaces a call so that the test settles each request by hand. Toasts are spied on before each
 * test, and their calls show what the user was told.
 */
import { Toast } from '~/feedback/Toast';
import { type OtoCartItem, otoCartApi } from './otoCartApi';
import { OtoCartStore } from './otoCartStore';

const line = (cart_id: number, goods_price: number, goods_num = 1, is_valid = true) =>
  ({ cart_id, goods_id: cart_id * 10, goods_price, goods_num, is_valid, sku_id: cart_id * 100 }) as OtoCartItem;

/** Answers by hand, in any order. */
function later() {
  // Kept in the order of asking, so `answers[0]` settles the first request.
  const answers: { resolve: (value?: unknown) => void; reject: (error: object) => void }[] = [];
  return { answers, ask: () => new Promise<never>((resolve, reject) => answers.push({ resolve: resolve as () => void, reject })) };
}

/**
 * An empty list gives no group at all, as for a shop without goods. Calling this again replaces
 * the answers for later loads.
 */
const answerWith = (inShop: OtoCartItem[], invalid: OtoCartItem[] = [], delivered: OtoCartItem[] = []) => {
  const group = (goods: OtoCartItem[]) => (goods.length ? [{ shop_id: 1, shop_name: '甲', goods, timeout: false }] : []);
  jest.spyOn(otoCartApi, 'fetchList').mockImplementation(async ({ goods_type }) => group(goods_type === 1 ? inShop : delivered));
  jest.spyOn(otoCartApi, 'fetchInvalidList').mockImplementation(async ({ goods_type }) => (goods_type === 1 ? invalid : []));
};

async function openCart(...lists: Parameters<typeof answerWith>) {
  answerWith(...lists);
  const store = new OtoCartStore();
  await store.fetchGoods();
  // Looks the line up anew at each call, because a reload replaces the line objects.
  const item = (at = 0) => store.shopList[0]?.list[0]?.goods[at] as OtoCartItem;
  return { store, item, shown: () => store.quantities.shown(item().cart_id, item().goods_num) };
}

/**
 * `setImmediate` fires after the pending promise callbacks, so what the store does upon an answer
 * has happened by then.
 */
const settled = () => new Promise(resolve => setImmediate(resolve));

let told: jest.SpyInstance;
let failed: jest.SpyInstance;
beforeEach(() => {
  told = jest.spyOn(Toast, 'show').mockReturnValue(undefined as never);
  failed = jest.spyOn(Toast, 'errorHandle').mockReturnValue();
});
// The spies sit on shared objects and would otherwise carry over into the next test.
afterEach(() => jest.restoreAllMocks());

test('the total and the selection leave out what is gone or has no spec', async () => {
  const { store } = await openCart([line(1, 5.6, 2), line(2, 1.1), line(3, 9, 1, false)], [line(4, 50)], [line(5, 7)]);
  store.changeSelectAll(store.isSelectAll);
  expect([store.allMoney, store.isSelectAll]).toEqual(['12.30', false]);
  store.changeSelectAll(store.isSelectAll);
  expect(store.getSelectAll.map(({ cart_id }) => cart_id)).toEqual([1, 2]);
  store.changeTabbar(1);
  expect([store.allMoney, store.isSelectAll]).toEqual(['0.00', false]);
});

test('ticks outlive a reload, those made meanwhile too, but not the loss of the spec or of the goods', async () => {
  const { store } = await openCart([line(1, 1), line(2, 1), line(3, 1)], [line(4, 1)]);
  store.changeItem(0, 0, '1');
  store.changeItem(0, 1, '1');
  answerWith([line(1, 1), line(2, 1, 1, false), line(3, 1), line(4, 1)]);
  const load = store.fetchGoods();
  store.changeItem(0, 2, '1');
  await load;
  expect(store.getSelectAll.map(({ cart_id }) => cart_id)).toEqual([1, 3]);
});

test('steps count from the number last asked for; one request is out, and the newest number follows it', async () => {
  const { store, item, shown } = await openCart([line(1, 1, 3)]);
  const { answers, ask } = later();
  const change = jest.spyOn(otoCartApi, 'changeNum').mockImplementation(ask);
  store.increaseNumber(0, 0, 1, '1');
  store.increaseNumber(0, 0, 1, '1');
  store.increaseNumber(0, 0, 1, '1');
  // The steps ask for 4, 5 and 6. Only 4 is out so far, 6 is already shown, and the line itself
  // still holds the 3 it was loaded with.
  expect([shown(), item().goods_num, change.mock.calls.length]).toEqual([6, 3, 1]);
  answers[0]?.resolve();
  await settled();
  expect(change.mock.calls.map(([{ num }]) => num)).toEqual([4, 6]);
  // Refusing 6 falls back to 4, the last number the server accepted, not to the 3 from the load.
  answers[1]?.reject({ message: '库存不足' });
  await store.quantities.saved();
  expect([shown(), failed.mock.calls.length]).toEqual([4, 1]);
});

test('an emptied field stays empty until it is left, whatever was asked for before; a refusal brings the number back', async () => {
  const { store, item, shown } = await openCart([line(1, 1, 3)]);
  const { answers, ask } = later();
  const change = jest.spyOn(otoCartApi, 'changeNum').mockImplementation(ask);
  store.onChangeNumber(0, 0, 1, '12');
  // A typed 0 counts as an emptied field, so the line adds nothing to the total.
  store.onChangeNumber(0, 0, 1, '0');
  answers[0]?.resolve();
  await store.quantities.saved();
  expect([shown(), store.allMoney]).toEqual(['', '0.00']);
  // An empty field reads as 0 here, which is below the limit, so the store tells the user and
  // sends nothing.
  await store.decreaseNumber(0, 0, 1, '1');
  expect(told).toHaveBeenLastCalledWith('商品数量不能小于1');
  store.onBlur(0, 0, 1);
  expect([item().goods_num, change.mock.calls.length]).toEqual([1, 1]);
  store.onChangeNumber(0, 0, 1, '99');
  answers[1]?.reject({});
  await store.quantities.saved();
  // 12 was the last number accepted; neither the 1 set on leaving the field nor the refused 99
  // remains.
  expect(Number(shown())).toBe(12);
});

test('a list that was asked for before a change is asked for again', async () => {
  const { store, item } = await openCart([line(1, 1, 3)]);
  const { answers, ask } = later();
  jest.spyOn(otoCartApi, 'fetchList').mockImplementation(ask);
  jest.spyOn(otoCartApi, 'changeNum').mockResolvedValue(true);
  const load = store.fetchGoods();
  await store.increaseNumber(0, 0, 1, '1');
  // Must precede the old answers: once they arrive, the store sees that a change was made
  // meanwhile and loads again, this time getting 4.
  answerWith([line(1, 1, 4)]);
  for (const { resolve } of answers) resolve([{ shop_name: '', goods: [line(1, 1, 3)] }]);
  await load;
  expect(item().goods_num).toBe(4);
});

test('deleting takes the shop along with its last line and leaves what is gone', async () => {
  const { store } = await openCart([line(1, 1)], [line(4, 1)]);
  const remove = jest.spyOn(otoCartApi, 'deleteShop').mockRejectedValueOnce({}).mockResolvedValue(true);
  store.changeItem(0, 0, '1');
  await store.deleteByedit();
  // The refused deletion stays silent and leaves both groups, the shop and the goods that are
  // gone.
  expect([failed.mock.calls, store.shopList[0]?.list.length]).toEqual([[], 2]);
  await store.deleteByedit();
  await store.deleteByedit();
  expect(remove.mock.calls).toEqual([[{ cart_ids: '1' }], [{ cart_ids: '1' }], [{ cart_ids: '' }]]);
  expect(store.shopList[0]?.list.map(({ shop_name }) => shop_name)).toEqual(['已失效商品']);
  jest.spyOn(otoCartApi, 'clearShop').mockResolvedValue(true);
  await store.deleteTimeout();
  expect(store.isEmpty).toBe(true);
});

test('the same spec again sends nothing, unless goods without specs lost theirs', async () => {
  const { store, item } = await openCart([line(1, 1)]);
  jest.spyOn(otoCartApi, 'getSpecList').mockRejectedValueOnce({}).mockResolvedValue([]);
  const choose = jest.spyOn(otoCartApi, 'selectSku').mockResolvedValue(true);
  const open = jest.fn();
  // The elements are evaluated in order, so `open` is counted after both attempts. The failed one
  // doesn't call it; an empty spec list does.
  expect([await store.showModal(item(), open), await store.showModal(item(), open), open.mock.calls.length]).toEqual([false, true, 1]);
  // `showModal` stored SKU 100 as the current one, so choosing it again returns early; the forced
  // call below is the one that is sent.
  await store.selectSku(100);
  await store.selectSku(100, true);
  expect(choose.mock.calls).toEqual([[{ cart_id: 1, sku_id: 100 }]]);
});
