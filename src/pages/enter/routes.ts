import type { RouteEntry } from '~/core/routeTypes';

/** Opening a shop, of the mall or of local life: package, payment, application, audit, and the first look at the new shop. */
export const EnterRouteMap = {
  Auditresults: { load: () => import('./audit/Auditresults'), options: { gestureEnabled: false } },
  Informationview: { load: () => import('./overview/Informationview') },
} satisfies Record<string, RouteEntry>;
