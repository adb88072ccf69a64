import type { RouteEntry } from '~/core/routeTypes';

/** Posts of users for their district. */
export const communityRoutes = {
  CommunityPushPosting: { load: () => import('./post/CommunityPushPosting'), options: { gestureEnabled: false } },
  ArticleList: { load: () => import('./feed/ArticleList') },
  CommentUserCenter: { load: () => import('./people/CommentUserCenter') },
  MyCommunityFans: { load: () => import('./people/MyCommunityFans') },
  MyCommunityMsgNotify: { load: () => import('./notices/MyCommunityMsgNotify') },
  MyCommunityMsgNotifyDetail: { load: () => import('./notices/MyCommunityMsgNotifyDetail') },
  CommunitySetting: { load: () => import('./notices/CommunitySetting') },
  CommunityAudtList: { load: () => import('./notices/CommunityAudtList') },
  UserCommunityAuditList: { load: () => import('./notices/UserCommunityAuditList') },
} satisfies Record<string, RouteEntry>;
