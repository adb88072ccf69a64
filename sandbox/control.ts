/**
 * Development-only control. Every call is a POST with a JSON body:
 * - /__sandbox/fail {path, status?, code?, message?, delay?, drop?, times?}: what the next calls of a path meet.
 *   `status` is the HTTP status, `code` and `message` those of the envelope, `delay` in ms, `drop` cuts the
 *   connection, `times` is 1 by default. With `delay` alone the call then succeeds.
 * - /__sandbox/encrypt {on}: encrypts the replies of the API server.
 * - /__sandbox/config {…, tabs?}: laid over the answer of /config/index, for example {"loading": {"ad":
 *   {"screen_advert": 1}}}; `tabs` takes the place of the answer of /template/detail.
 * - /__sandbox/payments {arrive}: whether what users pay for orders in another app is paid. By default it is.
 * - /__sandbox/sales {later}: moves the times of all mall sales this many seconds on, so that one begins or ends at once.
 * - /__sandbox/order {id, …, refund?}: what merchants do with local-life orders. Lays fields over one, such as {"status":
 *   "30"} when it is shipped, {"lucky": {"process_status": 4}, "luckyUser": {"is_win": "1"}} for a draw, {"lines": [{"used":
 *   1}]} for a voucher; `refund` is laid over its refunds: {"status": 2, "refuse_reason": "已使用"}.
 * - /__sandbox/payout {channel?, account?}: through whom earnings are paid out (vezediri, alipay, qiying, salary_help), and
 *   the test user's account for both balances, such as {"withdraw_type": 2, "sign_status": 3}; null frees them.
 * - /__sandbox/reset: forgets all of this and every change that users made.
 */
import { Hono } from 'hono';
import { changeLocalOrder, currentLocalOrders } from './data/localOrders';
import { type Failure, type State, testMobile } from './state';
import type { Payout } from './user';

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null && !Array.isArray(value);

export function overlay(base: Record<string, unknown>, changes: Record<string, unknown>): Record<string, unknown> {
  const merged = { ...base };
  for (const [key, value] of Object.entries(changes)) {
    const old = merged[key];
    merged[key] = isRecord(old) && isRecord(value) ? overlay(old, value) : value;
  }
  return merged;
}

export function controlRoutes(state: State) {
  return new Hono()
    .post('/fail', async c => {
      const failure = await c.req.json<Partial<Failure>>();
      if (typeof failure.path !== 'string') return c.json({ error: 'path is missing' }, 400);
      state.failures.push({ times: 1, ...failure, path: failure.path });
      return c.json({ ok: true });
    })
    .post('/encrypt', async c => {
      state.encrypt = (await c.req.json<{ on?: boolean }>()).on === true;
      return c.json({ ok: true });
    })
    .post('/payments', async c => {
      state.paymentsArrive = (await c.req.json<{ arrive?: boolean }>()).arrive !== false;
      return c.json({ ok: true });
    })
    .post('/sales', async c => {
      state.since -= (await c.req.json<{ later?: number }>()).later ?? 0;
      return c.json({ ok: true });
    })
    .post('/order', async c => {
      const { id, lines = [], ...fields } = await c.req.json<{ id?: number; lines?: object[] }>();
      const orders = [...state.users.values()].flatMap(user => currentLocalOrders(user));
      const order = orders.find(item => item.id === id);
      if (!order) return c.json({ error: 'no such order' }, 404);
      for (const [index, line] of order.lines.entries()) Object.assign(line, lines[index]);
      changeLocalOrder(order, fields);
      return c.json({ ok: true });
    })
    .post('/payout', async c => {
      const { channel, account } = await c.req.json<{ channel?: string; account?: Payout | null }>();
      if (channel) state.payoutChannel = channel;
      const user = state.users.get(testMobile);
      if (user && account !== undefined) user.payouts = account ? { user: account, task: account } : {};
      return c.json({ ok: true });
    })
    .post('/config', async c => {
      const { tabs, ...config } = await c.req.json<Record<string, unknown>>();
      state.config = overlay(state.config, config);
      if (Array.isArray(tabs)) state.tabs = tabs;
      return c.json({ ok: true });
    })
    .post('/reset', c => {
      state.reset();
      return c.json({ ok: true });
    });
}
