/*
 * Joins the features' route maps into the one table from which the navigator makes its screens and
 * `Routes` takes its names. The order of the spreads matters, and the gallery's map is added only
 * when `settings.sandbox` is on.
 */
import { settings } from '~/config/settings';
import type { RouteEntry } from '~/core/routeTypes';
import { AccountRouteMap } from '~/pages/account/routes';
import { SignInRouteMap } from '~/pages/account/signInRoutes';
import { communityRoutes } from '~/pages/community/routes';
import { DecorationRouteMap } from '~/pages/decoration/routes';
import { DevRouteMap, GalleryRouteMap, MapRouteMap } from '~/pages/dev/routes';
import { EnterRouteMap } from '~/pages/enter/routes';
import { GuideRouteMap } from '~/pages/guide/routes';
import { MallRouteMap } from '~/pages/mall/routes';
import { MeRouteMap } from '~/pages/me/routes';
import { otoRouteMap } from '~/pages/O2O/routes';
import { ShopRouteMap } from '~/pages/shop/routes';
import { LeadAdRouteMap } from '~/pages/start/routes';
import { TaskRouteMap } from '~/pages/task/routes';

/** The routes of all features. Where two share a name, the later map's entry counts. */
export const BaseRouteMap = {
  ...SignInRouteMap,
  ...AccountRouteMap,
  ...GuideRouteMap,
  ...MallRouteMap,
  ...EnterRouteMap,
  ...otoRouteMap,
  ...TaskRouteMap,
  ...MeRouteMap,
  ...DecorationRouteMap,
  ...LeadAdRouteMap,
  ...ShopRouteMap,
  ...communityRoutes,
  ...MapRouteMap,
  ...DevRouteMap,
  ...(settings.sandbox ? GalleryRouteMap : {}),
  empty: { load: async () => ({ default: (await import('~/component/views/EmptyView')).EmptyView }) },
  netError: { load: async () => ({ default: (await import('~/component/views/NetError')).NetError }) },
} satisfies Record<string, RouteEntry | undefined>;

/**
 * An interface can't extend a `typeof` expression directly, so the type needs a name. `satisfies`
 * above checks the entries yet keeps their exact keys, which a `Record<string, …>` annotation
 * would widen to any text.
 */
type AllRoutes = typeof BaseRouteMap;
/**
 * Merges the keys into the core module's own interface, so core code can be typed by them without
 * importing the features.
 */
declare module '~/core/routeTypes' {
  interface Routes extends AllRoutes {}
}
