/*
 * Checks the query, the failed state and the order of answers in SearchResultModel. A fake server
 * stands behind the real request code and tells the settings request from those for goods by the
 * end of the URL.
 */
import { fakeServer, reply } from '~/http/fakeServer';
import { SearchResultModel } from './SearchResultModel';

/**
 * `goods(3)` gives items with the ids 0, 1 and 2, enough to count rows by.
 */
const goods = (count: number) => Array.from({ length: count }, (_, index) => ({ item_id: index }));
const isConfig = (url: string) => url.endsWith('/config/taoke/search');

// The settings come as numbers in some rows and as strings in another, and both forms must work.
// Show mode 2 turns the coupon filter on, and JD sends range 3 even where the settings say 2.
test.each([
  ['Taobao in the whole network', 0, { tk_search_show_mode: 1, tk_search_range: 1 }, { has_coupon: 'false', tk_search_range: '1' }],
  ['Taobao within the site', 0, { tk_search_show_mode: '2', tk_search_range: '2' }, { has_coupon: 'true', tk_search_range: '2' }],
  ['JD whatever the range', 1, { tk_search_show_mode: 3, tk_search_range: 2 }, { has_coupon: 'false', tk_search_range: '3' }],
])('%s', async (_, type, settings, expected) => {
  const sent = fakeServer(({ url }) => reply(isConfig(url) ? settings : goods(2)));
  const store = new SearchResultModel('茶', '', type);
  await store.reloadData();
  // The settings are asked for first, so the goods request is the second one sent. Its values are
  // compared as strings because they are read back from a query string.
  expect(Object.fromEntries(new URLSearchParams(sent[1]?.query))).toMatchObject({ q: '茶', sort: '', page_no: '1', ...expected });
});

test('missing settings show the network error, whose refresh asks for them again', async () => {
  let isDown = true;
  fakeServer(({ url }) => (isDown ? { status: 503 } : reply(isConfig(url) ? {} : goods(3))));
  const store = new SearchResultModel('茶');
  await store.reloadData();
  expect(store.pages.state).toBe('failed');
  isDown = false;
  await store.pages.refresh();
  expect(store.pages.state).toBe('ready');
  expect(store.pages.rows).toHaveLength(3);
});

test('a new keyword drops the page that still loads for the old one', async () => {
  const answers: (() => void)[] = [];
  fakeServer(({ url }) =>
    isConfig(url) ? reply({}) : new Promise(resolve => answers.push(() => resolve(reply(goods(answers.length === 1 ? 10 : 4))))),
  );
  const store = new SearchResultModel('茶');
  const old = store.reloadData();
  // Gives the first load time to get under way before the keyword changes.
  await new Promise(setImmediate);
  const newer = store.changeKey('米');
  await new Promise(setImmediate);
  // Answers the newest request first, so that an answer for the old keyword comes last, when it
  // could do harm.
  for (const answer of answers.reverse()) answer();
  await Promise.all([old, newer]);
  expect(store.pages.rows).toHaveLength(4);
  expect(store.pages.state).toBe('ready');
});

test('goods of the old keyword do not stand under a new one that fails', async () => {
  fakeServer(({ url }) => reply(isConfig(url) ? {} : goods(3)));
  const store = new SearchResultModel('茶');
  await store.reloadData();
  // Takes the place of the first server, so only the load for the new keyword fails. The rows are
  // empty because `changeKey` clears them before it loads.
  fakeServer(() => ({ status: 503 }));
  await store.changeKey('米');
  expect(store.pages).toMatchObject({ state: 'failed', rows: [] });
});
