import type { RouteEntry } from '~/core/routeTypes';

/** The personal centre. */
export const MeRouteMap: Record<string, RouteEntry> = {};
