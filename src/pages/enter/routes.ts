import type { RouteEntry } from '~/core/routeTypes';

/** Opening a shop, of the mall or of local life: package, payment, application, audit, and the first look at the new shop. */
export const EnterRouteMap = {
  EnterOne: { load: () => import('./packages/EnterOne') },
  Payment: { load: () => import('./payment/Payment') },
  StoreClaim: { load: () => import('./claim/StoreClaim') },
  Entersigning: { load: () => import('./form/Entersigning'), options: { gestureEnabled: false } },
  Addresssel: { load: () => import('./position/Addresssel') },
  Enteragreement: { load: () => import('./agreement/Enteragreement') },
  Serviceagreement: { load: () => import('./agreement/Serviceagreement') },
  Auditresults: { load: () => import('./audit/Auditresults'), options: { gestureEnabled: false } },
  Informationview: { load: () => import('./overview/Informationview') },
  Busioverview_z: { load: () => import('./overview/Busioverview_z') },
  Todayorder: { load: () => import('./overview/Todayorder') },
  Busioverview_o: { load: () => import('./overview/Busioverview_o') },
} satisfies Record<string, RouteEntry>;
