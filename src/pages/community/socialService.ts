import { apiClient } from '~/http/apiClient';
import type { Amount } from '~/services/userCenterTypes';
import { isOn, listOf, recordOf } from '~/utils/replies';

export interface CommunityTopic {
  /** Above 0: that is the feed's own tab of followed users. */
  id: number;
  title: string;
}

interface Member {
  nickname: string;
  avatar: string;
}

/** One post. */
export interface CommunityFeed {
  id: number;
  user_id: number;
  user: Member & { id: number };
  created_at: string;
  content: string;
  image: string[];
  video: string;
  /** To be dialled only when it is all digits: it comes from other users. */
  mobile: string;
  like_count: number;
  is_like: boolean;
  comment_count: number;
  is_follow: boolean;
  is_self: boolean;
  /** Carries a query already. */
  share_link: string;
  topic_id: number;
  /** Why the platform has rejected it. */
  audit_reason: string;
}

/** What a post is written with. */
export interface FeedRequest {
  /** Of the post that is corrected. */
  id?: Amount;
  content: string;
  topic_id: Amount;
  image: readonly string[];
  video?: string;
  mobile: string;
  city_id: Amount;
  district_id: readonly Amount[];
}

/** A comment on a post, or a reply below one. */
export interface CommunityComment {
  id: number;
  user: Member;
  created_at: string;
  content: string;
  /** Of the replies. */
  comment_count: number;
  is_self: boolean;
  /** It answers another reply, by `reply_user`. */
  is_reply: boolean;
  reply_user: { nickname: string };
}

/** What `publishFeed` writes: a comment on a post, or an answer to a comment or reply. */
export const CommentCategory = { comment: 1, reply: 2 } as const;

export interface CommentRequest {
  /** What is commented on or answered. */
  id: number;
  category: (typeof CommentCategory)[keyof typeof CommentCategory];
  content: string;
}

export interface CommunityNoticeNumber {
  comment_count: number;
  fans_count: number;
  audit_count: number;
}

interface NoticeText {
  id: number;
  content: string;
  user: Member;
}

export interface CommentNotice {
  id: number;
  status: Amount;
  created_at: string;
  comment: NoticeText;
  /** The new reply to `comment`; without it the notice is about the comment itself. */
  reply: NoticeText | null;
  feed: Omit<NoticeText, 'id'>;
}

/** Tells of a rejected post. */
export interface AuditNotice {
  created_at: string;
  feed: Omit<NoticeText, 'id'> & { audit_reason: string };
}

export interface CommunityProfile extends Member {
  fans_count: number;
  new_fans_count: number;
  follow_count: number;
  feed_count: number;
  audit_count: number;
}

/** A fan, or somebody whom the user follows. */
export interface CommunityRelation {
  id: number;
  user_id: number;
  user: Member;
  /** Of a fan: the user follows back. */
  is_follow: boolean;
}

export interface CommentSettings {
  /** Who may comment on the user's posts: 0 everybody, 1 whom the user follows, 2 nobody. */
  comment_policy: number;
  /** 1 shows how many notices are new, 0 only that there are some. */
  comment_count_show: number;
}

export interface SocialPage<Row> {
  list: Row[];
  page: { page_count: number; total_count: number };
}

export interface Paging {
  page: number;
  page_size: number;
}

interface ById {
  id: Amount;
}

/** Where the feed looks for posts: in a district or a city, with its name. */
export interface FeedPlace {
  district_id?: Amount | null;
  city_id?: Amount | null;
  name: string;
}

/** Of the review of a post. */
export const AuditStatus = { pending: 0, rejected: 2 } as const;

export const socialPageSize = 10;

/** Where a list goes on whose end its total count tells. */
export const pageByTotal = <Row>({ list, page: { total_count } }: SocialPage<Row>, page: number) => ({
  rows: list,
  next: page * socialPageSize < total_count ? page + 1 : undefined,
});

const count = (value: unknown) => Number(value) || 0;
const counts = <T extends object>(record: T, names: readonly (keyof T)[]): T => ({
  ...record,
  ...Object.fromEntries(names.map(name => [name, count(record[name])])),
});

const nobody: Member = { nickname: '', avatar: '' };
const noText = { content: '', user: nobody };

function feedOf(value: unknown): CommunityFeed {
  const feed = recordOf<CommunityFeed>(value, {
    user: { id: 0, ...nobody },
    created_at: '',
    content: '',
    image: [],
    video: '',
    mobile: '',
    share_link: '',
    audit_reason: '',
  });
  return {
    ...counts(feed, ['id', 'like_count', 'comment_count', 'topic_id']),
    user_id: count(feed.user_id) || count(feed.user.id),
    image: feed.image.filter(Boolean),
    mobile: String(feed.mobile),
    is_like: isOn(feed.is_like),
    is_follow: isOn(feed.is_follow),
    is_self: isOn(feed.is_self),
  };
}

function commentOf(value: unknown): CommunityComment {
  const comment = recordOf<CommunityComment>(value, { user: nobody, created_at: '', content: '', reply_user: { nickname: '' } });
  return { ...counts(comment, ['id', 'comment_count']), is_self: isOn(comment.is_self), is_reply: isOn(comment.is_reply) };
}

function noticeOf(value: unknown): CommentNotice {
  const notice = recordOf<CommentNotice>(value, { status: '', created_at: '', comment: { id: 0, ...noText }, feed: noText });
  return { ...notice, reply: notice.reply ? recordOf<NoticeText>(notice.reply, noText) : null };
}

const auditOf = (value: unknown) => recordOf<AuditNotice>(value, { created_at: '', feed: { ...noText, audit_reason: '' } });

function relationOf(value: unknown): CommunityRelation {
  const relation = recordOf<CommunityRelation>(value, { user: nobody });
  return { ...relation, is_follow: isOn(relation.is_follow) };
}

const pageOf =
  <Row>(read: (row: unknown) => Row) =>
  (answer: unknown): SocialPage<Row> => {
    const { list, page } = recordOf<SocialPage<unknown>>(answer, { list: [], page: { page_count: 0, total_count: 0 } });
    return { list: list.map(read), page: counts(page, ['page_count', 'total_count']) };
  };

/** Posts of users for their district, with all that others say of them. Follows and likes are toggles. */
export const socialService = {
  feedTopics: () =>
    apiClient
      .get('/social/feed/topics')
      .then(answer => listOf(answer).map(topic => counts(recordOf<CommunityTopic>(topic, { title: '' }), ['id']))),
  feedTopic: (params: Paging & FeedPlace & { topic_id: Amount }) => apiClient.get('/social/feed/topic', params).then(pageOf(feedOf)),
  feedFollow: (params: Paging) => apiClient.get('/social/feed/follow', params).then(pageOf(feedOf)),
  feedDetail: (params: ById) => apiClient.get('/social/feed/detail', params).then(feedOf),
  feedAdd: (params: FeedRequest) => apiClient.post('/social/feed/add', params),
  feedUpdate: (params: FeedRequest) => apiClient.post('/social/feed/update', params),
  feedDelete: (params: ById) => apiClient.post('/social/feed/delete', params),
  /** The user's own posts. */
  myArticleList: (params: Paging) => apiClient.get('/social/feed/home', params).then(pageOf(feedOf)),
  getSocialFeedAudit: (params: Paging & { audit_status: number }) => apiClient.get('/social/feed/audit', params).then(pageOf(feedOf)),

  feedLike: (params: ById) => apiClient.post('/social/like/feed', params),
  relationFollow: (params: ById) => apiClient.get('/social/relation/follow', params),
  fansList: (params: Paging) => apiClient.get('/social/relation/fans-list', params).then(pageOf(relationOf)),
  followList: (params: Paging) => apiClient.get('/social/relation/follow-list', params).then(pageOf(relationOf)),

  fetchFeedList: (params: Paging & ById) => apiClient.get('/social/comment/feed-list', params).then(pageOf(commentOf)),
  publishFeed: (params: CommentRequest) => apiClient.post('/social/comment/add', params),
  commentDetail: (params: ById) => apiClient.get('/social/comment/detail', params).then(commentOf),
  commentReplylist: (params: Paging & ById) => apiClient.get('/social/comment/reply-list', params).then(pageOf(commentOf)),
  delectReply: (params: ById) => apiClient.post('/social/comment/delete', params),

  getNoticeNum: () =>
    apiClient
      .get('/social/notice/number')
      .then(answer => counts(recordOf<CommunityNoticeNumber>(answer), ['comment_count', 'fans_count', 'audit_count'])),
  noticeCommentList: (params: Paging) => apiClient.get('/social/notice/comment-list', params).then(pageOf(noticeOf)),
  getNoticeAList: (params: Paging) => apiClient.get('/social/notice/audit-list', params).then(pageOf(auditOf)),
  getSetting: () =>
    apiClient
      .get('/social/notice/get-setting')
      .then(answer => counts(recordOf<CommentSettings>(answer), ['comment_policy', 'comment_count_show'])),
  updateSetting: (params: CommentSettings) => apiClient.post('/social/notice/update-setting', params),
  ucenter: () =>
    apiClient
      .get('/social/home/profile')
      .then(answer =>
        counts(recordOf<CommunityProfile>(answer, nobody), ['fans_count', 'new_fans_count', 'follow_count', 'feed_count', 'audit_count']),
      ),
};
