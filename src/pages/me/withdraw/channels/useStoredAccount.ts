import { useEffect, useState } from 'react';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { type AccountExtension, withdrawApi } from '~/services/withdrawApi';

/** The stored data of the payout account. A screen that `needs` it says why there is none, and closes. */
export function useStoredAccount(needs: boolean, asks = needs) {
  const screen = useScreen();
  const [account, setAccount] = useState<AccountExtension>();
  useEffect(() => {
    if (!asks) return;
    withdrawApi.getUserInfo().then(setAccount, error => {
      if (!needs || !screen.isUppermost()) return;
      Toast.errorHandle(error);
      screen.close();
    });
  }, [asks, needs, screen]);
  return account;
}
