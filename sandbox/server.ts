/*
 * Runs two HTTP servers, one for the app's API and one for the merchants' side, over one shared
 * state, so what one changes the other sees at once. A request passes the cross-origin step, the
 * control routes and the queued failures before it reaches a route; this order of registration
 * matters. The route's wrapper reads the fields, checks the signature on the API server, finds the
 * user and shop, and calls the handler. Handlers return data or throw a Refusal, and both travel
 * as HTTP 200 with the real code in the body.
 */
import type { AddressInfo } from 'node:net';
import { createAdaptorServer, type HttpBindings, type ServerType } from '@hono/node-server';
import { type Context, Hono } from 'hono';
import { Call, type MerchantCall, PlainText, Refusal, type Routes } from './call';
import { controlRoutes } from './control';
import { encrypt, expectedSign, type Params, parseForm } from './protocol';
import { apiRoutes, shopRoutes } from './routes';
import { openLocalShops } from './routes/entry';
import { approveGoods } from './routes/merchantGoods';
import { pageRoutes } from './routes/pages';
import { State } from './state';

export interface SandboxOptions {
  /** 0 takes any free port. */
  apiPort: number;
  shopPort: number;
  log?: (line: string) => void;
}

/**
 * The ports are those really in use, which matters when 0 was asked for.
 */
export interface Sandbox {
  apiPort: number;
  shopPort: number;
  close(): Promise<void>;
}

type Env = { Bindings: HttpBindings };

/**
 * Browsers hide unlisted reply headers from scripts of other origins, so x-api-encrypt must be
 * exposed for a web client to know when to decrypt.
 */
const crossOrigin = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, OPTIONS',
  'Access-Control-Allow-Headers': 'sign, platform, appversion, X-Api-Key, needDecrypt, xLoading, Content-Type',
  'Access-Control-Expose-Headers': 'x-api-encrypt',
  'Access-Control-Max-Age': '600',
  'Timing-Allow-Origin': '*',
};

/**
 * Multipart bodies are reported as unsigned, and the caller then skips the signature check. A body
 * without a content type is read as a form.
 */
async function readRequest(c: Context<Env>): Promise<{ params: Params; files: Record<string, File>; signed: boolean }> {
  if (c.req.method === 'GET') return { params: parseForm(new URL(c.req.url).search), files: {}, signed: true };
  if (!c.req.header('content-type')?.startsWith('multipart/')) return { params: parseForm(await c.req.text()), files: {}, signed: true };
  const params: Params = {};
  const files: Record<string, File> = {};
  for (const [name, value] of Object.entries(await c.req.parseBody())) {
    if (value instanceof File) files[name] = value;
    else if (typeof value === 'string') params[name] = value;
  }
  return { params, files, signed: false };
}

function createApp(kind: 'api' | 'shop', state: State, log: (line: string) => void) {
  const app = new Hono<Env>();

  /** Sends a reply body with this server's address ("{origin}", without its scheme "{host}") filled in, encrypted when that is switched on. */
  const send = (c: Context<Env>, text: string, alwaysEncrypted = false) => {
    const { origin, host } = new URL(c.req.url);
    // Filled in before encryption, as the placeholders can't be found afterwards.
    const body = text.replaceAll('{origin}', origin).replaceAll('{host}', host);
    // The shop server never encrypts, not even replies marked as always encrypted.
    if (kind === 'shop' || !(alwaysEncrypted || state.encrypt)) {
      return c.body(body, 200, { 'Content-Type': 'application/json; charset=utf-8' });
    }
    return c.body(encrypt(body), 200, { 'Content-Type': 'text/plain; charset=utf-8', 'x-api-encrypt': 'true' });
  };
  const refuse = (c: Context<Env>, code: number, message: unknown) => send(c, JSON.stringify({ code, data: null, message }));

  app.use(async (c, next) => {
    // A preflight never uses up a failure that is meant for the call behind it.
    if (c.req.method === 'OPTIONS') return c.body(null, 204, crossOrigin);
    await next();
    // Set after the rest has run, so failures, refusals and unknown paths carry these headers too.
    for (const [name, value] of Object.entries(crossOrigin)) c.res.headers.set(name, value);
    log(`${kind} ${c.req.method} ${c.req.path} ${c.res.status}`);
  });

  // Mounted before the failures and the signature check, so tests can steer the sandbox without
  // signing.
  app.route('/__sandbox', controlRoutes(state));

  app.use(async (c, next) => {
    // Taking a failure uses up one of its times, even if the path doesn't exist.
    const failure = state.takeFailure(c.req.path);
    if (!failure) return next();
    if (failure.drop) {
      // The client sees a broken connection instead of a reply; the empty body only ends the
      // handling here.
      c.env.incoming.socket.destroy();
      return c.body(null);
    }
    // The handler runs with all its effects before its answer is replaced. Hono copies headers of
    // an earlier response onto a new one, so the old one is cleared first; otherwise x-api-encrypt
    // could end up on a plain reply.
    if (failure.isDone) {
      await next();
      c.res = undefined;
    }
    const body = { code: failure.code ?? failure.status, data: null, message: failure.message ?? '服务器开小差了，请稍后再试' };
    // A status of 503 is sent as a real HTTP 503. A failure with only a code, say 4001, goes out
    // as HTTP 200 with that code in the body.
    const isHttp = failure.status && failure.status !== 200;
    c.res = isHttp ? Response.json(body, { status: failure.status }) : refuse(c, body.code ?? 500, body.message);
  });

  const answer = (handler: (call: MerchantCall) => unknown, signedIn: boolean) => async (c: Context<Env>) => {
    const { params, files, signed } = await readRequest(c);
    // Must come before the two deletions below, since timestamp and oncestr are part of the signed
    // text but of no use to handlers.
    if (kind === 'api' && signed && c.req.header('sign') !== expectedSign(params)) return refuse(c, 400, '签名校验失败');
    delete params.timestamp;
    delete params.oncestr;
    const token = c.req.header('x-api-key') ?? '';
    // Reviews end by themselves, whoever looks first.
    openLocalShops(state);
    approveGoods(state);
    // A shop token leads to a session, and its mobile number to the user; an API token leads
    // straight to the user.
    const session = kind === 'shop' ? state.merchantSessions.get(token) : undefined;
    const user = kind === 'shop' ? state.users.get(session?.mobile ?? '') : state.userOf(token);
    const shop = session && state.merchantShop(session.shop_id);
    if (signedIn && !user) return refuse(c, 401, '登录已失效，请重新登录');
    try {
      // The cast hides that user and shop can be undefined on open routes; handlers there mustn't
      // count on them.
      const data = await handler(new Call(state, params, files, token, user, shop, session?.role) as MerchantCall);
      if (data instanceof PlainText) return send(c, data.text, true);
      return send(c, JSON.stringify({ code: 200, data: data ?? null, message: '' }));
    } catch (error) {
      // Anything but a Refusal is a programming error and goes on to onError, which logs the
      // stack.
      if (error instanceof Refusal) return refuse(c, error.code, error.reply);
      throw error;
    }
  };
  const register = ({ open = {}, signedIn = {}, merchant = {} }: Routes) => {
    // Merchant routes need a user as signed-in ones do; only the open table skips that check.
    for (const [needsUser, table] of [[false, open] as const, [true, signedIn] as const, [true, merchant] as const]) {
      for (const [route, handler] of Object.entries(table)) {
        const [method = '', path = ''] = route.split(' ');
        app.on(method, path, answer(handler as (call: MerchantCall) => unknown, needsUser));
      }
    }
  };
  for (const routes of kind === 'api' ? apiRoutes : shopRoutes) register(routes);
  app.route('/', pageRoutes(state));

  app.notFound(c => refuse(c, 404, '接口不存在'));
  app.onError((error, c) => {
    log(`${kind} ${c.req.method} ${c.req.path} failed: ${error.stack ?? error.message}`);
    return refuse(c, 500, '服务器异常');
  });
  return app;
}

function listen(server: ServerType, port: number): Promise<number> {
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => resolve((server.address() as AddressInfo).port));
  });
}

/**
 * Closing alone waits for idle keep-alive connections, so these are cut. It also resolves for a
 * server that never listened, as the callback ignores the error.
 */
function close(server: ServerType): Promise<void> {
  return new Promise(resolve => {
    server.close(() => resolve());
    if ('closeAllConnections' in server) server.closeAllConnections();
  });
}

/** Starts both servers over one shared state. Rejects with a readable sentence when a port is taken. */
export async function startSandbox({ apiPort, shopPort, log = () => {} }: SandboxOptions): Promise<Sandbox> {
  const state = new State();
  const api = createAdaptorServer({ fetch: createApp('api', state, log).fetch });
  const shop = createAdaptorServer({ fetch: createApp('shop', state, log).fetch });
  // Waits for both results, so that a server that did start can be closed and two taken ports are
  // reported together.
  const results = await Promise.allSettled([listen(api, apiPort), listen(shop, shopPort)]);
  const [apiResult, shopResult] = results;
  if (apiResult.status === 'fulfilled' && shopResult.status === 'fulfilled') {
    return { apiPort: apiResult.value, shopPort: shopResult.value, close: async () => void (await Promise.all([close(api), close(shop)])) };
  }
  await Promise.all([close(api), close(shop)]);
  const failed = results.flatMap((result, index) =>
    result.status === 'rejected' ? [{ port: [apiPort, shopPort][index], error: result.reason }] : [],
  );
  // An error other than a taken port is passed on as it is, because the sentence below would be
  // wrong for it.
  const other = failed.find(({ error }) => error.code !== 'EADDRINUSE');
  if (other) throw other.error;
  const ports = failed.length > 1 ? `ports ${apiPort} and ${shopPort} are` : `port ${failed[0]?.port} is`;
  throw new Error(`The sandbox server cannot start: ${ports} already in use. Stop the other program and try again.`);
}
