import type { ApiError } from './types';

/** A request that timed out is not repeated earlier: the server may carry it out late. */
const longestWork = 10_000;

/** How long the server may still be at work on a request that has failed, or whose answer is awaited. */
export function workLeft(sentAt: number, error?: unknown) {
  if (error && !(error as ApiError).mayStillRun) return 0;
  // The phone's clock may have been set back meanwhile.
  return Math.min(longestWork, Math.max(0, sentAt + longestWork - Date.now()));
}
