/*
 * Runs `LocalPageStore` against a fake server and checks how its lists page, end and fail. The
 * requests sent are counted and their query read back, which shows both the order asked for and
 * where paging stops. The shops' state lives in the shared `otoLocationStore`, so tests set it
 * there directly, and what they set stays for the tests after them.
 */
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply, type SentRequest } from '~/http/fakeServer';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { LocalPageStore } from './LocalPageStore';
import { readPage } from './pageModel';

const model = readPage({
  headComponent: [],
  bodyComponent: ['84', '72'].map(componentId => ({
    componentId,
    componentProps: [{ type: 'setting', businessType: 2, config: { data: { id: 32 } } }],
  })),
});
const goods = (count: number, from = 1) => Array.from({ length: count }, (_, index) => ({ item_id: from + index }));
const block = (count: number, from?: number) =>
  reply({ list_style: 3, sort: [{ field: 'price' }], source_data: { item_list: goods(count, from) } });
const field = ({ query }: SentRequest, name: string) => new URLSearchParams(query).get(name);
/**
 * Waits for loads that the store starts without returning their promise, as `changeSort` and
 * `loadMore` do.
 */
const settled = () => new Promise(setImmediate);

test('pages until fewer than five goods come', async () => {
  // 19 and 5 goods both lead to another page, though 19 is less than the page size; 4 is under the
  // limit of five and ends the list. That makes 28 rows from three requests, and the last two
  // turns of the loop send nothing.
  const pages = [19, 5, 4];
  const sent = fakeServer(() => block(pages.shift() ?? 0));
  const store = new LocalPageStore(model);
  await store.loadGoods();
  for (let turn = 0; turn < 4; turn++) await store.goods.loadMore();
  expect(sent.map(request => field(request, 'page_no'))).toEqual(['1', '2', '3']);
  expect(field(sent[0] as SentRequest, 'sort')).toBe('hot_des');
  expect(store.goods.hasMore).toBe(false);
  expect(store.goods.rows).toHaveLength(28);
});

test('later pages keep the order, the layout and the sort options of the first', async () => {
  // The second answer has another layout and no sort options. The look must still be that of page
  // 1, where style 3 gave 'search_v'.
  const answers = [block(20), reply({ list_style: 1, source_data: { item_list: goods(20, 21) } })];
  const sent = fakeServer(() => answers.shift() ?? block(0));
  const store = new LocalPageStore(model);
  store.changeSort(1, 'price_asc');
  await settled();
  await store.goods.loadMore();
  expect(sent.map(request => field(request, 'sort'))).toEqual(['price_asc', 'price_asc']);
  expect(store.look).toMatchObject({ goodType: 'search_v', sorts: [{ field: 'price' }] });
});

test.each([19, 20])('%i home services in all stand in ten rows and end there', async total_count => {
  // 19 services pair up into ten rows, the last one half full. The store counts 10 * 2 = 20 places
  // against the total, so 19 and 20 both end the list and the second call sends nothing.
  const sent = fakeServer(() => reply({ list: goods(19), total_count }));
  const store = new LocalPageStore(model);
  await store.categories.loadMore();
  await store.categories.loadMore();
  expect(sent).toHaveLength(1);
  expect(store.categories.rows).toHaveLength(10);
});

test('the foot of the shops tells what they are doing', async () => {
  const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();
  const store = new LocalPageStore(model);
  const state = () => store.progressOf('shops').state;
  otoLocationStore.otoLoading = true;
  expect(state()).toBe('more');
  otoLocationStore.otoLoading = false;
  fakeServer(() => ({ body: { code: 422, message: '请稍后' } }));
  store.loadMore();
  // Read before the answer can arrive: the shops must count as loading as soon as `loadMore` has
  // been called.
  expect(state()).toBe('more');
  await settled();
  expect(state()).toBe('failed');
  expect(toast).toHaveBeenCalled();
  fakeServer(() => reply({ list: goods(5) }));
  await store.progressOf('shops').loadMore();
  expect(state()).toBe('ready');
});

test('goods of another place are not left standing when the new ones fail', async () => {
  jest.spyOn(Toast, 'errorHandle').mockImplementation();
  fakeServer(() => block(20));
  const store = new LocalPageStore(model);
  await store.loadGoods();
  fakeServer(() => ({ body: { code: 422, message: '请稍后' } }));
  await store.loadGoods();
  expect(store.goods.rows).toHaveLength(20);
  // Until here the query was the same, so the failed reload kept the 20 old rows. A new district
  // changes the query, and then the rows must go even though the load fails; `hasMore` stays true,
  // so the foot can offer another try.
  otoLocationStore.district = { id: 430102, name: '芙蓉区' };
  await store.loadGoods();
  expect(store.goods.rows).toHaveLength(0);
  expect(store.progressOf('goods')).toMatchObject({ state: 'failed', hasMore: true });
});
