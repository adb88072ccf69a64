import type { RouteEntry } from '~/navigation/routeTypes';

/** The affiliate shopping guide. */
export const GuideRouteMap: Record<string, RouteEntry> = {};
