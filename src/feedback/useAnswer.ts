import { noop } from '~/config/constants';
import { useScreen } from '~/core/useScreen';
import { Toast } from './Toast';
import { underLoading } from './underLoading';
import { useAsyncLock } from './useAsyncLock';

/**
 * Sends a form or another request once: behind the busy overlay, one thing at a time, with a failure as a toast.
 * `goOn` is skipped when the user has gone elsewhere meanwhile, even to a screen above this one. What must follow in any
 * case, as events and the closing of a saved form, belongs into `ask`.
 */
export function useAnswer() {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  return <T>(ask: () => Promise<T>, goOn: (answer: T) => unknown = noop) =>
    runOnce(async () => {
      try {
        const answer = await underLoading(ask());
        if (screen.isOnTop()) await goOn(answer);
      } catch (error) {
        Toast.errorHandle(error);
      }
    });
}
