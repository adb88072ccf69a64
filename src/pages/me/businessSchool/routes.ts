/*
 * Maps the school's route names to screens imported on demand; VideoViewPage refuses the back
 * gesture, since its own way out reports the position.
 */
import type { RouteEntry } from '~/core/routeTypes';

export const BusinessSchoolRouteMap = {
  BusinessSchoolPage: { load: () => import('./BusinessSchoolPage') },
  BusinessFindPage: { load: () => import('./BusinessFindPage') },
  BusinessDetailPage: { load: () => import('./BusinessDetailPage') },
  VideoViewPage: { load: () => import('./VideoViewPage'), options: { gestureEnabled: false } },
} satisfies Record<string, RouteEntry>;
