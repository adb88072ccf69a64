import type { RouteEntry } from '~/core/routeTypes';

/** Settings and messages. */
export const AccountRouteMap = {
  messagemain: { load: () => import('./messages/MessageCentre') },
  usersetting: { load: () => import('./settings/SettingsScreen') },
} satisfies Record<string, RouteEntry>;
