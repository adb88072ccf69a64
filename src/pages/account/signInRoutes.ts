import type { RouteEntry } from '~/navigation/routeTypes';

export const SignInRouteMap: Record<string, RouteEntry> = {};
