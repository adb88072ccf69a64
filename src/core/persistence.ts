import { autorun, runInAction } from 'mobx';
import { keyValue } from '~/host/keyValue';
import { secureStore } from '~/host/secureStore';
import { isRecord } from '~/utils/checks';

interface Conversion<V> {
  save(value: V): unknown;
  restore?(stored: V): V;
}

interface PersistedFields<S> {
  plain: (keyof S & string)[];
  converted: { [K in keyof S]?: Conversion<S[K]> };
  /** Texts that go to the phone's secure store instead. */
  secrets: (keyof S & string)[];
}

function parseRecord(text: string | null): Record<string, unknown> {
  try {
    const value: unknown = JSON.parse(text ?? '');
    return isRecord(value) ? value : {};
  } catch {
    return {};
  }
}

/** Writes in the order of the changes; of changes made while a write runs, only the last is written. */
function createWriter<T>(write: (value: T) => Promise<void>) {
  let next: { value: T } | undefined;
  let writing = false;
  return async (value: T) => {
    next = { value };
    if (writing) return;
    writing = true;
    while (next) {
      const { value: current } = next;
      next = undefined;
      await write(current).catch(() => {});
    }
    writing = false;
  };
}

export function createHydrate<S extends object>({ plain, converted, secrets }: PersistedFields<S>) {
  const conversions = converted as Record<string, Conversion<unknown> | undefined>;
  const fields = [...plain, ...Object.keys(converted)];

  async function restore(key: string, store: Record<string, unknown>) {
    const text = await keyValue.get(key).catch(() => undefined);
    // An iPhone's keychain outlives the app: without a record it was installed anew, perhaps for someone else.
    if (text === null) await Promise.all(secrets.map(name => secureStore.remove(name).catch(() => {})));
    const stored = parseRecord(text ?? null);
    const kept = await Promise.all(secrets.map(name => (text === null ? null : secureStore.get(name).catch(() => null))));
    // Earlier versions kept the secrets in the clear, beside the rest: take them over once.
    await Promise.all(
      secrets.map(async (name, i) => {
        const earlier = stored[name];
        if (kept[i] !== null || typeof earlier !== 'string' || !earlier) return;
        kept[i] = earlier;
        await secureStore.set(name, earlier).catch(() => {});
      }),
    );
    runInAction(() => {
      for (const name of fields) {
        if (!(name in stored)) continue;
        const value = stored[name];
        try {
          store[name] = conversions[name]?.restore ? conversions[name].restore(value) : value;
        } catch {
          // A damaged field keeps its default.
        }
      }
      secrets.forEach((name, i) => {
        if (kept[i]) store[name] = kept[i];
      });
    });
    return text ?? null;
  }

  function startSaving(key: string, store: Record<string, unknown>, savedText: string | null) {
    // Each field keeps its own JSON text, so that a new search word doesn't turn eight pages into text again.
    const texts = new Map<string, string>();
    let last = savedText;
    let started = false;
    const write = createWriter((text: string) => keyValue.set(key, text));
    const save = () => {
      const text = `{${[...texts].map(([name, json]) => `${JSON.stringify(name)}:${json}`).join(',')}}`;
      if (!started || text === last) return;
      last = text;
      void write(text);
    };
    for (const name of fields) {
      autorun(() => {
        const value = store[name];
        const json = JSON.stringify(conversions[name] ? conversions[name].save(value) : value);
        if (json === undefined) texts.delete(name);
        else texts.set(name, json);
        save();
      });
    }
    started = true;
    save();
    for (const name of secrets) {
      const writeSecret = createWriter((text: string) => (text ? secureStore.set(name, text) : secureStore.remove(name)));
      let first = true;
      autorun(() => {
        const text = String(store[name] ?? '');
        if (!first) void writeSecret(text);
        first = false;
      });
    }
  }

  return async (key: string, store: S) => {
    const record = store as Record<string, unknown>;
    startSaving(key, record, await restore(key, record));
  };
}
