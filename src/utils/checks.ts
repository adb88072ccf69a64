/*
 * Small tests of the platform and of values; `isNil`, `isNumber` and `isRecord` also narrow the
 * type for the caller.
 */
import { hostApp } from '~/host/app';

export const isAndroid = hostApp.os === 'android';

export const isNil = (value: unknown): value is null | undefined => value === null || value === undefined;

/** A 0 is a value. */
export const isEmpty = (value: unknown) => isNil(value) || value === '';

/**
 * NaN passes too.
 */
export const isNumber = (value: unknown): value is number => typeof value === 'number';

/**
 * Class instances such as a `Date` count as records too.
 */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
