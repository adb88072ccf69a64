import type { RouteMap } from '~/navigation/routeTypes';

export type DecorationParams = { CustomDecoration: { id?: number | string } | undefined };

export const DecorationRouteMap: RouteMap<DecorationParams> = { CustomDecoration: { load: () => import('./CustomDecoration') } };
