import { Loading } from './Loading';

/** Shows the busy overlay until the answer is here. */
export async function underLoading<T>(answer: Promise<T>) {
  Loading.show();
  try {
    return await answer;
  } finally {
    Loading.hide();
  }
}
