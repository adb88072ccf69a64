import type { RouteEntry } from '~/core/routeTypes';

/** The wallets, and all that lies between a balance and its withdrawal. */
const WithdrawRouteMap: Record<string, RouteEntry> = {};

/** What was earned, by whom, and the records of the balances. */
const IncomeRouteMap: Record<string, RouteEntry> = {};

/** The personal centre. */
export const MeRouteMap: Record<string, RouteEntry> = {
  ...WithdrawRouteMap,
  ...IncomeRouteMap,
};
