import type { RouteEntry } from '~/core/routeTypes';

/** Discounts, promotion tasks, and how new activity goods begin. */
export const marketingRouteMap = {
  PayDiscountPage: { load: () => import('./discount/PayDiscountPage'), options: { gestureEnabled: false } },
} satisfies Record<string, RouteEntry>;

/** The merchant's back-office. */
export const ShopRouteMap = {
  ShopHomePage: { load: () => import('./ShopHomePage') },
  ShopBalancePage: { load: () => import('./wallet/ShopBalancePage') },
  ShopWithdrawalPage: { load: () => import('./wallet/ShopWithdrawalPage') },
  WithDrawSuccess: { load: () => import('./wallet/WithDrawSuccess') },
  AliPayInfo: { load: () => import('./wallet/AliPayInfo') },
  ...marketingRouteMap,
} satisfies Record<string, RouteEntry>;
