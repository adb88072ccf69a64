/*
 * Drives the review store through a fake server instead of mocking its API, so the tests see the
 * requests as they are really encoded. Each test puts orders into a shared table, opens a form on
 * one of them, edits it and publishes. They then compare the form's goods, the messages shown and
 * the reviews that reached the server.
 */
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { EvaluateStore } from './evaluateStore';

const line = (goods_id: number, more: object = {}) => ({
  goods_id,
  goods_title: `G${goods_id}`,
  goods_image: '',
  goods_sku_id: 1,
  ...more,
});

/** By order id; a missing one is refused. */
let orders: Record<string, object>;
/**
 * Milliseconds by order id; an order not listed is answered without added delay.
 */
let delays: Record<string, number>;
let sent: ReturnType<typeof fakeServer>;
let toast: jest.SpyInstance;
let failure: jest.SpyInstance;

beforeEach(() => {
  // Goods 5 appears twice on purpose, as two lines of one order.
  orders = { 1: { category: '2', orderGoods: [line(5), line(5), line(6)] } };
  delays = {};
  // The handler reads the tables when a request comes in, so a test may add or change orders after
  // this setup.
  sent = fakeServer(async ({ url, query, body }) => {
    // The id is taken from the query, or from the form body when the query is empty.
    const id = new URLSearchParams(query || String(body)).get('order_id') ?? '';
    await new Promise(done => setTimeout(done, delays[id] ?? 0));
    if (url.endsWith('/evaluate')) return reply(true);
    return orders[id] ? reply({ id: Number(id), ...orders[id] }) : { body: { code: 404, message: '订单不存在' } };
  });
  toast = jest.spyOn(Toast, 'show').mockImplementation(() => undefined as never);
  failure = jest.spyOn(Toast, 'errorHandle').mockImplementation(() => undefined as never);
  // Spying on a method that is already spied on returns the same spy, along with the calls of
  // earlier tests.
  for (const spy of [toast, failure]) spy.mockClear();
});

/**
 * Leaves out the order requests and decodes each form body into a plain object, whose values are
 * all strings.
 */
const sentReviews = () =>
  sent.filter(({ url }) => url.endsWith('/evaluate')).map(({ body }) => Object.fromEntries(new URLSearchParams(String(body))));

async function opened(order_id: number) {
  const store = new EvaluateStore();
  store.begin();
  await store.getOtoOrderDetail({ order_id });
  return store;
}

test('refunded goods are left out, unless a voucher of theirs was used', async () => {
  // Goods 5 is refunded and drops out, 6 is refunded but has two vouchers used, and 7 has no
  // refund. The flags come as text and as numbers, and both must count.
  orders[2] = {
    category: '1',
    orderGoods: [line(5, { refund_status: '1' }), line(6, { refund_status: 1, destroyed_num: '2' }), line(7, { refund_status: 0 })],
  };
  orders[8] = { category: '8', orderGoods: [line(5)] };
  expect((await opened(2)).orderData.map(({ goods_id }) => goods_id)).toEqual([6, 7]);
  expect((await opened(8)).orderData).toEqual([]);
});

test('two specs of one goods share their review; pictures go newest first', async () => {
  const store = await opened(1);
  // The score comes first, then the goods id, which must match as '5' here and as 5 below.
  store.changeScore(2, '5');
  store.changeEvaluateContent('味道很不错', 5);
  store.addImg('a', 5);
  store.addImg('b', 5);
  expect(await store.publishOtoEvalute(1)).toBe(true);
  const shared = { goods_id: 5, sku_id: 1, score: 2, content: '味道很不错', images: 'b,a', is_anonymised: 1 };
  // Goods nobody touched are still sent, with the starting score of '5' and no text.
  const untouched = { goods_id: 6, sku_id: 1, score: '5', content: '', images: '', is_anonymised: 1 };
  expect(JSON.parse(sentReviews()[0]?.goods_list ?? '')).toEqual([shared, shared, untouched]);
});

test('a short text is refused; an empty one only in the mall', async () => {
  const store = await opened(1);
  // Three characters, below the required five.
  store.changeEvaluateContent('还行吧', 6);
  expect(await store.publishOtoEvalute(1)).toBe(false);
  expect(toast).toHaveBeenLastCalledWith('请至少输入5个字');

  orders[3] = { good_list: [{ goods_id: 9, title: '茶', logo: '' }] };
  const mall = new EvaluateStore();
  mall.begin();
  await mall.getZiYingOrderDetails({ order_id: 3, is_unique: 1 });
  // Nothing was typed here, which the mall refuses, while the local-life test above sends goods 6
  // without text.
  expect(await mall.publishZiyingEvalute(3)).toBe(false);
  expect(sentReviews()).toEqual([]);
});

test('a late answer fills no later form, and what was typed meanwhile stays', async () => {
  const store = new EvaluateStore();
  // Holds back order 1 so that its answer arrives after that of order 4, though it was asked for
  // first.
  delays = { 1: 30 };
  orders[4] = { category: '2', orderGoods: [line(7)] };
  store.begin();
  const late = store.getOtoOrderDetail({ order_id: 1 });
  store.begin();
  const current = store.getOtoOrderDetail({ order_id: 4 });
  // Set before either answer is in; filling the form must not put it back.
  store.changeDeliveryScore(2);
  await Promise.all([late, current]);
  expect(store.orderData.map(({ goods_id }) => goods_id)).toEqual([7]);
  expect(store.delivery).toBe(2);
});

test('nothing is sent without the order, which is asked for again', async () => {
  const store = await opened(5);
  expect(failure).toHaveBeenCalledWith(expect.objectContaining({ message: '订单不存在' }));
  store.changeShop_content('好');
  orders[5] = { category: '2', orderGoods: [line(8)] };
  // The order exists by now, but this attempt only fetches it and reports false. The next one
  // sends the review, including the shop text typed before the order was there.
  expect(await store.publishOtoEvalute(5)).toBe(false);
  expect(sentReviews()).toEqual([]);
  expect(await store.publishOtoEvalute(5)).toBe(true);
  expect(sentReviews()).toMatchObject([{ order_id: '5', shop_content: '好' }]);
});
