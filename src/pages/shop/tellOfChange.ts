import { hasNoAnswer } from '~/http/hasNoAnswer';

/** Calls `tell` once the server has made a change, and also when its answer was lost: it may have made it all the same. */
export async function tellOfChange<T>(request: Promise<T>, tell: () => void): Promise<T> {
  try {
    const answer = await request;
    tell();
    return answer;
  } catch (error) {
    if (hasNoAnswer(error)) tell();
    throw error;
  }
}
