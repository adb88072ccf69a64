/*
 * Runs MaterialGoodsStore against a fake server whose answers depend on the goods id, to check
 * which goods get a poster, in which order, and when the callback is called. Each call of serve
 * sets up the server and returns the requests it receives.
 */
import { appStore } from '~/core/appStore';
import { fakeServer, reply } from '~/http/fakeServer';
import { MaterialGoodsStore } from './MaterialGoodsStore';

beforeEach(() => {
  // With a token the store really asks for the favourite state; signed out it would take false,
  // and goods 4 would not be left out.
  appStore.token = 'token';
});

/** Goods 3 has no pictures, 4 an unknown favourite state, 5 is gone. */
const serve = (isPosterRefused = false) =>
  fakeServer(async ({ url, query, body }) => {
    const id = new URLSearchParams(query || String(body)).get('item_id');
    if (url.endsWith('/status')) return reply(id === '4' ? {} : { status: false });
    if (url.endsWith('/headlinesorder')) return reply([]);
    if (url.endsWith('/poster')) {
      if (id === '1') await new Promise(setImmediate); // later than the others
      return isPosterRefused ? { body: { code: 404, message: '请先授权淘宝' } } : reply({ poster_url: `poster${id}` });
    }
    if (id === '5') return { body: { code: 422, message: '商品已下架' } };
    return reply({ goodInfo: { title: '茶' }, small_images: id === '3' ? undefined : [`pic${id}`] });
  });

const goods = (...ids: string[]) => ids.map(item_id => ({ item_id }));

test('posters of the goods that can be shared, in their order', async () => {
  const sent = serve();
  const store = new MaterialGoodsStore();
  const done = jest.fn(() => expect(store.loading).toBe(false));
  const building = store.fetchInfo(goods('1', '0', '3', '4', '5', '6'), 'TM', done);
  // loading is set before the first await, so it shows as soon as the call returns.
  expect(store.loading).toBe(true);
  await building;
  // Goods 0 is never asked for, and 3, 4 and 5 yield no input. Poster 1 arrives last yet stands
  // first.
  expect(done).toHaveBeenCalledWith(['poster1', 'poster6']);
  expect(sent.filter(({ url }) => url.endsWith('/poster'))).toHaveLength(2);
});

test('nothing to share is an answer too; a refused poster is none', async () => {
  const done = jest.fn();
  const store = new MaterialGoodsStore();
  serve();
  await store.fetchInfo(goods('0', '3'), 'TM', done);
  expect(done).toHaveBeenCalledWith([]);
  serve(true);
  await store.fetchInfo(goods('1'), 'TM', done);
  // The one call is that of the empty answer before; the refusal added none but still ended
  // loading.
  expect([done.mock.calls.length, store.loading]).toEqual([1, false]);
});
