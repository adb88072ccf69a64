/*
 * Checks ShopResultsStore through the requests that it sends. The helper starts a fake server,
 * builds a store on it and hands out the list of sent requests along with the query of the latest
 * one. The tests cover the choices, places that are left out, the end of the paging and a page
 * that fails.
 */
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { ShopResultsStore } from './ShopResultsStore';

/** Three shops on two short pages. */
function search(fields: Partial<ConstructorParameters<typeof ShopResultsStore>[0]> = {}) {
  const sent = fakeServer(({ query }) => {
    const page = Number(new URLSearchParams(query).get('page'));
    // Page 1 gives shops 1 and 2, page 2 gives shop 3, and any later page is empty.
    return reply({ list: [[{ id: 1 }, { id: 2 }], [{ id: 3 }]][page - 1] ?? [] });
  });
  const store = new ShopResultsStore({ keyword: '茶', lat: 28.2, lon: 0, cityId: 430100, areaId: 430102, areaLabel: '芙蓉区', ...fields });
  const last = () => {
    // These three are taken out because toEqual is exact and would otherwise need their values as
    // well.
    const { timestamp: _, oncestr: __, page_size: ___, ...query } = Object.fromEntries(new URLSearchParams(sent.at(-1)?.query));
    return query;
  };
  return { store, sent, last };
}

/**
 * The default search has a lon of 0, which must not be sent; that is why lon is absent here.
 */
const first = { page: '1', distance: '0', name: '茶', area_id: '430102', lat: '28.2', order: 'composite' };

test('each choice asks for the first page with all that is chosen', async () => {
  const { store, last } = search();
  await store.find();
  expect(last()).toEqual(first);
  store.chooseDistance({ value: 3, label: '3km' });
  store.chooseOrder({ code: 'low_send', label: '人均最低' });
  await store.find();
  // A distance widens the area from the district 430102 to the city 430100. Choosing an area
  // afterwards sets the distance back to 0.
  expect(last()).toEqual({ ...first, distance: '3', area_id: '430100', order: 'low_send' });
  store.chooseArea({ id: 430103, name: '天心区' });
  await store.find();
  expect(last()).toMatchObject({ distance: '0', area_id: '430103' });
  store.searchFor('');
  expect([appStore.historyRecord[0], store.keyword]).toEqual(['', '']);
});

test('a category is searched whole or by a part, and unknown places are left out', async () => {
  const { store, last } = search({ category_id: 2, cityId: 0, areaId: null, lat: 0 });
  await store.find();
  // A city of 0, an area of null and coordinates of 0 all vanish from the query.
  expect(last()).toEqual({ page: '1', distance: '0', name: '茶', category_id: '2', order: 'composite' });
  store.chooseCategory({ id: 21, title: '咖啡' });
  await store.find();
  expect(last().category_id).toBe('21');
});

test('pages end at an empty one; a cleared word counts from the next page on', async () => {
  const { store, sent, last } = search();
  await store.find();
  store.clearKeyword();
  // Clearing the word sends nothing by itself; the count stays at one until the next page is
  // loaded, which then goes without a name.
  expect(sent.length).toBe(1);
  await store.shops.loadMore();
  expect(last().name).toBeUndefined();
  expect([store.shops.rows.length, store.shops.hasMore]).toEqual([3, true]);
  await store.shops.loadMore();
  await store.shops.loadMore();
  // The second page leaves hasMore true although it is short. The third is empty and ends the
  // paging, so the last loadMore sends nothing and the count stays at 3.
  expect([sent.length, store.shops.hasMore]).toEqual([3, false]);
});

test('a refused page keeps the shops and can be asked for again', async () => {
  jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  const { store } = search();
  await store.find();
  // A new fake server takes over for the second page and refuses it. The two shops of page 1 stay,
  // and after the server answers again, the same loadMore adds the third.
  fakeServer(() => ({ body: { code: 422, message: '忙' } }));
  await store.shops.loadMore();
  expect([store.shops.rows.length, store.shops.state]).toEqual([2, 'failed']);
  fakeServer(() => reply({ list: [{ id: 3 }] }));
  await store.shops.loadMore();
  expect(store.shops.rows.length).toBe(3);
});
