import { useEffect, useState } from 'react';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { otoEnterApi } from '~/services/enterApi';
import { type Amount, money } from '~/utils/money';

/**
 * The user's balance for a cashier: the one given, or the server's when that is missing or 0. Nothing while that is on its
 * way, which `readBalance` waits for; 0 when it can't be had.
 */
export function useBalance(given?: Amount) {
  const screen = useScreen();
  const [balance, setBalance] = useState(money(given).eq(0) ? undefined : given);
  const [readBalance] = useState(() => {
    let answer: Promise<Amount> | undefined;
    const ask = async () => {
      try {
        return (await otoEnterApi.fetchPaymethod())?.balance?.user_balance ?? 0;
      } catch (error) {
        if (screen.isOnTop()) Toast.errorHandle(error);
        return 0;
      }
    };
    return () => {
      answer ??= ask();
      return answer;
    };
  });
  const isKnown = balance !== undefined;
  useEffect(() => {
    if (!isKnown) void readBalance().then(setBalance);
  }, [isKnown, readBalance]);
  return { balance, readBalance };
}
