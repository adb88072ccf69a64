import { observable } from 'mobx';

export type BalanceType = 'user' | 'task';

/** The balance that the wallet and withdrawal screens act on: in a file of its own for the services below `userStore`. */
export const walletKind = observable({ balance_type: 'user' as BalanceType });
