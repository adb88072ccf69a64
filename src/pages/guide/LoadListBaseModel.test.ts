/*
 * Runs LoadListBaseModel against a fake server and checks both the requests that went out and the
 * rows that remain. A store asks for its categories before its first goods, which is why the tests
 * drop the first request with slice(1) before they read the goods queries. A top category answers
 * with a bare array of goods, a goods block with a record that also carries a cursor, the time and
 * the layout.
 */
import { SubCategoryType } from '~/config/constants';
import { fakeServer, reply } from '~/http/fakeServer';
import { LoadListBaseModel } from './LoadListBaseModel';

const { HeadSideslip, GoodModule } = SubCategoryType;
/**
 * Ids count up from the given start: goods(3, 21) has 21, 22 and 23.
 */
const goods = (count: number, from = 1) => Array.from({ length: count }, (_, index) => ({ item_id: from + index }));
const categories = { list: [], sort: [] };
const field = (query: string, name: string) => new URLSearchParams(query).get(name);
const make = (type: typeof HeadSideslip | typeof GoodModule, sort = '') => new LoadListBaseModel({ type, modId: 17, sort });

test('a top category pages by number until a short page', async () => {
  const pages = [goods(10), goods(10, 11), goods(3, 21)];
  const sent = fakeServer(({ url }) => reply(url.endsWith('/top') ? categories : pages.shift()));
  const store = make(HeadSideslip);
  await store.reloadData();
  expect(store.config.isShowCategory).toBe(false);
  // The reload has fetched page 1, so the first two turns fetch pages 2 and 3. Page 3 holds three
  // goods, fewer than the page size of ten, so the third turn sends nothing, and 10 + 10 + 3 rows
  // remain.
  for (let turn = 0; turn < 3; turn++) await store.pages.loadMore();
  expect(sent.slice(1).map(({ query }) => field(query, 'page_no'))).toEqual(['1', '2', '3']);
  expect(store.pages.rows).toHaveLength(23);
});

test('a goods block follows its cursor, adds a sort direction once and passes the server time on', async () => {
  const block = {
    business_id: '3',
    arguments: '{}',
    is_show_category: 'true',
    category_list: [{ id: 5, name: '茶' }],
    sort: [{ field: 'price', def: 'asc', name: '价格' }],
    source_data: { item_list: goods(10), min_id: 57 },
    list_style: 3,
    now: 1000,
  };
  // The categories get time 1000, the first page 1001 and the second 1002. The last time is also
  // written into the rows loaded earlier, so a single value is left at the end.
  const sent = fakeServer(() => reply({ ...block, now: block.now++ }));
  // The bare field "price" matches the sort option and becomes "price_asc" with the first page.
  // That text no longer equals a field name, so the second page doesn't add the direction again.
  const store = make(GoodModule, 'price');
  await store.reloadData();
  await store.pages.loadMore();
  expect(sent.slice(1).map(({ query }) => ['sort', 'cat', 'q', 'page_no'].map(name => field(query, name)))).toEqual([
    ['price_asc', '5', '茶', '1'],
    ['price_asc', '5', '茶', '57'],
  ]);
  // The arguments name no source, so business 3 falls back to its usual one, 1.
  expect(store.goodsSourceType).toBe(1);
  expect(store.pages.page?.goodType).toBe('search_v');
  expect(new Set(store.pages.rows.map(({ nowTime }) => nowTime))).toEqual(new Set([1002]));
});

test('late answers of an older sort are dropped, and two end signals ask once', async () => {
  // Holds the goods requests open in the order they were sent: 0 is the old sort, 1 the new sort,
  // 2 the new sort's second page.
  const answers: ((count: number, from?: number) => void)[] = [];
  const sent = fakeServer(({ url }) =>
    url.endsWith('/top') ? reply(categories) : new Promise(resolve => answers.push((count, from) => resolve(reply(goods(count, from))))),
  );
  const store = make(HeadSideslip);
  const old = store.reloadData();
  // Lets the category answer settle, so that the first goods request is out before the sort
  // changes.
  await new Promise(setImmediate);
  const newer = store.changeSort({ sortK: 'price_asc', sortKey: 'price', sortKeySuffix: 'asc' });
  await new Promise(setImmediate);
  answers[1]?.(10, 100);
  await newer;
  const more = [store.pages.loadMore(), store.pages.loadMore()];
  await new Promise(setImmediate);
  // The old sort answers last, with ids from 1. The first row must still be 100, from the newer
  // answer.
  answers[0]?.(10);
  await old;
  expect(store.pages.rows[0]?.item_id).toBe(100);
  answers[2]?.(2, 110);
  await Promise.all(more);
  // One category request, two first pages and a single second page, though loadMore was called
  // twice.
  expect(sent).toHaveLength(4);
  expect(store.pages.hasMore).toBe(false);
  expect(store.pages.rows).toHaveLength(12);
});

test('a refused first page can be tried again, beginning with categories that were not there', async () => {
  // Each ending is refused once, in this order. The first try fails at the categories, the second
  // gets them but fails at the goods, and the third asks for goods alone because the categories
  // are kept.
  const refusals = ['/top', '/super'];
  const sent = fakeServer(({ url }) => {
    // Once both refusals are used up, the "-" matches no address and all requests succeed.
    const isRefused = url.endsWith(refusals[0] ?? '-');
    if (isRefused) refusals.shift();
    if (isRefused) return { body: { code: 422, message: '参数错误' } };
    return reply(url.endsWith('/top') ? categories : goods(10));
  });
  const store = make(HeadSideslip);
  await store.reloadData();
  expect(store.pages.state).toBe('failed');
  await store.pages.refresh();
  expect(store.pages.state).toBe('failed');
  await store.pages.refresh();
  expect(store.pages).toMatchObject({ state: 'ready', rows: { length: 10 } });
  expect(sent.map(({ url }) => url.split('/').at(-1))).toEqual(['top', 'top', 'super', 'super']);
});

test('goods in the old order do not stand under a new one that is refused', async () => {
  fakeServer(({ url }) => reply(url.endsWith('/top') ? categories : goods(10)));
  const store = make(HeadSideslip);
  await store.reloadData();
  // The categories are known by now, so the refusal meets the first page of the new order. The ten
  // goods loaded before must then be gone.
  fakeServer(() => ({ body: { code: 422, message: '参数错误' } }));
  await store.changeSort({ sortK: 'price_asc', sortKey: 'price', sortKeySuffix: 'asc' });
  expect(store.pages).toMatchObject({ state: 'failed', rows: [] });
});

test('a failed later page is asked again', async () => {
  let down = false;
  const sent = fakeServer(({ url }) => (down ? new Error('offline') : reply(url.endsWith('/top') ? categories : goods(10))));
  const store = make(HeadSideslip);
  await store.reloadData();
  down = true;
  await store.pages.loadMore();
  expect(store.pages.state).toBe('failed');
  down = false;
  await store.pages.loadMore();
  // The failure leaves the place in the list unchanged, so page 2 is asked for twice and its goods
  // are added once.
  expect(sent.slice(1).map(({ query }) => field(query, 'page_no'))).toEqual(['1', '2', '2']);
  expect(store.pages.rows).toHaveLength(20);
});

test('a new category begins in the usual order, with the fields of its caller', async () => {
  // The same reply serves the category request and the goods requests. It names no categories, so
  // the first goods query goes out with an empty cat.
  const sent = fakeServer(() => reply({ source_data: { item_list: goods(10), min_id: 2 } }));
  const store = make(GoodModule);
  await store.changeSort({ sortK: 'price_asc', sortKey: 'price', sortKeySuffix: 'asc' }, { city_id: 9 });
  // The extra fields are not remembered from one change to the next, so city_id is passed again.
  // The sort is cleared by the change of category itself.
  await store.changeCat(5, '茶', { city_id: 9 });
  expect(sent.slice(1).map(({ query }) => ['sort', 'cat', 'city_id'].map(name => field(query, name)))).toEqual([
    ['price_asc', '', '9'],
    ['', '5', '9'],
  ]);
  expect([store.sortWord, store.sortWordSuffix]).toEqual(['', '']);
});
