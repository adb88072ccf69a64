/** @jest-environment node */
import { createDecipheriv, createHash } from 'node:crypto';
import { request } from 'node:http';
import { settings } from '../src/config/settings';
import { videoSnapshot } from '../src/utils/videoSnapshot';
import { expectedSign, parseForm } from './protocol';
import { type Sandbox, startSandbox } from './server';
import { clock } from './time';

/**
 * One server serves all tests, so whatever a test changes stays until the reset after it.
 */
let sandbox: Sandbox;
beforeAll(async () => {
  // Port 0 lets the system choose free ports, so the tests can run beside a sandbox that is
  // already up. The real ports are read from the result.
  sandbox = await startSandbox({ apiPort: 0, shopPort: 0 });
});
afterAll(() => sandbox.close());
// Tests switch on encryption, queue failures and move the clock ahead; without the reset these
// would reach the next test.
afterEach(() => post('/__sandbox/reset'));

interface Reply {
  status: number;
  headers: NodeJS.Dict<string | string[]>;
  text: string;
}

/**
 * Resolves for any HTTP status and rejects only when the connection fails, which the test of
 * dropped calls relies on. The default port is read at each call, after the server has started.
 */
function send(method: string, path: string, headers: Record<string, string> = {}, body = '', port = sandbox.apiPort): Promise<Reply> {
  return new Promise((resolve, reject) => {
    const call = request({ host: '127.0.0.1', port, method, path, headers }, reply => {
      const parts: Buffer[] = [];
      reply.on('data', part => parts.push(part));
      // The parts are joined before decoding, since a Chinese character may be split between two
      // of them.
      reply.on('end', () => resolve({ status: reply.statusCode ?? 0, headers: reply.headers, text: Buffer.concat(parts).toString() }));
    });
    call.on('error', reject);
    call.end(body);
  });
}

/**
 * Sends no signature: the control routes are mounted ahead of the signature check.
 */
const post = (path: string, body: unknown = {}) => send('POST', path, { 'Content-Type': 'application/json' }, JSON.stringify(body));

const md5 = (text: string) => createHash('md5').update(`${settings.tenantHash}${text}${settings.tenantHash}`).digest('hex');

/** `signed` is the text that the sender signs, `query` what it sends. */
function signedGet(path: string, query = 'timestamp=1', signed = query, headers: Record<string, string> = {}) {
  // Signs the query exactly as written, so callers must list the fields in signing order and leave
  // values unencoded.
  return send('GET', `${path}?${query}`, { sign: md5(signed), ...headers });
}

// A nested value is written out first and then put behind its key, so b[y]=2 and b[x]=3 become
// b=x=3&y=2. Whole pairs are sorted, not keys: "a2=1" precedes "a=1" because "2" sorts before "=".
// List entries keep their numeric order; sorted as text, index 10 would come before 2.
test.each([
  ['lists keep their order, records are sorted', 'c[0]=5&c[1]=6&b[y]=2&b[x]=3&a=1', 'a=1&b=x=3&y=2&c=0=5&1=6'],
  ['the equals sign takes part in the order', 'a=1&a2=1', 'a2=1&a=1'],
  ['an emptied list is an empty value', 'ids=&name=%E8%8C%B6+%26', 'ids=&name=茶 &'],
  [
    'long lists stay lists',
    Array.from({ length: 25 }, (_, index) => `l[${index}]=v`).join('&'),
    `l=${Array.from({ length: 25 }, (_, index) => `${index}=v`).join('&')}`,
  ],
  ['records inside lists', 'goods[0][id]=7&goods[0][goods_num]=1', 'goods=0=goods_num=1&id=7'],
])('signature: %s', (_name, form, text) => {
  expect(expectedSign(parseForm(form))).toBe(md5(text));
});

test('a wrong signature is refused, and every reply can be read from another origin', async () => {
  // In order: a valid call, one signed for another timestamp than it sends, one that needs a user
  // but has no token, and an unknown path.
  const replies = await Promise.all([
    signedGet('/config/index'),
    signedGet('/config/index', 'timestamp=1', 'timestamp=2'),
    signedGet('/ucenter'),
    signedGet('/no/such/path'),
  ]);
  // The codes stand in the reply body; the HTTP status of these refusals is 200.
  expect(replies.map(reply => JSON.parse(reply.text).code)).toEqual([200, 400, 401, 404]);
  for (const reply of replies) expect(reply.headers['access-control-allow-origin']).toBe('*');
});

test('encrypted replies', async () => {
  await post('/__sandbox/encrypt', { on: true });
  const reply = await signedGet('/area/city-info');
  expect(reply.headers['x-api-encrypt']).toBe('true');
  // The tenant hash is the AES key here and also wraps the signed text, so changing that setting
  // affects both.
  const decipher = createDecipheriv('aes-128-cbc', settings.tenantHash, settings.cipherVector);
  expect(JSON.parse(decipher.update(reply.text, 'base64', 'utf8') + decipher.final('utf8')).code).toBe(200);
});

// Failures for the same path are used up in the order they were queued: first the 503, then the
// dropped connection, after which the path works again.
test('a path fails as told and as often as told, whatever the preflight', async () => {
  await post('/__sandbox/fail', { path: '/config/index', status: 503 });
  await post('/__sandbox/fail', { path: '/config/index', drop: true });
  expect((await send('OPTIONS', '/config/index')).status).toBe(204);
  const failed = await signedGet('/config/index');
  expect([failed.status, failed.headers['access-control-allow-origin']]).toEqual([503, '*']);
  await expect(signedGet('/config/index')).rejects.toThrow();
  expect((await signedGet('/config/index')).status).toBe(200);
});

// Columns: the Range header, the status, the content length and the Content-Range. An undefined
// length isn't checked, as it depends on the size of the sound file. A start beyond the end gives
// 416, and an empty range sends no header at all.
test.each([
  ['bytes=0-99', 206, 100, /^bytes 0-99\/\d+$/],
  ['bytes=100000-', 206, undefined, /^bytes 100000-\d+\/\d+$/],
  ['bytes=-50', 206, 50, /^bytes \d+-\d+\/\d+$/],
  ['bytes=9999999-', 416, 0, /^bytes \*\/\d+$/],
  ['', 200, undefined, /^$/],
])('a player gets the part %p of a sound', async (range, status, length, content) => {
  const reply = await send('GET', '/storage/sound.mp3', range ? { range } : {});
  expect(reply.status).toBe(status);
  expect(reply.headers['content-range'] ?? '').toMatch(content);
  if (length !== undefined) expect(Number(reply.headers['content-length'] ?? 0)).toBe(length);
});

test('the storage has a still of every film, an uploaded one too', async () => {
  await send('POST', '/storage/uploads/my.mp4', { 'Content-Type': 'video/mp4' }, 'film');
  expect((await send('GET', '/storage/uploads/my.mp4')).text).toBe('film');
  for (const film of ['film.webm', 'longFilm.webm', 'uploads/my.mp4']) {
    const still = await send('GET', videoSnapshot(`/storage/${film}`, 100, 100));
    expect(still.headers['content-type']).toBe('image/jpeg');
  }
});

// The steps build on each other and share one token, so their order matters.
test('a new user signs in, sets a payment password and opens shops', async () => {
  let token = '';
  /** The fields must stand in the order in which they are signed. */
  const call = async (path: string, fields: Record<string, string>) => {
    const pairs = Object.entries(fields);
    // The signature covers the plain values, while the body carries them URL-encoded; the server
    // decodes before it checks.
    const headers = {
      'X-Api-Key': token,
      'Content-Type': 'application/x-www-form-urlencoded',
      sign: md5(pairs.map(pair => pair.join('=')).join('&')),
    };
    // The one path in this test that is called with GET; the fields then travel in the query.
    const get = path === '/user/set-pay-password';
    const text = new URLSearchParams(fields).toString();
    const reply = get ? await send('GET', `${path}?${text}`, headers) : await send('POST', path, headers, text);
    return reply.headers['x-api-encrypt'] ? reply.text : JSON.parse(reply.text);
  };
  const login = { category: 'sms_code', mobile: '13912345678' };
  expect((await call('/auth/login', { ...login, sms_code: '0000' })).message).toEqual({ sms_code: '验证码错误' });
  const entry = { ...login, sms_code: '1234' };
  // The text message code is right, but the number has no account yet, so the reply asks for
  // registration with a code of its own.
  expect((await call('/auth/login', entry)).code).toBe(4001);
  expect((await call('/user/register', entry)).message).toEqual({ invite_code: '请输入邀请码' });
  // Written out in full because spreading entry and adding invite_code would put that field last,
  // and the signature would no longer match.
  const invited = { category: 'sms_code', invite_code: 'A1B2C3', mobile: login.mobile, sms_code: '1234' };
  // The helper reads the token at each call, so all calls from here on are signed in.
  token = (await call('/user/register', invited)).data.api_token;
  expect((await call('/maker/shop/main', {})).data.step).toBe(1);
  const badges = async () => Object.values((await call('/user/profile', {})).data.settled).map(Boolean);
  expect(await badges()).toEqual([false, false]);

  const order = { amount: '299.00', goods_id: '9102', method: '1', order_id: '', password: '123456', pay_type: '', type: '2' };
  // An empty order_id places the order without paying; sending the same fields with the id pays
  // it.
  const { order_id } = (await call('/maker/enter/place', order)).data;
  expect((await call('/maker/enter/see-order', {})).data.order).toBe(1);
  const pay = { ...order, order_id: String(order_id) };
  // The balance payment checks for a password first and for enough money last, so the refusal
  // changes once the password is set.
  expect((await call('/maker/enter/place', pay)).message).toBe('请先设置支付密码');
  await call('/user/set-pay-password', { pay_password: '123456', sms_code: '1234' });
  expect((await call('/maker/enter/place', pay)).message).toBe('余额不足');

  // By Alipay: the order text is no envelope and always travels encrypted.
  expect(typeof (await call('/maker/enter/place', { ...pay, method: '2', pay_type: '1' }))).toBe('string');
  // No payment app takes part: handing out the order text already counts as payment, so the
  // application moves on.
  expect((await call('/maker/shop/main', {})).data).toMatchObject({ step: 2, type: 2 });

  const person = { contact_name: '王芳', detail_address: '五一大道1号', id_card: '11010519491231002X', province_id: '430000' };
  await call('/maker/shop/submit-personal', person);
  const { id } = (await call('/o2o/apply-order/create', { pay_method: '1' })).data;
  await call('/o2o/apply-order/pay', { id: String(id) });
  await call('/o2o/shop/add', { address: '文艺路 12 号', name: '小满茶铺', province_id: '430000' });
  // Both applications are in but still under review. Moving the clock a minute ahead ends the
  // reviews without waiting.
  expect(await badges()).toEqual([false, false]);
  clock.ahead += 60_000;
  // The merchant may sign in before anybody has looked at the application.
  const shops = await send('GET', `/api/user/login-mobile?mobile=${login.mobile}&sms_code=1234`, {}, '', sandbox.shopPort);
  expect(JSON.parse(shops.text).data).toMatchObject([{ name: '小满茶铺' }]);
  expect(await badges()).toEqual([true, true]);
});

/**
 * Reaches from 1970 to the year 2286, so the sale is running whenever the test is.
 */
const sale = { publish_start_at: '1', publish_end_at: '9999999999' };
/** A shop's lists: 0 timed sales, 1 regular goods, 2 lucky group-buys. */
test.each([
  ['new goods', 'add', {}, 50120, [1]],
  ['a timed sale', 'add', { source_type: '1', ...sale }, 50120, [0]],
  ['a lucky group-buy', 'add', { source_type: '2', ...sale, lucky_group_num_total: '10', lucky_buy_num: '2' }, 50120, [2]],
  ['goods off the shelf', 'add', { is_sale: '0' }, 50120, []],
  ['refused goods, sent in again', 'update', { id: '50110' }, 50110, [1]],
  ['goods on sale, with another name', 'update', { id: '2004' }, 2004, [1]],
])('a minute after a merchant sent them in, buyers find in these lists: %s', async (_name, action, fields, id, lists) => {
  // The fields of a row are laid over these, so is_sale 0 or another source_type wins. Each added
  // item expects the id 50120, which holds because the reset restarts the numbering.
  const goods = { title: '手冲咖啡', type: '1', 'image_list[0]': '/1.png', price: '30', sales_price: '22', stock: '5', is_sale: '1' };
  const headers = { 'X-Api-Key': 'sandbox-shop-token', 'Content-Type': 'application/x-www-form-urlencoded' };
  const form = new URLSearchParams({ source_type: '0', ...goods, ...fields }).toString();
  const reply = await send('POST', `/api/goods/${action}`, headers, form, sandbox.shopPort);
  expect(JSON.parse(reply.text).code).toBe(200);

  // Returns the numbers of the lists that contain the item, such as [1] for regular goods. The
  // large page size keeps paging from hiding it.
  const listsWith = async (wanted: number) => {
    const replies = await Promise.all(
      [0, 1, 2].map(kind => signedGet('/o2o/shop/goods-list', `category_id=${kind}&page_size=99&shop_id=501`)),
    );
    return replies.flatMap(({ text }, kind) =>
      JSON.parse(text).data.list.some((item: { id: number }) => item.id === wanted) ? [kind] : [],
    );
  };
  // Sending goods in takes them off all lists until the review ends, even those that were on sale
  // before.
  expect(await listsWith(id)).toEqual([]);
  clock.ahead += 60_000;
  expect(await listsWith(id)).toEqual(lists);
  // These have waited since the start.
  expect(await listsWith(50109)).toEqual([]);
});
