import { useEffect, useState } from 'react';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { otoEnterApi } from '~/services/enterApi';
import { type Amount, money } from '~/utils/money';

/**
 * The user's balance for a cashier: the one given, or the server's when that is missing or 0. Nothing until that is known:
 * `readBalance` waits for it, and asks again after a failure.
 */
export function useBalance(given?: Amount) {
  const screen = useScreen();
  const [balance, setBalance] = useState(money(given).eq(0) ? undefined : given);
  const [readBalance] = useState(() => {
    let answer: Promise<Amount> | undefined;
    const ask = async () => {
      try {
        const held = (await otoEnterApi.fetchPaymethod())?.balance?.user_balance ?? 0;
        setBalance(held);
        return held;
      } catch (error) {
        answer = undefined;
        throw error;
      }
    };
    return () => {
      answer ??= ask();
      return answer;
    };
  });
  const isKnown = balance !== undefined;
  useEffect(() => {
    if (!isKnown) readBalance().catch(error => screen.isOnTop() && Toast.errorHandle(error));
  }, [isKnown, readBalance, screen]);
  return { balance, readBalance };
}
