import type { KeyValue } from './keyValue/types';

/** Texts in the browser's own storage under a prefix; in memory where there is none (tests, blocked storage). */
export function webStore(prefix: string): KeyValue {
  const memory = new Map<string, string>();
  let storage: Storage | undefined;
  try {
    storage = globalThis.localStorage;
  } catch {
    // Reading the property throws when the user blocks storage.
  }
  return {
    get: async key => (storage ? storage.getItem(prefix + key) : (memory.get(key) ?? null)),
    async set(key, text) {
      if (storage) storage.setItem(prefix + key, text);
      else memory.set(key, text);
    },
    async remove(key) {
      if (storage) storage.removeItem(prefix + key);
      else memory.delete(key);
    },
  };
}
