import type { LocatedArea } from '~/pages/O2O/area/communityLocationStore';
import type { District } from '~/services/areaApi';
import type { CommunityFeed, CommunityTopic, FeedRequest } from '../socialService';

/** A district in which the post can be shown. */
export interface PostArea extends District {
  selected: boolean;
}

/** The districts of one city. */
export interface PostAreas {
  cityId: LocatedArea['cityId'];
  areas: readonly PostArea[];
}

/** A post while it is written. */
export interface PostDraft {
  content: string;
  image: readonly string[];
  /** One at most. */
  video: readonly string[];
  topic?: CommunityTopic;
  mobile: string;
  isAgreed: boolean;
}

export const postLength = 1000;

/** `post` is one to correct. Where it was shown isn't taken from it, and its topic may be gone. */
export const draftOf = (topics: readonly CommunityTopic[], post?: CommunityFeed): PostDraft => ({
  content: post?.content ?? '',
  image: post?.image ?? [],
  video: post?.video ? [post.video] : [],
  topic: topics.find(({ id }) => id === post?.topic_id),
  mobile: post?.mobile ?? '',
  isAgreed: false,
});

/** At first the post is shown where its author is. */
export const areasAround = ({ cityId, districtId }: LocatedArea, districts: readonly District[]): PostAreas => ({
  cityId,
  areas: districts.map(district => ({ ...district, selected: String(district.id) === String(districtId) })),
});

const selectedIds = (areas: readonly PostArea[]) => areas.filter(({ selected }) => selected).map(({ id }) => id);

/** Why the post can't be published yet. */
export function faultOf({ content, topic, isAgreed }: PostDraft, { areas }: PostAreas) {
  if (content === '') return '请输入动态内容';
  if (!topic) return '请选择服务标签';
  if (selectedIds(areas).length === 0) return '请选择显示区域';
  return isAgreed ? undefined : '请阅读并同意发布须知';
}

export const requestOf = ({ content, topic, image, video, mobile }: PostDraft, { cityId, areas }: PostAreas): FeedRequest => ({
  content,
  topic_id: topic?.id ?? 0,
  image,
  ...(video[0] && { video: video[0] }),
  mobile,
  city_id: cityId,
  district_id: selectedIds(areas),
});
