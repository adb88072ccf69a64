/*
 * Checks the ticking, deleting, counting and managing of goods lists against a stubbed goods
 * service, and the line of text made from specs. The stores, the events and the lock aren't
 * stubbed here, so the tests call store methods and then look at the queries sent, the toasts
 * shown and the state left behind. Confirmation dialogs answer yes at once. Much of what the
 * stores start isn't returned to the caller, which is why the tests wait with settled() before
 * they look.
 */
import { ShopDialog } from '~/component/dialog/ShopDialog';
import { Toast } from '~/feedback/Toast';
import { type ListedGoods, shopGoodsService } from '~/services/shopGoodsService';
import { appEvents } from '~/utils/appEvents';
import { GoodsListStore } from './GoodsListStore';
import { GoodsTabsStore } from './GoodsTabsStore';
import { hotMarketScreen, luckyMarketScreen } from './goodsTabs';
import { specLine } from './specLine';

const index = jest.spyOn(shopGoodsService, 'getGoodsIndex');
const operate = jest.spyOn(shopGoodsService, 'goodsOperate');
const toast = jest.spyOn(Toast, 'show').mockReturnValue(undefined as never);
const failure = jest.spyOn(Toast, 'errorHandle').mockImplementation();
jest.spyOn(ShopDialog, 'confirm').mockImplementation(options => options?.confirmPress?.(() => {}) as never);

const goods = (id: number, is_sale = 0) => ({ id, is_sale }) as ListedGoods;
const answer = (list: ListedGoods[], page_count = 1) => ({ list, page: { page_count, total_count: list.length } });
/**
 * Promise callbacks that are already queued run before setImmediate fires, so chains of stubbed
 * answers have finished by then.
 */
const settled = () => new Promise(setImmediate);
// Forgets recorded calls but keeps stubbed implementations: an answer set in one test stays until
// another replaces it.
beforeEach(() => jest.clearAllMocks());

async function open(rows: ListedGoods[]) {
  const store = new GoodsListStore({ source_type: 1 }, { onlyOffShelf: true });
  index.mockResolvedValue(answer(rows));
  await store.list.reset({});
  store.manage(true);
  return store;
}

test('all are ticked when all that can be are, and a second tap clears them', async () => {
  const store = await open([goods(1), goods(2, 1), goods(3)]);
  store.tick(goods(2, 1));
  expect(store.ticked).toEqual([]);
  // A fresh object ticks the loaded row, because ticks are kept by id.
  store.tick(goods(1));
  expect(store.isAllTicked).toBe(false);
  store.tickAll();
  expect(store.ticked.map(({ id }) => id)).toEqual([1, 3]);
  expect(store.isAllTicked).toBe(true);
  store.tickAll();
  expect(store.ticked).toEqual([]);
});

test('a refused deletion keeps rows, ticks and the managing; a done one takes the rows and ends with the last', async () => {
  const store = await open([goods(1)]);
  store.tickAll();
  operate.mockRejectedValueOnce({ message: '商品状态已变更' });
  store.operateTicked('delete');
  await settled();
  expect(failure).toHaveBeenCalledWith({ message: '商品状态已变更' });
  expect(store).toMatchObject({ isManaging: true, isAllTicked: true });

  await new Promise(resolve => setTimeout(resolve, 310)); // what follows at once is a double tap
  operate.mockResolvedValueOnce(true);
  const changed = jest.fn();
  const stop = appEvents.on('RefreshOtoHotGoods', changed);
  // The second call comes while the first is still waiting for its answer, so the row is still
  // ticked and only the lock can drop the call.
  store.operateTicked('delete');
  store.operateTicked('delete');
  await settled();
  stop();
  // The refused request and one deletion: the doubled tap sent nothing more.
  expect(operate).toHaveBeenCalledTimes(2);
  expect(operate).toHaveBeenLastCalledWith({ ids: [1], category: 'delete' });
  expect(toast).toHaveBeenLastCalledWith('删除成功');
  expect(changed).toHaveBeenCalledWith({ isChanged: true });
  index.mockResolvedValue(answer([], 0));
  await store.list.renew();
  expect(store).toMatchObject({ isManaging: false });
});

test.each([
  ['of a timed sale: its own list', hotMarketScreen, [undefined, 1]],
  ['of lucky group-buys: every list that was opened', luckyMarketScreen, [1, 1]],
] as const)('a pull reloads the counts and, %s', async (_, screen, pages) => {
  index.mockResolvedValue(answer([goods(1)]));
  const store = new GoodsTabsStore(screen);
  const close = store.open();
  for (const list of store.lists.slice(0, 2)) store.openList(list);
  await settled();
  index.mockClear();
  const [, pulled] = store.lists;
  if (pulled) store.pull(pulled);
  await settled();
  close();
  const asked = index.mock.calls.map(([query]) => query);
  // Count queries carry no page, and both screens have three tabs.
  expect(asked.filter(query => query?.page === undefined)).toHaveLength(3);
  // For the first two lists, the page asked for with their own status, or undefined if they
  // weren't loaded again. The second list is the one pulled, so [undefined, 1] means that the
  // first was left alone.
  const own = store.lists.slice(0, 2).map(({ filter }) => asked.find(query => query?.page && filterOf(query) === filterOf(filter))?.page);
  expect(own).toEqual(pages);
});
/**
 * Tabs of a timed sale differ in publish_status, those of lucky group-buys in
 * lucky_process_status.
 */
const filterOf = ({ publish_status, lucky_process_status }: { publish_status?: number; lucky_process_status?: number }) =>
  publish_status ?? lucky_process_status;

test('managing needs goods: a count that failed does not forbid it', async () => {
  const store = new GoodsTabsStore(hotMarketScreen);
  store.toggleManaging();
  expect(toast).toHaveBeenCalledWith('当前无商品');
  // Queries with a page come from a list and those without from the counts, so here rows load
  // while the counts fail.
  index.mockImplementation(async query => {
    if (query?.page) return answer([goods(1)]);
    throw { message: '忙' };
  });
  const close = store.open();
  if (store.lists[0]) store.openList(store.lists[0]);
  await settled();
  close();
  store.toggleManaging();
  expect(store.lists[0]?.isManaging).toBe(true);
  store.changeTab(1);
  expect(store.lists[0]?.isManaging).toBe(false);
});

test.each([
  ['{"尺寸":"6寸"}', '商品规格：6寸'],
  ['{"口味":"原味","杯型":"大杯","糖":"少糖"}', '商品规格：原味;大杯'],
  ['{}', ''],
  ['{"尺寸"', ''],
])('the specs %s read %p', (spec_list, line) => {
  // Three specs give a line of the first two; no specs or broken JSON give an empty one.
  expect(specLine({ lucky_sku: [{ id: 1, spec_list }] })).toBe(line);
});
