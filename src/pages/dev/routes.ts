/*
 * Declares the developer and map routes with their parameter types. Each page is imported only
 * when its `load` is called, so listing one here doesn't load its module.
 */
import type { RouteMap } from '~/core/routeTypes';

type GalleryParams = { gallery: { section?: string } | undefined };
/**
 * Includes `gallery`, though `DevRouteMap` omits it: that route has a map of its own and can be
 * registered separately.
 */
export type DevParams = GalleryParams & {
  demo: undefined;
  gjx: undefined;
  TestZiying: undefined;
};
export type MapParams = { gaodeMap: undefined; gaodeMapView: undefined; gaodeMapViewAndroid: undefined };

/** Pages for developers. No screen links to them; a link record of type "functional" reaches them by name. */
export const DevRouteMap: RouteMap<Omit<DevParams, 'gallery'>> = {
  demo: { load: () => import('./ComponentList'), options: { headerShown: true, title: '启达众组件库' } },
  gjx: { load: () => import('./BridgeTests') },
  TestZiying: { load: () => import('./SignatureTest') },
};

export const GalleryRouteMap: RouteMap<GalleryParams> = { gallery: { load: () => import('./gallery/Gallery') } };

export const MapRouteMap: RouteMap<MapParams> = {
  gaodeMap: { load: () => import('./MapMenu') },
  gaodeMapView: { load: () => import('./MapViewIos') },
  gaodeMapViewAndroid: { load: () => import('./MapViewAndroid') },
};
