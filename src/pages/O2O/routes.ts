import type { RouteEntry } from '~/core/routeTypes';

/** Local life. */
export const OtoRouteMap: Record<string, RouteEntry> = {};
