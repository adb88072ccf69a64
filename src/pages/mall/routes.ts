import type { RouteEntry } from '~/core/routeTypes';

/** The self-run mall. */
export const MallRouteMap: Record<string, RouteEntry> = {};
