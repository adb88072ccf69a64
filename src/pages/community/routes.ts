import type { RouteEntry } from '~/core/routeTypes';

/** Posts of users for their district. */
export const communityRoutes = {} satisfies Record<string, RouteEntry>;
