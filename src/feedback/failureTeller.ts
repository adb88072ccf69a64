import { navigationRef } from '~/core/navigationRef';
import { topScreen } from '~/core/useScreen';
import { Toast } from './Toast';

/**
 * For loads: called as one begins, it returns what tells the user of a failure, unless they have gone on to another screen
 * by then.
 */
export function failureTeller() {
  const screen = topScreen();
  // While the app starts there is no screen yet to leave.
  const isStarting = !navigationRef.current?.isReady();
  return (error: unknown) => {
    if (isStarting || screen.isOnTop()) Toast.errorHandle(error);
  };
}
