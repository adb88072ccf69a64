import { hostControl } from '~/host/control';
import type { Clipboard } from './types';

let copied = '';

const system = typeof document === 'undefined' ? undefined : navigator.clipboard;

/** Reading unasked would open the browser's permission prompt at start-up, and wait for its answer. */
async function mayRead() {
  const state = await navigator.permissions.query({ name: 'clipboard-read' as PermissionName });
  return state.state === 'granted';
}

export const clipboard: Clipboard = {
  async get() {
    const given = hostControl.call<string | undefined>('clipboard.get', [], undefined);
    if (given !== undefined) return given;
    try {
      if (system && (await mayRead())) return await system.readText();
    } catch {
      // Not known to this browser, or the page has no focus.
    }
    return copied;
  },
  async set(text) {
    copied = text;
    await system?.writeText(text).catch(() => {});
  },
};
