import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { useAsyncLock } from '~/feedback/useAsyncLock';

/**
 * Asks the server behind the busy overlay, one thing at a time, and goes on with its answer unless the user has left the
 * screen meanwhile. A failure shows as a toast.
 */
export function useAnswer() {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  return <T>(ask: () => Promise<T>, goOn: (answer: T) => unknown) =>
    runOnce(async () => {
      try {
        const answer = await underLoading(ask());
        if (screen.isOnTop()) await goOn(answer);
      } catch (error) {
        Toast.errorHandle(error);
      }
    });
}
