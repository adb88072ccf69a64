/*
 * Describes one of the user's balances to `Withdrawals`: how to read it, list its records and open
 * them. The name is built just as in `takeOut`.
 */
import { Withdrawals } from '~/component/withdraw/Withdrawals';
import { navigationService } from '~/core/navigationService';
import type { BalanceType } from '~/core/walletKind';
import { userCenterApi } from '~/services/userCenterApi';
import { withdrawApi } from '~/services/withdrawApi';
import { money } from '~/utils/money';

export const userWithdrawals = (balance_type: BalanceType) =>
  new Withdrawals({
    name: `${balance_type} balance`,
    balance: async () => (await withdrawApi.getUserCashInfo({ balance_type })).whole_money,
    records: async () => (await userCenterApi.getWalletDetailed({ page: 1, page_size: 20, balance_type })).list,
    idOf: record => record.follow_id,
    // The sign is turned round: a record of -20 counts as 20 taken.
    takenBy: record => money(record.amount).neg(),
    showRecords: () => navigationService.goToRoute('BalanceDetail', { pageType: balance_type === 'task' ? 1 : 0 }),
  });
