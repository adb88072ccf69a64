import { Hono } from 'hono';
import type { State } from '../state';

export function pageRoutes(_state: State) {
  return new Hono();
}
