import type { ApiError } from './types';

/**
 * Calls `tell` when a change isn't confirmed. Refused: it was about something that has changed meanwhile. No answer: the
 * server may have made it all the same.
 */
export async function tellOfFailure<T>(request: Promise<T>, tell: () => unknown): Promise<T> {
  try {
    return await request;
  } catch (error) {
    // 401: nobody is signed in any more who could be told.
    if (Number((error as ApiError).code) !== 401) tell();
    throw error;
  }
}

/** Calls `tell` however a change ends: what shows it is out of date, or may be. */
export async function tellOfChange<T>(request: Promise<T>, tell: () => unknown): Promise<T> {
  const answer = await tellOfFailure(request, tell);
  tell();
  return answer;
}
