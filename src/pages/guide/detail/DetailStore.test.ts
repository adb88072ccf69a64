/*
 * Runs DetailStore against a fake server and checks what ends up in its fields, which requests
 * were sent, and how a load ends. Each test may replace single answers through serve, then lets
 * load create a store and fetch. Toasts are silenced but recorded, so that a refusal can be
 * checked by its message.
 */
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { DetailStore } from './DetailStore';

const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();
// The token is shared by all tests and one of them empties it, so it is put back before each.
beforeEach(() => {
  toast.mockClear();
  appStore.token = 'token';
});

const goods = {
  title: '茶',
  item_type: 'TM',
  pict_url: 'https://pic/main',
  zk_final_price: 20,
  jump_url: 'https://coupon',
  detail: 'jd.example/1',
  has_coupon: 'false',
};
const answers: Record<string, unknown> = {
  'detail-aggregation': { goodInfo: goods, small_images: [], recommend: '清香' },
  status: { status: true },
  headlinesorder: [{ avatar: 'a', msg: '小满刚刚购买' }],
  'tb-detail-url': 'https://platform.example/1',
  commission: { upgrade_tip: '升级多赚' },
  'detail-images': ['https://pic/1'],
  guess: [{ item_id: '2' }],
};

/** Every answer by the last part of its path; those of the shopping platforms are no envelopes. */
const serve = (changed: Record<string, unknown> = {}) =>
  fakeServer(({ url }) => {
    // These two come first because their answers are returned bare, while the others are looked up
    // by path and wrapped.
    if (url.includes('jd.example')) return { body: { content: '<img data-lazyload="//pic/jd.jpg">' } };
    if (url.includes('platform.example')) return { body: { url: '' } };
    const answer = { ...answers, ...changed }[url.split('/').at(-1) ?? ''];
    // An Error among the answers stands for a refusal by the server: its message goes out with
    // code 422.
    return answer instanceof Error ? { body: { code: 422, message: answer.message } } : reply(answer);
  });

async function load(type: string, listRecord?: object) {
  const store = new DetailStore('1', type, listRecord);
  // Records the order of the callbacks too, not just that they ran.
  const ended: string[] = [];
  await store.fetchInfo(
    () => ended.push('done'),
    () => ended.push('failed'),
  );
  // fetchInfo doesn't wait for messages, description and similar goods; this turn of the event
  // loop lets them arrive before the checks.
  await new Promise(setImmediate);
  return { store, ended };
}

test('a goods of Taobao', async () => {
  serve();
  const { store, ended } = await load('TM');
  expect(ended).toEqual(['done']);
  expect(store.banner).toEqual(['https://pic/main']);
  // The recommendation comes from beside goodInfo, and the missing commission becomes 0. The text
  // 'false' has to arrive as a real false, since as a non-empty string it would count as true.
  expect(store.baseInfo).toMatchObject({ recommend: '清香', levelUp: '升级多赚', share_commission: 0, has_coupon: false });
  expect(store.bottomMenuInfo).toMatchObject({ itemId: '1', coupon_share_url: 'https://coupon', buy_commission: 0, isCollect: true });
  expect([store.descImgs, store.guessList, store.goodMsgs]).toEqual([['https://pic/1'], [{ item_id: '2' }], answers.headlinesorder]);
});

test('a goods of JD keeps the grey square without pictures of its own, and asks nothing of Taobao', async () => {
  const sent = serve();
  const { store } = await load('JD');
  // The answer does have a pict_url, but for JD it isn't used as a banner.
  expect([store.banner, store.descImgs]).toEqual([[{}], ['https://pic/jd.jpg']]);
  expect(sent.filter(({ url }) => /tb-detail|detail-images|guess/.test(url))).toEqual([]);
  expect(sent.find(({ url }) => url.includes('jd.example'))?.headers).not.toHaveProperty('X-Api-Key');
});

// The list's picture is kept for the bottom bar, while the title, known to both, is taken from the
// detail.
test('what the list knew stays where the detail lacks it', async () => {
  serve({ 'detail-aggregation': { goodInfo: { title: '新茶' } } });
  const { store } = await load('TM', { title: '茶', pict_url: 'https://pic/list', coupon_amount: 5 });
  expect(store.baseInfo).toMatchObject({ title: '新茶', coupon_amount: 5 });
  expect(store.bottomMenuInfo.pict_url).toBe('https://pic/list');
});

test.each(['detail-aggregation', 'status', 'commission'])('a refused %s ends the detail', async path => {
  serve({ [path]: new Error('商品已下架') });
  // The end is reported after a failure as well, and in this order.
  expect((await load('TM')).ended).toEqual(['failed', 'done']);
  expect(toast).toHaveBeenCalledWith(expect.objectContaining({ message: '商品已下架' }));
});

test('a visitor is not asked for favourites', async () => {
  appStore.token = '';
  // The refusal is set up as a trap: were the favourite asked for, the load would end with
  // 'failed'.
  const sent = serve({ status: new Error('请登录') });
  const { store, ended } = await load('TM');
  expect([ended, store.bottomMenuInfo.isCollect]).toEqual([['done'], false]);
  expect(sent.some(({ url }) => url.includes('/favorite/'))).toBe(false);
});
