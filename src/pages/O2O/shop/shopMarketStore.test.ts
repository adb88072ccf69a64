/*
 * Checks which category the store opens and which goods it then asks for, against a fake server
 * that answers both requests.
 */
import { fakeServer, reply } from '~/http/fakeServer';
import { ShopMarketStore } from './shopMarketStore';

const categories = [
  { id: 1, title: '推荐', is_category: 0 },
  { id: '2', title: '幸运拼团', is_category: 0 },
  { id: 11, title: '热菜', is_category: 1 },
];

/**
 * The store starts loading goods without awaiting them, so the test must wait before it looks at
 * the request and the cart.
 */
const settle = () => new Promise(done => setTimeout(done, 20));

// Category 7 is unknown: its goods are still requested, but no tab is selected. An empty shop
// sends no goods request, so the cart stays at 0.
test.each<[string, number | undefined, object[], string[], string | undefined]>([
  ['the first one by default', undefined, categories, ['推荐'], 'category_id=1&is_category=0'],
  ['the wanted one, whose id comes as text', 2, categories, ['幸运拼团'], 'category_id=2&is_category=0'],
  ['one that is not among them', 7, categories, [], 'category_id=7&is_category=0'],
  ['none in an empty shop', 1, [], [], undefined],
])('opens %s', async (_, wanted, list, selected, query) => {
  const sent = fakeServer(({ url }) => reply(url.endsWith('goods-category') ? list : { list: [], total_count: '0', cart_num: 3 }));
  const store = new ShopMarketStore(501);
  await store.getBusinessMarket(wanted);
  await settle();
  expect(store.shopCategory?.filter(store.isSelected).map(({ title }) => title)).toEqual(selected);
  const asked = sent.find(({ url }) => url.endsWith('goods-list'))?.query;
  if (query) expect(asked).toContain(query);
  else expect(asked).toBeUndefined();
  expect(store.cart_num).toBe(query ? 3 : 0);
});
