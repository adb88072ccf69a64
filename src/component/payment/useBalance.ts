import { useEffect, useState } from 'react';
import { Toast } from '~/feedback/Toast';
import { otoEnterApi } from '~/services/enterApi';
import { type Amount, money } from '~/utils/money';

/** The user's balance: the one given, or the server's when that is missing or 0. */
export function useBalance(given?: Amount) {
  const [balance, setBalance] = useState<Amount>(given ?? 0);
  const isUnknown = money(given).eq(0);
  useEffect(() => {
    if (!isUnknown) return;
    let isOpen = true;
    otoEnterApi
      .fetchPaymethod()
      .then(answer => isOpen && setBalance(answer?.balance?.user_balance ?? 0))
      .catch(error => isOpen && Toast.errorHandle(error));
    return () => {
      isOpen = false;
    };
  }, [isUnknown]);
  return balance;
}
