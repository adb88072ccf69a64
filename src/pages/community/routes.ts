import type { RouteEntry } from '~/core/routeTypes';

/** Posts of users for their district. */
export const communityRoutes = {
  ArticleList: { load: () => import('./feed/ArticleList') },
} satisfies Record<string, RouteEntry>;
