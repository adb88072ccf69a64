/**
 * The development-only switches: POST /__sandbox/NAME with a JSON body. Those for the whole server stand here, the others
 * with the routes that they change.
 */
import { Hono } from 'hono';
import { type Control, Refusal } from './call';
import { apiRoutes, shopRoutes } from './routes';
import type { Failure, State } from './state';
import { now } from './time';

const generalControls = {
  /**
   * What the next calls of a path meet. `status` is the HTTP status, `code` and `message` those of the envelope, `drop`
   * cuts the connection, `times` is 1 by default. With `isDone` the call is carried out and only its answer is lost.
   */
  fail: (state: State, failure: Partial<Failure>) => {
    if (typeof failure.path !== 'string') throw new Refusal(400, 'path is missing');
    state.failures.push({ times: 1, ...failure, path: failure.path });
  },
  /** Encrypts the replies of the API server. */
  encrypt: (state: State, { on }: { on?: boolean }) => {
    state.encrypt = on === true;
  },
  /** Turns the clock of all sales to this many seconds after the reset, so that one begins or ends soon, however long the start took. */
  sales: (state: State, { at = 0 }: { at?: number }) => {
    state.since = now() - at;
  },
  /** Forgets all of this and every change that users made. */
  reset: (state: State) => state.reset(),
};

type ControlsOf<T> = T extends { controls: infer C } ? keyof C : never;
export type ControlName = keyof typeof generalControls | ControlsOf<(typeof apiRoutes)[number] | (typeof shopRoutes)[number]>;

export function controlRoutes(state: State) {
  const app = new Hono();
  const controls: Record<string, Control> = Object.assign({}, generalControls, ...[...apiRoutes, ...shopRoutes].map(readControls));
  for (const [name, control] of Object.entries(controls)) {
    app.post(`/${name}`, async c => {
      try {
        control(state, JSON.parse((await c.req.text()) || '{}') as never);
        return c.json({ ok: true });
      } catch (error) {
        if (error instanceof Refusal) return c.json({ error: error.message }, error.code === 404 ? 404 : 400);
        throw error;
      }
    });
  }
  return app;
}

const readControls = (routes: { controls?: Record<string, Control> }) => routes.controls;
