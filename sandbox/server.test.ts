/** @jest-environment node */
import { createDecipheriv, createHash } from 'node:crypto';
import { request } from 'node:http';
import { settings } from '../src/config/settings';
import { videoSnapshot } from '../src/utils/videoSnapshot';
import { expectedSign, parseForm } from './protocol';
import { type Sandbox, startSandbox } from './server';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ apiPort: 0, shopPort: 0 });
});
afterAll(() => sandbox.close());
afterEach(() => post('/__sandbox/reset'));

interface Reply {
  status: number;
  headers: NodeJS.Dict<string | string[]>;
  text: string;
}

function send(method: string, path: string, headers: Record<string, string> = {}, body = ''): Promise<Reply> {
  return new Promise((resolve, reject) => {
    const call = request({ host: '127.0.0.1', port: sandbox.apiPort, method, path, headers }, reply => {
      const parts: Buffer[] = [];
      reply.on('data', part => parts.push(part));
      reply.on('end', () => resolve({ status: reply.statusCode ?? 0, headers: reply.headers, text: Buffer.concat(parts).toString() }));
    });
    call.on('error', reject);
    call.end(body);
  });
}

const post = (path: string, body: unknown = {}) => send('POST', path, { 'Content-Type': 'application/json' }, JSON.stringify(body));

const md5 = (text: string) => createHash('md5').update(`${settings.tenantHash}${text}${settings.tenantHash}`).digest('hex');

/** `signed` is the text that the sender signs, `query` what it sends. */
function signedGet(path: string, query = 'timestamp=1', signed = query, headers: Record<string, string> = {}) {
  return send('GET', `${path}?${query}`, { sign: md5(signed), ...headers });
}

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
  const replies = await Promise.all([
    signedGet('/config/index'),
    signedGet('/config/index', 'timestamp=1', 'timestamp=2'),
    signedGet('/ucenter'),
    signedGet('/no/such/path'),
  ]);
  expect(replies.map(reply => JSON.parse(reply.text).code)).toEqual([200, 400, 401, 404]);
  for (const reply of replies) expect(reply.headers['access-control-allow-origin']).toBe('*');
});

test('encrypted replies', async () => {
  await post('/__sandbox/encrypt', { on: true });
  const reply = await signedGet('/area/city-info');
  expect(reply.headers['x-api-encrypt']).toBe('true');
  const decipher = createDecipheriv('aes-128-cbc', settings.tenantHash, settings.cipherVector);
  expect(JSON.parse(decipher.update(reply.text, 'base64', 'utf8') + decipher.final('utf8')).code).toBe(200);
});

test('a path fails as told and as often as told, whatever the preflight', async () => {
  await post('/__sandbox/fail', { path: '/config/index', status: 503 });
  await post('/__sandbox/fail', { path: '/config/index', drop: true });
  expect((await send('OPTIONS', '/config/index')).status).toBe(204);
  const failed = await signedGet('/config/index');
  expect([failed.status, failed.headers['access-control-allow-origin']]).toEqual([503, '*']);
  await expect(signedGet('/config/index')).rejects.toThrow();
  expect((await signedGet('/config/index')).status).toBe(200);
});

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

test('a new user signs in, sets a payment password and opens a shop', async () => {
  let token = '';
  /** The fields must stand in the order in which they are signed. */
  const call = async (path: string, fields: Record<string, string>) => {
    const pairs = Object.entries(fields);
    const headers = {
      'X-Api-Key': token,
      'Content-Type': 'application/x-www-form-urlencoded',
      sign: md5(pairs.map(pair => pair.join('=')).join('&')),
    };
    const get = path === '/user/set-pay-password';
    const text = new URLSearchParams(fields).toString();
    const reply = get ? await send('GET', `${path}?${text}`, headers) : await send('POST', path, headers, text);
    return reply.headers['x-api-encrypt'] ? reply.text : JSON.parse(reply.text);
  };
  const login = { category: 'sms_code', mobile: '13912345678' };
  expect((await call('/auth/login', { ...login, sms_code: '0000' })).message).toEqual({ sms_code: '验证码错误' });
  const entry = { ...login, sms_code: '1234' };
  expect((await call('/auth/login', entry)).code).toBe(4001);
  expect((await call('/user/register', entry)).message).toEqual({ invite_code: '请输入邀请码' });
  const invited = { category: 'sms_code', invite_code: 'A1B2C3', mobile: login.mobile, sms_code: '1234' };
  token = (await call('/user/register', invited)).data.api_token;
  expect((await call('/maker/shop/main', {})).data.step).toBe(1);

  const order = { amount: '299.00', goods_id: '9102', method: '1', order_id: '', password: '123456', pay_type: '', type: '2' };
  const { order_id } = (await call('/maker/enter/place', order)).data;
  expect((await call('/maker/enter/see-order', {})).data.order).toBe(1);
  const pay = { ...order, order_id: String(order_id) };
  expect((await call('/maker/enter/place', pay)).message).toBe('请先设置支付密码');
  await call('/user/set-pay-password', { pay_password: '123456', sms_code: '1234' });
  expect((await call('/maker/enter/place', pay)).message).toBe('余额不足');

  // By Alipay: the order text is no envelope and always travels encrypted.
  expect(typeof (await call('/maker/enter/place', { ...pay, method: '2', pay_type: '1' }))).toBe('string');
  expect((await call('/maker/shop/main', {})).data).toMatchObject({ step: 2, type: 2 });
});
