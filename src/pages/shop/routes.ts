import type { RouteEntry } from '~/core/routeTypes';

/** Discounts, promotion tasks, and how new activity goods begin. */
export const marketingRouteMap = {} satisfies Record<string, RouteEntry>;

/** The merchant's back-office. */
export const ShopRouteMap = {
  ShopHomePage: { load: () => import('./ShopHomePage') },
  ...marketingRouteMap,
} satisfies Record<string, RouteEntry>;
