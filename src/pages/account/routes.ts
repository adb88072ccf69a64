import type { RouteEntry } from '~/core/routeTypes';

/** Settings and messages. */
export const AccountRouteMap: Record<string, RouteEntry> = {
  messagemain: { load: () => import('./messages/MessageCentre') },
  usersetting: { load: () => import('./settings/SettingsScreen') },
};
