/*
 * Tests apiClient from the call to its settled promise, with `fakeServer` in place of the network.
 * It takes a function that makes the reply and returns the list of requests received. That
 * function runs while a call is under way, so tests change the session, the route stack or the
 * clock inside it. Navigation, loading and toasts are mocked, and their recorded calls show what a
 * failure did to the app.
 */
import axios, { AxiosError } from 'axios';
import { settings } from '~/config/settings';
import { appStore } from '~/core/appStore';
import { merchantSession } from '~/core/merchantSession';
import { navigationRef } from '~/core/navigationRef';
import { navigationService } from '~/core/navigationService';
import { Loading } from '~/feedback/Loading';
import { openDialog } from '~/feedback/openDialog';
import { Toast } from '~/feedback/Toast';
import { encrypt, expectedSign, parseForm } from '../../sandbox/protocol';
import { alipayText } from './alipayText';
import { apiClient } from './apiClient';
import { fakeServer, reply } from './fakeServer';

jest.mock('~/host/files', () => ({ files: { formFile: async () => new Blob(['picture']) } }));
// Jest hoists these mocks above the imports, so apiClient already gets the mocked navigation when
// it loads.
jest.mock('~/core/navigationService', () => ({ navigationService: { resetMain: jest.fn(), openScreen: jest.fn() } }));
const show = jest.spyOn(Loading, 'show').mockImplementation();
const hide = jest.spyOn(Loading, 'hide').mockImplementation();
const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();

/** These routes are open, the last one on top. */
const onScreen = (...names: string[]) =>
  ({ isReady: () => true, getRootState: () => ({ routes: names.map(name => ({ name, key: name })) }) }) as never;

beforeEach(() => {
  // This drops the recorded calls but keeps the implementations, so the spies above stay silent in
  // every test.
  jest.clearAllMocks();
  navigationRef.current = onScreen('App');
  // The mock moves the route stack as well, so a call refused after the reset finds the sign-in on
  // top.
  jest.mocked(navigationService.resetMain).mockImplementation(() => {
    navigationRef.current = onScreen('phoneLogin');
  });
  appStore.token = 'session';
});

/**
 * Turns both outcomes into a value: the error itself, or the result under `resolved`. A call that
 * succeeds where an error is expected therefore fails the comparison and can't pass unnoticed.
 */
const failure = (result: Promise<unknown>) =>
  result.then(
    value => ({ resolved: value }),
    error => error,
  );

describe('a signed call', () => {
  // Each field is an edge case of the form encoding: text with an ampersand and Chinese
  // characters, keys that share a beginning, empty containers, undefined, null, and nested keys
  // out of order. The list is long enough for its indexes to pass 10, where sorting as text and as
  // numbers differ.
  const params = {
    name: '春茶 & 桂花',
    a: 1,
    a2: true,
    ids: [],
    gone: undefined,
    nothing: null,
    filter: { b: 2, a: 1, none: {} },
    list: ['y', 'x', ...Array(25).fill('z')],
  };

  // The last row passes the fields in the config's `params`, beside a separate second argument,
  // and must meet the same expectations.
  it.each([
    ['post', async () => apiClient.post('o2o/search', params)],
    ['get', async () => apiClient.get('/o2o/search', params)],
    ['get', async () => apiClient.get('/o2o/search', { other: 1 }, { params })],
  ])('sends by %s exactly what it signs', async (method, call) => {
    const sent = fakeServer(() => reply('value'));
    expect(await call()).toBe('value');
    const [request] = sent;
    // The sign is worked out again from the text that was sent, not from `params`, so any
    // difference between what is signed and what is sent shows up.
    const text = method === 'post' ? String(request?.body) : String(request?.query);
    const received = parseForm(text);
    // The path comes with and without a leading slash, and both must give the same address.
    expect(request).toMatchObject({ method, url: `${settings.baseUrl}/o2o/search` });
    expect(request?.headers).toMatchObject({
      sign: expectedSign(received),
      needDecrypt: 'true',
      'X-Api-Key': 'session',
      platform: 'android',
      appversion: settings.browserAppVersion,
    });
    // Numbers and booleans arrive as text, null and empty containers as an empty value; undefined
    // isn't sent at all.
    expect(received).toMatchObject({ name: '春茶 & 桂花', a: '1', a2: 'true', ids: '', nothing: '', filter: { a: '1', b: '2', none: '' } });
    // Two letters and 25 fillers make 27.
    expect(received.list).toHaveLength(27);
    expect(received).not.toHaveProperty('gone');
    // The timestamp counts seconds, not milliseconds.
    expect(Math.abs(Number(received.timestamp) - Date.now() / 1000)).toBeLessThan(5);
    expect(Number(received.oncestr)).toBeLessThanOrEqual(1_000_000);
    if (method === 'post') expect(request?.headers['Content-Type']).toBe('application/x-www-form-urlencoded');
  });

  // The header must be there even without a session: a missing one would read as undefined and
  // fail.
  it('carries an empty key when signed out', async () => {
    appStore.token = '';
    const sent = fakeServer(() => reply(null));
    await apiClient.get('/config/index');
    expect(sent[0]?.headers['X-Api-Key']).toBe('');
  });
});

// Another `baseURL` makes the call a partner's. The reply is really encrypted and marked as such,
// so getting the same text back proves that the client left it alone.
it('tells a partner nothing of the session and never decrypts its reply', async () => {
  const text = encrypt('{"code":200,"data":1}');
  const sent = fakeServer(() => ({ headers: { 'x-api-encrypt': 'true' }, body: text }));
  const config = { baseURL: settings.partners.fuel.apiUrl, headers: { 'X-Partner': 'yes' } };
  expect(await apiClient.post('/secret', { app: 'a' }, config)).toBe(text);
  // The body is compared whole: "app=a" also shows that no timestamp or `oncestr` was added.
  expect(sent[0]).toMatchObject({ url: `${settings.partners.fuel.apiUrl}/secret`, body: 'app=a', headers: { 'X-Partner': 'yes' } });
  // Two checks, because a negated `arrayContaining` with both names would pass as soon as one of
  // them was absent.
  expect(Object.keys(sent[0]?.headers ?? {})).not.toEqual(expect.arrayContaining(['sign']));
  expect(Object.keys(sent[0]?.headers ?? {})).not.toEqual(expect.arrayContaining(['X-Api-Key']));
});

// Each row holds a name, the body and the outcome. An envelope resolves with its data only for the
// numbers 200 and 10000, so "200" as text rejects. A `result` wins over the code: 500 with result
// "yes" resolves to "yes". A record without an envelope passes through unchanged, and messages for
// several fields are joined by line breaks.
it.each([
  ['code 200', { code: 200, data: [1] }, { resolved: [1] }],
  ['code 10000', { code: 10000, data: 5 }, { resolved: 5 }],
  ['a result, whatever the code', { code: 500, message: 'no', result: 'yes' }, { resolved: 'yes' }],
  ['no envelope', { list: [] }, { resolved: { list: [] } }],
  ['an empty body', '', { resolved: '' }],
  ['a code sent as text', { code: '200', data: 1, message: 'm' }, { code: '200', data: 1, message: 'm' }],
  ["a gateway's page", '\n<html>502</html>', { code: '500', message: '服务器异常' }],
  ['a message', { code: 4001, data: null, message: '请绑定手机' }, { code: 4001, data: null, message: '请绑定手机' }],
  ['a message for each field', { code: 422, message: { a: '名称不能为空', b: '手机号错误' } }, { message: '名称不能为空\n手机号错误' }],
  ['no message', { code: 500 }, { message: '' }],
])('settles a reply with %s', async (_, body, expected) => {
  fakeServer(() => ({ body }));
  expect(await failure(apiClient.get('/any'))).toEqual(expected);
});

describe('an encrypted reply', () => {
  const encrypted = (text: string) => fakeServer(() => ({ headers: { 'X-Api-Encrypt': 'true' }, body: encrypt(text) }));

  it('is decrypted and unwrapped', async () => {
    encrypted('{"code":200,"data":"禾珠"}');
    expect(await apiClient.get('/any')).toBe('禾珠');
  });

  // `needDecrypt: false` still gives the decrypted text here; what it skips is the unwrapping, so
  // even code 500 resolves. `alipayText` can then look for a refusal in such a text.
  it('is handed on as text when asked', async () => {
    encrypted('{"code":500,"message":"no"}');
    expect(await apiClient.post('/pay', {}, {}, { needDecrypt: false })).toBe('{"code":500,"message":"no"}');
  });

  // The decryption itself succeeds, but a text that is no JSON must reject and not reach the
  // caller as data.
  it('rejects when it cannot be read', async () => {
    encrypted('not JSON');
    await expect(apiClient.get('/any')).rejects.toThrow();
  });
});

// Only a refusal changes the outcome. The envelope with code 200 comes back as the same text,
// without its `data` taken out.
it.each([
  ['an order', 'app_id=1&sign=x', { resolved: 'app_id=1&sign=x' }],
  ['a refusal', '{"code":500,"message":"余额不足"}', { code: 500, message: '余额不足' }],
  ['an envelope that succeeded', '{"code":200,"data":"x"}', { resolved: '{"code":200,"data":"x"}' }],
])('recognises %s in the text for Alipay', async (_, text, expected) => {
  // Run inside `then`, so that what `alipayText` throws becomes a rejection that `failure` can
  // read.
  expect(await failure(Promise.resolve(text).then(alipayText))).toEqual(expected);
});

describe('code 401', () => {
  const expired = () => fakeServer(() => ({ body: { code: 401, message: '登录已失效' } }));

  // The columns are the token, whether the one-tap login is showing, the message and the number of
  // resets. The server's message stands when there was a session; a signed-out user gets the app's
  // own. Under the one-tap login the session is cleared all the same, but without a reset or a
  // toast.
  it.each([
    ['in a session', 'session', false, '登录已失效', 1],
    ['signed out', '', false, '您当前未登陆，请前往登陆', 1],
    ['under the one-tap login', 'session', true, '登录已失效', 0],
  ])('ends the session: %s', async (_, token, hasShowSyLogin, message, resets) => {
    Object.assign(appStore, { token, hasShowSyLogin, shopToken: 'kept' });
    merchantSession.ofRun = 'run';
    expired();
    expect(await failure(apiClient.get('/ucenter'))).toMatchObject({ code: 401, message });
    expect([appStore.token, appStore.shopToken, merchantSession.ofRun]).toEqual(['', '', '']);
    expect(navigationService.resetMain).toHaveBeenCalledTimes(resets);
    expect(toast.mock.calls).toMatchObject(resets ? [[{ message }]] : []);
    // `beforeEach` doesn't touch this flag, so it is put back for the tests that follow.
    appStore.hasShowSyLogin = false;
  });
});

// Each row gives the routes at the call, the routes when the refusal arrives, and the way: "reset"
// for `resetMain`, a route's name for `openScreen`, empty for neither. A visitor who has changed
// pages meanwhile, is signing in or reads the agreements stays put. From `messagemain` above
// `phoneLogin` and `register` the way leads to `register`, the nearest sign-in page below.
it.each([
  ['at home', ['App'], ['App'], 'reset'],
  ['who has come to the sign-in since', ['App'], ['phoneLogin'], ''],
  ['who has left it since', ['phoneLogin'], ['App'], ''],
  ['who is signing in', ['phoneLogin', 'register'], ['phoneLogin', 'register'], ''],
  ['on a page above it', ['phoneLogin', 'register', 'messagemain'], ['phoneLogin', 'register', 'messagemain'], 'register'],
  ['who has gone on to another page above it', ['phoneLogin', 'messagemain'], ['phoneLogin', 'messagemain', 'search'], ''],
  ['who reads the agreements', ['phoneLogin', 'linker'], ['phoneLogin', 'linker'], ''],
])('leads a visitor %s to the sign-in or not', async (_, before, after, way) => {
  appStore.token = '';
  navigationRef.current = onScreen(...before);
  fakeServer(() => {
    navigationRef.current = onScreen(...after);
    return { body: { code: 401, message: '请登录' } };
  });
  const message = '您当前未登陆，请前往登陆';
  expect(await failure(apiClient.get('/ucenter'))).toMatchObject({ code: 401, message });
  expect(navigationService.resetMain).toHaveBeenCalledTimes(way === 'reset' ? 1 : 0);
  expect(jest.mocked(navigationService.openScreen).mock.calls).toEqual(way && way !== 'reset' ? [[way]] : []);
  expect(toast.mock.calls).toMatchObject(way ? [[{ message }]] : []);
});

it('ends a session once, however many of its calls are refused, and takes its questions along', async () => {
  appStore.token = 'session';
  // An ordinary question closes with the session, while `outlivesSession` keeps a dialog open.
  const question = openDialog.confirm({ contentText: '确认取消本次评论' });
  const update = openDialog.open({ title: '发现新版本', outlivesSession: true });
  fakeServer(() => ({ body: { code: 401, message: '登录已失效' } }));
  // Both calls start before either is awaited, so both belong to the same session. Each rejects
  // with the message, but only one reset may follow.
  const calls = [apiClient.get('/ucenter'), apiClient.get('/ucenter/wallet')];
  for (const call of calls) expect(await failure(call)).toMatchObject({ message: '登录已失效' });
  expect(navigationService.resetMain).toHaveBeenCalledTimes(1);
  expect([question.isOpen, update.isOpen]).toEqual([false, true]);
  // Nothing else closes this dialog, and it would stay open into later tests.
  update.destroy();
});

// The user changes while the request is under way. Data and refusal alike then reject with an
// empty message, and the refusal must not end the second user's session.
it.each([
  ['data', reply('甲')],
  ['a refusal', { body: { code: 401, message: '登录已失效' } }],
])('keeps a late answer to the last user from the next one: %s', async (_, answer) => {
  appStore.token = 'first';
  fakeServer(() => {
    appStore.token = 'second';
    return answer;
  });
  expect(await failure(apiClient.get('/ucenter'))).toEqual({ message: '' });
  expect(appStore.token).toBe('second');
  expect(navigationService.resetMain).not.toHaveBeenCalled();
});

describe('without a reply', () => {
  // Only a missing connection takes `startStep` from 4 to 0 and sets the load error. `mayStillRun`
  // marks the failures without any reply, where the server may have received the call; a 502 is a
  // reply and lacks it.
  it.each([
    ['no connection', new AxiosError('Network Error', AxiosError.ERR_NETWORK), '网络请求失败，请检查您的网络设置', 0, true],
    ['a time-out', new AxiosError('timeout of 5000ms exceeded', AxiosError.ECONNABORTED), '网络不佳，请稍后再试', 4, true],
    ['an HTTP error', { status: 502, body: '<html>' }, '服务器异常', 4, false],
  ])('tells %s apart', async (_, answer, message, startStep, mayStillRun) => {
    appStore.startStep = 4;
    appStore.changeLoadConf({ init: true, error: false });
    fakeServer(() => answer);
    expect(await failure(apiClient.get('/any', {}, { loading: true }))).toEqual({
      code: '500',
      message,
      ...(mayStillRun && { mayStillRun }),
    });
    expect(appStore).toMatchObject({ startStep, loadConf: { init: true, error: startStep === 0 } });
    // The loading sign is hidden exactly once after a failure too; otherwise it would stay on the
    // screen.
    expect([show.mock.calls.length, hide.mock.calls.length]).toEqual([1, 1]);
  });

  it('takes what Android calls a lost network for the time-out that it is', async () => {
    appStore.startStep = 4;
    // The clock stands at 0 and jumps to 5001 ms before the error arrives. The elapsed time
    // decides, not the error's code: the same error without the jump counts as no connection in
    // the table above.
    const now = jest.spyOn(Date, 'now').mockReturnValue(0);
    fakeServer(() => {
      now.mockReturnValue(5001);
      return new AxiosError('Network Error', AxiosError.ERR_NETWORK);
    });
    expect(await failure(apiClient.get('/any'))).toEqual({ code: '500', message: '网络不佳，请稍后再试', mayStillRun: true });
    expect(appStore.startStep).toBe(4);
    // Clearing mocks keeps a fixed return value, so without this the clock would stand still for
    // later tests.
    now.mockRestore();
  });

  // A cancelled call rejects with axios's own cancellation, which `axios.isCancel` recognises, and
  // not with a code and message. The start step stays as it was, but the loading sign still has to
  // go.
  it('leaves a cancelled call to its caller', async () => {
    appStore.startStep = 4;
    const source = axios.CancelToken.source();
    fakeServer(() => {
      source.cancel('typed on');
      return reply(1);
    });
    const error = await failure(apiClient.get('/any', {}, { cancelToken: source.token, loading: true }));
    expect(axios.isCancel(error)).toBe(true);
    expect(appStore.startStep).toBe(4);
    expect(hide).toHaveBeenCalledTimes(1);
  });
});

it('uploads a picture unsigned and leaves the type to the form', async () => {
  const sent = fakeServer(() => reply({ url: 'x' }));
  await apiClient.uploadImage('/maker/upload/image', '/photo.jpg');
  const [request] = sent;
  expect(request?.body).toBeInstanceOf(FormData);
  expect(request?.headers).toMatchObject({ 'X-Api-Key': 'session', needDecrypt: 'true' });
  expect(request?.headers).not.toHaveProperty('sign');
  // A multipart type needs the boundary that separates the parts, and only whoever encodes the
  // form knows it. The bare type would leave the server unable to split the body.
  expect(request?.headers['Content-Type']).not.toBe('multipart/form-data');
});
