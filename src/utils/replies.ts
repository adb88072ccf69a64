import { isNil, isRecord } from './checks';

/** The list that a reply should hold at this place; empty when the server sent something else. */
export function listOf<T>(value: readonly T[] | null | undefined): T[];
export function listOf<T = unknown>(value: unknown): T[];
export function listOf(value: unknown) {
  return Array.isArray(value) ? value : [];
}

function fieldOf(value: unknown, fallback: unknown): unknown {
  if (isNil(value)) return fallback;
  if (isNil(fallback)) return value;
  if (isRecord(fallback)) return recordOf(value, fallback);
  return Array.isArray(value) === Array.isArray(fallback) && !isRecord(value) ? value : fallback;
}

/**
 * The record that a reply should hold at this place. A field that is missing, null or of another kind (record, list,
 * plain value) than its default gets the default, and so do those of records within it. The servers send an empty record
 * as an empty list, and numbers often as text: those stay.
 */
export function recordOf<T extends object>(value: unknown, defaults: T): T {
  const record = isRecord(value) ? value : {};
  const fields = Object.entries(defaults).map(([name, fallback]) => [name, fieldOf(record[name], fallback)]);
  return { ...record, ...Object.fromEntries(fields) } as T;
}
