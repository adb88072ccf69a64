import { appStore } from './appStore';
import { merchantSession } from './merchantSession';

/** Signs the user out on this phone, and the merchant with them. */
export function endSession() {
  appStore.clearLocal();
  merchantSession.end();
}
