import { navigationRef } from '~/core/navigationRef';
import { merchantLoginWatch, signInWatch } from '~/core/signInWatch';
import { topScreen } from '~/core/useScreen';
import { Toast } from './Toast';

/** What an ended session still asks for fails, too. Whoever is at the sign-in has been told why. */
const isKnown = (error: unknown) =>
  Number((error as { code?: unknown } | undefined)?.code) === 401 && (signInWatch.isOpen() || merchantLoginWatch.isOpen());

/**
 * For loads: called as one begins, it returns what tells the user of a failure, unless they have gone on to another screen
 * by then.
 */
export function failureTeller() {
  const screen = topScreen();
  // While the app starts there is no screen yet to leave.
  const isStarting = !navigationRef.current?.isReady();
  return (error: unknown) => {
    if (isStarting || (screen.isOnTop() && !isKnown(error))) Toast.errorHandle(error);
  };
}
