/*
 * Passes an address to `toviJdlm` and shows its message unless the code is 200.
 */
import { Toast } from '~/feedback/Toast';
import { toviJdlm } from '~/host/toviJdlm';

export function jdOpenAppByUrl(url: string) {
  toviJdlm.openJdAppByUrl(url, (code, message) => {
    if (code !== 200) Toast.errorHandle(message);
  });
}
