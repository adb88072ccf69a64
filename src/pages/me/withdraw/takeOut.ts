import { withdrawOnce } from '~/component/withdraw/withdrawOnce';
import { navigationService } from '~/core/navigationService';
import type { BalanceType } from '~/core/walletKind';

/** Pays an amount out of one of the user's balances, once. */
export const takeOut = (balance_type: BalanceType, amount: string, send: () => Promise<unknown>) =>
  withdrawOnce({
    name: `${balance_type} balance`,
    request: amount,
    send,
    showAll: () => navigationService.goToRoute('BalanceDetail', { pageType: balance_type === 'task' ? 1 : 0 }),
  });
