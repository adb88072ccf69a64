import type { ApiError } from './types';

/**
 * Calls `tell` however a change ends. Made: what shows it is out of date. Refused: it was about something that has changed
 * meanwhile. No answer: the server may have made it all the same.
 */
export async function tellOfChange<T>(request: Promise<T>, tell: () => unknown): Promise<T> {
  try {
    const answer = await request;
    tell();
    return answer;
  } catch (error) {
    // 401: nobody is signed in any more who could be told.
    if (Number((error as ApiError).code) !== 401) tell();
    throw error;
  }
}
