import type { RouteEntry } from '~/navigation/routeTypes';

export const DecorationRouteMap: Record<string, RouteEntry> = {};
