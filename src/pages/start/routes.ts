/*
 * Maps the start route names to their screens. Each import runs only when its load is called, and
 * no route takes parameters.
 */
import type { RouteMap } from '~/core/routeTypes';

export type StartParams = { yindao: undefined; ad: undefined; NearByPage: undefined; NearbySearch: undefined };

/** The start routes. */
export const LeadAdRouteMap: RouteMap<StartParams> = {
  yindao: { load: () => import('./Lead') },
  ad: { load: () => import('./Ad') },
  NearByPage: { load: () => import('~/pages/O2O/workers/NearByPage') },
  NearbySearch: { load: () => import('~/pages/O2O/workers/NearbySearch') },
};
