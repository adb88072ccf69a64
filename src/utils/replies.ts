import { isNil, isRecord } from './checks';

/** The list that a reply should hold at this place; empty when the server sent something else. */
export function listOf<T>(value: readonly T[] | null | undefined): T[];
export function listOf<T = unknown>(value: unknown): T[];
export function listOf(value: unknown) {
  return Array.isArray(value) ? value : [];
}

function fieldOf(value: unknown, fallback: unknown): unknown {
  if (isRecord(fallback)) return recordOf(value, fallback);
  if (Array.isArray(fallback)) return Array.isArray(value) ? value : [...fallback];
  if (isNil(fallback)) return value ?? fallback;
  return isNil(value) || typeof value === 'object' ? fallback : value;
}

/**
 * The record that a reply should hold at this place; the servers send an empty one as an empty list. A field that is
 * missing, null or of another kind (record, list, plain value) than its default gets the default, and so do those of
 * records within it. Give a default to all that can't be read as `undefined`. Numbers sent as text stay texts.
 */
export function recordOf<T extends object>(value: unknown, defaults: Partial<T> = {}): T {
  const record = isRecord(value) ? value : {};
  const fields = Object.entries(defaults).map(([name, fallback]) => [name, fieldOf(record[name], fallback)]);
  return { ...record, ...Object.fromEntries(fields) } as T;
}

/** What a field holds that some answers carry as JSON text and others as it is; nothing when the text can't be read. */
export function fromJson(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
}

/** A switch that some answers send as true, others as 1 or "1". */
export const isOn = (value: unknown) => value === true || Number(value) === 1;

/** The same code comes as text from one path and as a number from another. */
export const withCodes = <T extends object>(record: T, names: readonly (keyof T)[]): T => {
  const codes = names.flatMap(name => {
    const value = record[name];
    return typeof value === 'string' && value.trim() !== '' && Number.isFinite(Number(value)) ? [[name, Number(value)]] : [];
  });
  return { ...record, ...Object.fromEntries(codes) };
};

type Kind = 'code' | 'number' | 'flag';
type Kinds<T> = { [Name in keyof T]?: Kind };

const readers: Record<Kind, (value: unknown) => unknown> = {
  code: value => String(value ?? ''),
  number: value => (Number.isFinite(Number(value)) ? Number(value) : 0),
  flag: value => value === true || value === 'true' || Number(value) > 0,
};

/** Fields by kind: the same one comes as a number from one path and as a text from another. */
export const typed = <T extends object>(record: T, kinds: Kinds<T>): T => {
  const fields = Object.entries(kinds).map(([name, kind]) => [name, readers[kind as Kind](record[name as keyof T])]);
  return { ...record, ...Object.fromEntries(fields) };
};

/** Refuses an answer without the record that a detail screen is about, with this message. */
export const foundOr = (message: string) => (answer: unknown) => {
  if (!isRecord(answer) || !answer.id) throw { message };
  return answer;
};
