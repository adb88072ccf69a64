const doubleTap = 300;

/**
 * Drops calls made while `fn` runs and for 300 ms after it, so that a double tap acts once. Failures resolve undefined.
 * With `fromStart` the 300 ms count from the call: once longer work has ended, the next tap is meant.
 */
export function withAsyncLock<A extends unknown[], R>(fn: (...args: A) => R | Promise<R>, { fromStart = false } = {}) {
  let busy = false;
  return async (...args: A): Promise<R | undefined> => {
    if (busy) return undefined;
    busy = true;
    const start = Date.now();
    try {
      return await fn(...args);
    } catch {
      return undefined;
    } finally {
      const rest = fromStart ? start + doubleTap - Date.now() : doubleTap;
      const unlock = () => {
        busy = false;
      };
      if (rest > 0) setTimeout(unlock, rest);
      else unlock();
    }
  };
}
