/** Drops calls made while `fn` runs and for 300 ms after it, so that a double tap acts once. Failures resolve undefined. */
export function withAsyncLock<A extends unknown[], R>(fn: (...args: A) => R | Promise<R>) {
  let busy = false;
  return async (...args: A): Promise<R | undefined> => {
    if (busy) return undefined;
    busy = true;
    try {
      return await fn(...args);
    } catch {
      return undefined;
    } finally {
      setTimeout(() => {
        busy = false;
      }, 300);
    }
  };
}
