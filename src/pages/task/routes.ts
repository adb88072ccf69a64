import type { RouteEntry } from '~/core/routeTypes';

/** Sign-in, points and promotion tasks. */
export const TaskRouteMap: Record<string, RouteEntry> = {};
