import type { AxiosRequestConfig } from 'axios';

/** Parameters of a call: texts, numbers, booleans, null, and lists or records of them. */
export type Params = object;

/** Headers of a call. `needDecrypt` false asks for the decrypted reply text itself. */
export interface CallHeaders {
  needDecrypt?: boolean;
  [name: string]: string | number | boolean | undefined;
}

export interface RequestOptions extends Omit<AxiosRequestConfig, 'url' | 'method' | 'data' | 'headers' | 'params'> {
  /** Show the loading overlay while the call runs. */
  loading?: unknown;
  /** Replaces the server's address. */
  baseURL?: string;
  headers?: CallHeaders;
  /** Of a `get`: replaces the parameters. */
  params?: Params;
}

/** The servers' reply body. */
export interface ApiEnvelope<T = unknown> {
  code: number | string;
  data?: T;
  /** A text, or one text for each failing field. */
  message?: string | Record<string, string> | string[];
  result?: T;
}

/** What every failed call rejects with; `message` is ready to show. */
export interface ApiError {
  code?: number | string;
  message: string;
  /** There was no reply at all, so the server may still be at work on the call. */
  mayStillRun?: boolean;
  data?: unknown;
  result?: unknown;
}
