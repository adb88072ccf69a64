import type { RouteEntry } from '~/core/routeTypes';

/** Posts of users for their district. */
export const communityRoutes = {
  CommunityPushPosting: { load: () => import('./post/CommunityPushPosting'), options: { gestureEnabled: false } },
  ArticleList: { load: () => import('./feed/ArticleList') },
} satisfies Record<string, RouteEntry>;
