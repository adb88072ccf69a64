import { keyValue } from '~/host/keyValue';
import { isRecord } from './checks';

/** The last operation of each key. Operations on one key run in turn, else a read-and-write pair would lose an entry. */
const queues = new Map<string, Promise<unknown>>();

/** Runs the operation when the earlier ones on the key are done. It never rejects: a failure resolves undefined. */
function enqueue<T>(key: string, operation: () => Promise<T>): Promise<T | undefined> {
  const result = (queues.get(key) ?? Promise.resolve()).then(operation).catch(() => undefined);
  queues.set(key, result);
  void result.then(() => {
    if (queues.get(key) === result) queues.delete(key);
  });
  return result;
}

/** The stored value; undefined when its text can't be read. A failing store rejects, so that nothing is written over it. */
async function read(key: string): Promise<unknown> {
  const text = await keyValue.get(key);
  if (text === null) return null;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

const write = (key: string, value: unknown) => keyValue.set(key, JSON.stringify(value));

function change<T>(key: string, merge: (stored: T[]) => T[]) {
  return enqueue(key, async () => {
    const stored = await read(key);
    const list = [...new Set(merge(Array.isArray(stored) ? stored : []))];
    await write(key, list);
    return list;
  });
}

/** JSON values in the phone's key-value store. No operation ever rejects. */
export const Storage = {
  /** null: nothing is stored; undefined: it can't be read. */
  get: <T = unknown>(key: string) => enqueue(key, () => read(key) as Promise<T | null | undefined>),

  /** Resolves with whether the value was written. */
  async set(key: string, value: unknown) {
    const written = enqueue(key, async () => {
      await write(key, value);
      return true;
    });
    return (await written) === true;
  },

  /** A text replaces the stored value; a record is laid over the stored record's fields. */
  async update(key: string, value: string | object) {
    await enqueue(key, async () => {
      if (typeof value === 'string') return write(key, value);
      const stored = await read(key);
      return write(key, { ...(isRecord(stored) ? stored : {}), ...value });
    });
  },

  async delete(key: string) {
    await enqueue(key, () => keyValue.remove(key));
  },

  /** Adds the items at the end of the stored list, without repeats. Resolves with the new list. */
  push: <T>(key: string, ...items: T[]) => change<T>(key, stored => [...stored, ...items]),

  /** As `push`, but in front: a text that is already in the list moves to the front. */
  unshift: <T>(key: string, ...items: T[]) => change<T>(key, stored => [...items, ...stored]),
};
