/*
 * Drives `GoodsDetailFlow` with its real stores against a fake server, and looks at three ends:
 * the requests sent, the data saved for the checkout and the route opened. `beforeEach` sets
 * answers for goods with two specs; a test replaces those it needs, before `opened()` or after it,
 * when only later requests should differ. Navigation, toasts and the screen are mocked. `settle`
 * stands between steps, as the flow starts much of its work without awaiting it.
 */
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { goodsDetail } from '~/stores/goodsDetail';
import { GoodsDetailFlow } from './GoodsDetailFlow';

/**
 * Real time, not fake timers: long enough for the fake answers and the promises chained to them.
 */
const settle = () => new Promise(done => setTimeout(done, 20));
/**
 * A JSON string, as the goods answer carries its specs. The keys 11 and 12 are the values that
 * `skus` refer to in `spec`.
 */
const groups = JSON.stringify([{ name: '颜色', attr: { 11: '红', 12: '蓝' } }]);
const skus = [
  { id: 1, spec: '{"颜色":11}', price: '10', stock: 5 },
  { id: 2, spec: '{"颜色":12}', price: '12', stock: 5 },
];

/**
 * Answers by path. A function may return a value, a promise that the test settles later, or an
 * `Error` for a refusal.
 */
let answers: Record<string, (form: URLSearchParams) => unknown>;
let openRoute: jest.SpyInstance;
let toast: jest.SpyInstance;
let sent: ReturnType<typeof fakeServer>;
const screen = { isOnTop: jest.fn(() => true), close: jest.fn() };

beforeEach(() => {
  // Empties the recorded calls but keeps return values, so `isOnTop` has to be set back to true by
  // itself.
  jest.clearAllMocks();
  screen.isOnTop.mockReturnValue(true);
  answers = {
    '/maker/good/info': () => ({ id: 5, title: '茶', spec_list: groups, stock: 9, status: 1, shop_id: 3, shop_name: '山间', is_stage: 0 }),
    '/maker/good/spec-list': () => skus,
  };
  sent = fakeServer(async ({ url, body }) => {
    const path = new URL(url).pathname;
    // A path without an entry answers with an empty object, so requests that a test doesn't care
    // about still succeed.
    const answer = await (answers[path] ?? (() => ({})))(new URLSearchParams(String(body)));
    // An `Error` is returned, not thrown: it becomes a body with code 400 and its message.
    return answer instanceof Error ? { body: { code: 400, message: answer.message } } : reply(answer);
  });
  openRoute = jest.spyOn(navigationService, 'goToRoute').mockImplementation(() => {});
  jest.spyOn(Toast, 'show').mockImplementation(() => undefined as never);
  toast = jest.spyOn(Toast, 'errorHandle').mockImplementation(() => undefined as never);
});

/**
 * `open` waits for the goods alone; the sku list and the groups are still loading then, hence
 * `settle`.
 */
async function opened() {
  const flow = new GoodsDetailFlow(5, screen);
  await flow.open();
  await settle();
  return flow;
}
/**
 * The forms sent to one path, in the order of sending.
 */
const sentTo = (path: string) => sent.filter(({ url }) => url.endsWith(path)).map(({ body }) => new URLSearchParams(String(body)));

// Until a list has arrived, its absence must not pass for goods without specs. The second answer
// never settles, yet `open` finishes because it doesn't wait for the list.
it.each([
  ['failed', () => new Error('服务器繁忙')],
  ['is still on its way', () => new Promise(() => {})],
])('goods with specs are never bought without one: their list %s', async (_, answer) => {
  answers['/maker/good/spec-list'] = answer;
  const flow = await opened();
  flow.buy();
  expect(flow.isChoosing).toBe(true);
  expect(openRoute).not.toHaveBeenCalled();
});

it('goods without specs are bought and put into the cart at once', async () => {
  answers['/maker/good/info'] = () => ({ id: 5, status: 1, shop_id: 3, shop_name: '山间' });
  answers['/maker/good/spec-list'] = () => [];
  const flow = await opened();
  flow.buy();
  expect(goodsDetail.savedData).toEqual([{ product: [{ goods_id: 5, num: 1, sku_id: undefined }], shop_id: 3, shop_name: '山间' }]);
  // The call also carries `stage_num` and `groupId` as `undefined`, which this matcher treats as
  // absent.
  expect(openRoute).toHaveBeenCalledWith('OrderOKPages', { tag: 1, isGroupBuy: false });
  await flow.addToCart();
  // '0' stands for no sku in the cart, while the checkout above leaves `sku_id` undefined.
  expect(sentTo('/maker/cart/add')[0]?.get('sku_id')).toBe('0');
});

it('only the newest choice counts, in whatever order the answers come', async () => {
  const flow = await opened();
  const { store } = flow;
  const waits: Record<string, () => void> = {};
  // Replaced only after opening, so that the first load still gets the whole list. Each request
  // now hangs until the test releases it by its `spec_str`.
  answers['/maker/good/spec-list'] = form =>
    new Promise(done => {
      const wanted = form.get('spec_str') ?? '';
      waits[wanted] = () => done(skus.find(({ spec }) => spec.includes(wanted)));
    });
  void store.fetchSpeclist({ goods_id: 5, spec_str: '11' });
  void store.fetchSpeclist({ goods_id: 5, spec_str: '12' });
  await settle();
  waits['12']?.();
  await settle();
  // The older request is answered last: sku 1 arrives now and must not displace sku 2.
  waits['11']?.();
  await settle();
  expect(store.sku?.id).toBe(2);
  expect(store.isLookingUp).toBe(false);
});

it('a confirmed choice goes on as the chooser was opened last', async () => {
  const flow = await opened();
  const choice = { num: 2, id: 2, status: true };
  // Nothing is chosen yet, so this sends no request; it opens the chooser and remembers the cart
  // as the goal.
  await flow.addToCart();
  flow.modalSure(choice);
  await settle();
  expect(sentTo('/maker/cart/add').map(form => [form.get('sku_id'), form.get('num')])).toEqual([['2', '2']]);
  // Drops the choice. With its sku still held, `buy` would go straight to the checkout without the
  // chooser.
  flow.refresh();
  await settle();
  flow.buy();
  // A status other than `true` keeps the choice but leads nowhere; the goal stays, so the next
  // confirmation still buys.
  flow.modalSure({ ...choice, status: false });
  expect(openRoute).not.toHaveBeenCalled();
  flow.modalSure(choice);
  // No `settle` is needed: for ordinary goods the way from `modalSure` to the saved data has no
  // await.
  expect(goodsDetail.savedData[0]?.product).toEqual([{ goods_id: 5, num: 2, sku_id: 2 }]);
});

it('a group that refuses the chosen quantity leads nowhere', async () => {
  answers['/maker/good/info'] = () => ({ id: 5, spec_list: groups, status: 1, is_group_buy: 1 });
  // The first check goes out before a quantity is chosen and passes; only the 9 confirmed later is
  // refused.
  answers['/maker/good/check-group-buy'] = form => (form.get('num') === '9' ? new Error('库存不足') : true);
  const flow = await opened();
  await flow.goGroup(77);
  expect(flow.isChoosing).toBe(true);
  // `goGroup` and the purchase after the choice share one lock, so confirming too early would be
  // swallowed.
  await new Promise(done => setTimeout(done, 320)); // a button rests after its action
  flow.modalSure({ num: 9, id: 1, status: true });
  await settle();
  expect(toast).toHaveBeenCalledWith(expect.objectContaining({ message: '库存不足' }));
  expect(openRoute).not.toHaveBeenCalled();
  // Two checks, one on joining and one on confirming, both for the group pressed at first.
  expect(sentTo('/maker/good/check-group-buy').map(form => form.get('group_buy_id'))).toEqual(['77', '77']);
});

it('a failed load closes the screen, unless it was loaded before or lies below another', async () => {
  answers['/maker/good/info'] = () => new Error('商品已下架');
  await opened();
  expect(screen.close).toHaveBeenCalledTimes(1);

  // Below another screen the load still counts as failed, but nothing is closed.
  screen.isOnTop.mockReturnValue(false);
  const below = await opened();
  expect(below.state).toBe('failed');

  screen.isOnTop.mockReturnValue(true);
  answers['/maker/good/info'] = () => ({ id: 5, status: 1 });
  const flow = await opened();
  answers['/maker/good/info'] = () => new Error('商品已下架');
  flow.refresh();
  await settle();
  expect(flow.state).toBe('ready');
  // Counted over all three flows: the one close is that of the first.
  expect(screen.close).toHaveBeenCalledTimes(1);
});
