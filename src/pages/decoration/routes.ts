/*
 * Maps two route names to screens loaded through dynamic imports, so a page's module isn't loaded
 * with this map.
 */
import type { RouteMap } from '~/core/routeTypes';

export type DecorationParams = { CustomDecoration: { id?: number | string } | undefined; baseComponent: undefined };

export const DecorationRouteMap: RouteMap<DecorationParams> = {
  CustomDecoration: { load: () => import('./CustomDecoration') },
  baseComponent: { load: () => import('./BlockShowcase'), options: { headerShown: true, title: '基础组件' } },
};
