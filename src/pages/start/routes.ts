import type { RouteMap } from '~/core/routeTypes';

export type StartParams = { yindao: undefined; ad: undefined };

/** The start routes. */
export const LeadAdRouteMap: RouteMap<StartParams> = {
  yindao: { load: () => import('./Lead') },
  ad: { load: () => import('./Ad') },
};
