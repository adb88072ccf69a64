import type { RouteEntry } from '~/core/routeTypes';

/** Opening a shop, of the mall or of local life: package, payment, application, audit, and the first look at the new shop. */
export const EnterRouteMap = {
  EnterOne: { load: () => import('./packages/EnterOne') },
  Payment: { load: () => import('./payment/Payment') },
  Auditresults: { load: () => import('./audit/Auditresults'), options: { gestureEnabled: false } },
  Informationview: { load: () => import('./overview/Informationview') },
  Busioverview_z: { load: () => import('./overview/Busioverview_z') },
  Todayorder: { load: () => import('./overview/Todayorder') },
  Busioverview_o: { load: () => import('./overview/Busioverview_o') },
} satisfies Record<string, RouteEntry>;
