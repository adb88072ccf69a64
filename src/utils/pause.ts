/**
 * Resolves with undefined after `time` milliseconds; the wait can't be cut short.
 */
export const pause = (time: number) => new Promise(done => setTimeout(done, time));
