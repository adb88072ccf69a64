import { useEffect } from 'react';
import { Loading } from '~/feedback/Loading';
import { appEvents } from '~/utils/appEvents';
import { useStable } from '~/utils/useStable';

/** A payment app's news take this long to reach the server. */
const newsTime = 1000;

/**
 * While a payment is in another app's hands, each return to this one asks the server about it, which alone knows whether
 * it came through. One check runs at a time, and none goes on after the cashier has closed. `check` fulfils with what
 * follows a payment.
 */
export function usePaymentReturn(isHandedOff: boolean, check: () => Promise<(() => void) | undefined>) {
  const ask = useStable(check);
  useEffect(() => {
    if (!isHandedOff) return;
    let stop: (() => void) | undefined;
    const unsubscribe = appEvents.on('TOVIPayBackNotif', () => {
      if (stop) return;
      Loading.show();
      const timer = setTimeout(async () => {
        const follow = await ask().catch(() => undefined);
        if (stop !== end) return;
        end();
        follow?.();
      }, newsTime);
      const end = () => {
        clearTimeout(timer);
        stop = undefined;
        Loading.hide();
      };
      stop = end;
    });
    return () => {
      unsubscribe();
      stop?.();
    };
  }, [isHandedOff]);
}
