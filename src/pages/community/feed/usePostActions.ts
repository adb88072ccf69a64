import { useMemo } from 'react';
import { Toast } from '~/feedback/Toast';
import type { PagedStore } from '~/stores/PagedStore';
import { type CommunityFeed, socialService } from '../socialService';
import { useFollow } from './useFollow';

type Posts = Pick<PagedStore<CommunityFeed, number>, 'rows' | 'edit'>;

const liking = new Set<number>();

/** Reads one post again, silently: it stays as it was when it can't be read. */
export async function renewPost(posts: Posts, id: number) {
  const post = await socialService.feedDetail({ id }).catch(() => undefined);
  if (post) posts.edit(rows => rows.map(row => (row.id === id ? post : row)));
}

async function like(posts: Posts, { id, is_like }: CommunityFeed) {
  if (liking.has(id)) return;
  liking.add(id);
  try {
    await socialService.feedLike({ id });
    // A reload may have brought the change already.
    const change = (row: CommunityFeed) =>
      row.id === id && row.is_like === is_like ? { ...row, is_like: !is_like, like_count: row.like_count + (is_like ? -1 : 1) } : row;
    posts.edit(rows => rows.map(change));
    Toast.show(is_like ? '取消成功' : '点赞成功');
  } catch (error) {
    Toast.errorHandle(error);
    await renewPost(posts, id);
  } finally {
    liking.delete(id);
  }
}

/** What a reader does to the posts of a list, all of which then show it. */
export function usePostActions(posts: Posts) {
  const setFollowed = (userId: number, is_follow: boolean) =>
    posts.edit(rows => rows.map(row => (row.user_id === userId ? { ...row, is_follow } : row)));
  const toggleFollow = useFollow({
    onChange: setFollowed,
    async onUnsure(userId) {
      const post = posts.rows.find(({ user_id }) => user_id === userId);
      const answer = post && (await socialService.feedDetail({ id: post.id }).catch(() => undefined));
      if (answer) setFollowed(userId, answer.is_follow);
    },
  });
  return useMemo(
    () => ({
      onLike: (post: CommunityFeed) => void like(posts, post),
      onFollow: ({ user_id, is_follow }: CommunityFeed) => toggleFollow(user_id, is_follow),
    }),
    [posts, toggleFollow],
  );
}
