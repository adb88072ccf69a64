/*
 * Runs `CartStore` against a mocked cart API and checks its ticks, sums, quantities and deletions.
 * Tests get a store of their own from `openCart`, already loaded, by default with two valid lines
 * in one shop and one expired line. Toasts are replaced by a spy that records them. Where timing
 * matters, `later` holds requests open so that the state can be looked at before the server
 * answers.
 */
import { Toast } from '~/feedback/Toast';
import { cartApi } from '~/services/cartApi';
import { CartStore } from './cartStore';

/**
 * `goods_id` is ten times `id`, so a mix-up of the two shows.
 */
const line = (id: number, price: string, num = 1) => ({ id, goods_id: id * 10, sku_id: 0, num, price, title: '', img: '' });

/** Answers by hand, in any order. */
function later() {
  // Filled in call order: `answers[0]` settles the first request.
  const answers: { resolve: () => void; reject: (error: object) => void }[] = [];
  const promise = () => new Promise<void>((resolve, reject) => answers.push({ resolve, reject }));
  return { answers, promise };
}

async function openCart({ valid = [line(1, '9.9', 2), line(2, '0.01')], invalid = [line(3, '5')] } = {}) {
  jest.spyOn(cartApi, 'cartList').mockResolvedValue({
    valid: [{ shop_id: 1, shop_name: '甲', product: valid }],
    invalid,
  } as never);
  // A new store, not the shared `cartStore`, so no ticks or quantities carry over between tests.
  const store = new CartStore();
  await store.fetchCartlist();
  return store;
}

let shown: jest.SpyInstance;
beforeEach(() => {
  shown = jest.spyOn(Toast, 'show').mockReturnValue(undefined as never);
});
afterEach(() => jest.restoreAllMocks());

test('select-all and the sums leave out what is no longer for sale', async () => {
  const store = await openCart();
  // Passes false, which ticks both valid lines: 2 × 9.9 + 0.01 = 19.81. The expired line at 5
  // stays out.
  store.changeSelectAll(store.isSelectAll);
  expect([store.isSelectAll, store.getSelectLength, store.getSelectAllMoney]).toEqual([true, 2, 19.81]);
  store.changeItem(0, 1);
  expect([store.isSelectAll, store.getSelectAllMoney]).toEqual([false, 19.8]);
  expect(store.getSelect.map(({ goods_id }) => goods_id)).toEqual([10]);

  // With no valid line, `every` alone would be true, so the store also asks for at least one.
  const gone = await openCart({ valid: [] });
  gone.changeSelectAll(false);
  expect([gone.isSelectAll, gone.getSelectLength]).toEqual([false, 0]);
});

test('an empty cart comes as a list', async () => {
  const store = await openCart();
  // A bare array has neither `valid` nor `invalid`, and must still load as an empty cart.
  jest.spyOn(cartApi, 'cartList').mockResolvedValue([] as never);
  await store.fetchCartlist();
  expect([store.shopList, store.isSelectAll, store.getSelectAllMoney]).toEqual([[], false, 0]);
});

test('the field shows what is asked for; the sum follows when the server has taken it', async () => {
  const store = await openCart();
  const { answers, promise } = later();
  const update = jest.spyOn(cartApi, 'cartUpdate').mockImplementation(promise);
  // First what the field shows, then what the line holds.
  const numbers = () => [store.quantities.shown(1, store.shopList[0]?.product[0]?.num ?? ''), store.shopList[0]?.product[0]?.num];
  // The two presses ask for 3 and then 4, because the second counts from the number shown and not
  // from `num`, still 2.
  void store.increaseNumber(0, 0, 1);
  void store.increaseNumber(0, 0, 1);
  const saved = store.quantities.saved();
  expect(numbers()).toEqual([4, 2]);
  answers[0]?.resolve();
  // Lets waiting promise callbacks run first. If the second request were not out yet, `?.` would
  // skip its answer without a word.
  await new Promise(setImmediate);
  answers[1]?.resolve();
  await saved;
  expect([numbers(), update.mock.calls.map(([{ num }]) => num)]).toEqual([
    [4, 4],
    [3, 4],
  ]);
});

test('a refused quantity takes the field back to what the server holds', async () => {
  const store = await openCart();
  const refused = jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  const update = jest.spyOn(cartApi, 'cartUpdate').mockRejectedValue({ message: '库存不足' });
  const item = () => store.shopList[0]?.product[0];
  // Empty text lands in the line but sends no request, as the count of calls at the end confirms.
  await store.onChangeNumber(0, 0, 1, '');
  expect(item()?.num).toBe('');
  await store.onChangeNumber(0, 0, 1, '999');
  expect([item()?.num, refused.mock.calls]).toEqual([2, [[{ message: '库存不足' }]]]);

  // An emptied field counts 0, and shows 1 when it is left.
  await store.onChangeNumber(0, 0, 1, '00');
  // "00" counts 0, so one less is -1: below 1, it brings the toast and no request.
  await store.decreaseNumber(0, 0, 1);
  expect(shown).toHaveBeenLastCalledWith('数量不能小于1');
  // Leaving the field puts 1 in the line. The single update call is still the refused 999.
  store.onBlur(0, 0, 1);
  expect([item()?.num, update.mock.calls.length]).toEqual([1, 1]);
});

test('deletes the ticked lines, or those that are gone, and loads the cart anew', async () => {
  const store = await openCart();
  const remove = jest.spyOn(cartApi, 'cartDelete').mockResolvedValue(true);
  await store.deleteByedit();
  expect([shown.mock.calls, remove.mock.calls]).toEqual([[['选择你要删除的商品！！！']], []]);
  store.changeShopItem(0, false);
  await store.deleteByedit();
  await store.deleteTimeout();
  expect(remove.mock.calls).toEqual([[{ cart_id: '1,2' }], [{ cart_id: '3' }]]);
  expect(store.getSelectLength).toBe(0);
});

test('what is gone is deleted once, however often that is asked for', async () => {
  const store = await openCart();
  const { answers, promise } = later();
  const remove = jest.spyOn(cartApi, 'cartDelete').mockImplementation(promise);
  // The second call starts while the first is unanswered and has the same key, "3", so it must not
  // send again.
  const both = [store.deleteTimeout(), store.deleteTimeout()];
  // Swapped before the delete is answered, so the reload finds nothing expired and the third call
  // ends without a request.
  jest.spyOn(cartApi, 'cartList').mockResolvedValue({ valid: [], invalid: [] });
  answers[0]?.resolve();
  await Promise.all(both);
  await store.deleteTimeout();
  expect(remove).toHaveBeenCalledTimes(1);
});
