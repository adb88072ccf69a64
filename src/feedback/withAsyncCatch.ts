import { Toast } from './Toast';

/** Shows a failure of `fn` as a toast instead of rejecting. */
export function withAsyncCatch<A extends unknown[], R>(fn: (...args: A) => R | Promise<R>) {
  return async (...args: A): Promise<R | undefined> => {
    try {
      return await fn(...args);
    } catch (error) {
      Toast.errorHandle(error);
      return undefined;
    }
  };
}
