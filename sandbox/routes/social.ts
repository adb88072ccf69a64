/*
 * Runs the community: posts with their review, likes, follows, comments, notices and a user's own
 * counts. It all lives in `state.community`, whose records the routes change in place or whose
 * lists they replace. A post is written with status 0, shows up for others once the `post` control
 * approves it, and reaches its author's notices when that control rejects it. Follows, comments
 * and rejected posts carry `isSeen`, which `unseen` counts and `read` sets.
 */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { type Comment, members, type Post, topics } from '../data/community';
import type { State } from '../state';
import { dateText, now } from '../time';

/**
 * Sample members are looked up first, then the real users of the state. An id found in neither
 * still gives a full row with a placeholder name, so old posts and comments can be shown.
 */
function memberOf(state: State, id: number) {
  const { nickname, avatar } = members.find(member => member.id === id) ?? [...state.users.values()].find(user => user.id === id) ?? {};
  return { id, nickname: nickname ?? '已注销用户', avatar: avatar ?? '' };
}

/**
 * The rows are built after the cut, so `row` runs for the items of the page alone, while the
 * counts cover all that was found: 23 items at size 10 give 3 pages and a total of 23.
 */
function pageOf<T, Row>(call: Call, found: readonly T[], row: (item: T) => Row) {
  const size = call.number('page_size', 10);
  const page = { page: call.number('page', 1), page_count: Math.ceil(found.length / size), total_count: found.length };
  return { list: call.page(found, size).map(row), page };
}

/**
 * The direction matters: `from` is the one who follows. `addComment` asks it from the author
 * towards the reader, the post rows the other way round.
 */
const follows = ({ state }: Call, from: number, to: number) =>
  state.community.follows.some(follow => follow.from === from && follow.to === to);

/**
 * Falls back on the member's own policy, or 0, until the user saves settings. The fallback isn't
 * stored.
 */
const settingsOf = ({ community }: State, user: number) =>
  community.settings.get(user) ?? {
    comment_policy: members.find(({ id }) => id === user)?.comment_policy ?? 0,
    comment_count_show: 1,
  };

/** Some counts travel as texts. */
const postRow =
  (call: UserCall) =>
  ({ created, likes, likedBy, isSeen: _, decided: __, ...post }: Post) => ({
    ...post,
    user: memberOf(call.state, post.user_id),
    created_at: dateText(created),
    like_count: post.id % 5 === 2 ? String(likes + likedBy.length) : likes + likedBy.length,
    is_like: likedBy.includes(call.user.id),
    comment_count: call.state.community.comments.filter(({ post_id }) => post_id === post.id).length,
    is_follow: follows(call, call.user.id, post.user_id),
    is_self: post.user_id === call.user.id,
    share_link: `{origin}/partner/community?id=${post.id}`,
  });

/**
 * `filter` gives a new array, so the sort doesn't disturb the stored order, which the `post`
 * control relies on to find the newest. Posts of the same moment are ordered by the higher id.
 */
const newestPosts = ({ state }: Call, isWanted: (post: Post) => boolean) =>
  state.community.posts.filter(isWanted).sort((a, b) => b.created - a.created || b.id - a.id);
const approved = ({ audit_status }: Post) => audit_status === 1;

/**
 * Approved posts are open to all, others to their author alone. With `isOwn`, as for correcting
 * and deleting, the author is required in any status. A foreign hidden post gives the same refusal
 * as a missing one.
 */
function postOf(call: UserCall, isOwn = false) {
  const post = call.state.community.posts.find(({ id }) => id === call.number('id'));
  if (!post || ((isOwn || !approved(post)) && post.user_id !== call.user.id)) throw new Refusal(404, '动态不存在');
  return post;
}

/** Every post that is written or corrected goes into review. */
function written(call: UserCall): Partial<Post> {
  // Both checks throw before a field is returned, so a refused text leaves the stored post as it
  // was. `created` is set anew as well, which moves a corrected post to the top of the newest.
  const district_id = call.list('district_id').map(Number);
  if (!call.text('content')) throw new Refusal(422, '请输入动态内容');
  if (district_id.length === 0) throw new Refusal(422, '请选择显示区域');
  return {
    created: now(),
    content: call.text('content'),
    image: call.list('image').map(String),
    video: call.text('video'),
    mobile: call.text('mobile'),
    topic_id: call.number('topic_id'),
    city_id: call.number('city_id'),
    district_id,
    audit_status: 0,
    audit_reason: '',
  };
}

const commentRow =
  ({ state, user }: UserCall) =>
  (comment: Comment) => {
    const { comments } = state.community;
    const answered = comments.find(({ id }) => id === comment.answers);
    // `below` is the comment that heads the thread, `answers` the one replied to. If 5 heads the
    // thread, 6 answers 5 and 7 answers 6, then 6 has 5 in both, and 7 has below 5 but answers 6.
    // Only 7 counts as a reply to someone. Once 6 is deleted, `reply_user` of 7 is null.
    const isReply = comment.answers !== comment.below;
    return {
      id: comment.id,
      user: memberOf(state, comment.user_id),
      created_at: dateText(comment.created),
      content: comment.content,
      comment_count: String(comments.filter(({ below }) => below === comment.id).length),
      is_self: comment.user_id === user.id ? 1 : 0,
      is_reply: isReply,
      reply_user: isReply && answered ? memberOf(state, answered.user_id) : null,
    };
  };

function commentOf(call: UserCall, id = call.number('id')) {
  const comment = call.state.community.comments.find(item => item.id === id);
  if (!comment) throw new Refusal(404, '评论不存在');
  return comment;
}

function addComment(call: UserCall) {
  const { community } = call.state;
  // For category 2 the `id` is that of a comment and the post is taken from it; otherwise `id` is
  // the post's own.
  const answered = call.number('category') === 2 ? commentOf(call) : undefined;
  const post = community.posts.find(({ id }) => id === (answered?.post_id ?? call.number('id')));
  if (!post) throw new Refusal(404, '动态不存在');
  if (!call.text('content')) throw new Refusal(422, '请输入评论内容');
  const { comment_policy } = settingsOf(call.state, post.user_id);
  // Policy 0 admits everyone, 1 those whom the author follows, any other value nobody. The author
  // may comment under each of them, by the test on the next line.
  const mayComment = comment_policy === 0 || (comment_policy === 1 && follows(call, post.user_id, call.user.id));
  if (!mayComment && post.user_id !== call.user.id) throw new Refusal(422, '作者已关闭评论');
  // The 0 gives the first comment id 1, as `Math.max` of nothing would be -Infinity. `below` takes
  // over the head of the answered comment, or that comment itself if it is the head, so threads
  // stay one level deep.
  community.comments.push({
    id: Math.max(0, ...community.comments.map(({ id }) => id)) + 1,
    post_id: post.id,
    user_id: call.user.id,
    created: now(),
    content: call.text('content'),
    below: answered ? answered.below || answered.id : 0,
    answers: answered?.id ?? 0,
    isSeen: false,
  });
}

/** What others wrote on the user's posts or answered to the user, newest first. */
function noticesOf({ state, user }: UserCall) {
  const { posts, comments } = state.community;
  // An answer is addressed to the writer of the answered comment, not to the owner of the post. If
  // that comment is deleted, the addressee is undefined and the notice disappears.
  const addressee = ({ answers, post_id }: Comment) =>
    answers ? comments.find(({ id }) => id === answers)?.user_id : posts.find(({ id }) => id === post_id)?.user_id;
  return comments.filter(comment => comment.user_id !== user.id && addressee(comment) === user.id).reverse();
}

/**
 * Ordered by the time of the decision, not of writing, so a fresh rejection of an old post leads.
 */
const rejectedPosts = (call: UserCall) =>
  call.state.community.posts
    .filter(({ user_id, audit_status }) => user_id === call.user.id && audit_status === 2)
    .sort((a, b) => b.decided - a.decided);

/** Reading the first page of a list reads all that was new in it; the answer still tells what was. */
function read<T extends { isSeen: boolean }, Row>(call: Call, found: readonly T[], row: (item: T) => Row) {
  // Must come before the marking: the rows are built here and read `isSeen`, so the other order
  // would show each notice as already read. The marking reaches the stored records, since `found`
  // holds references to them, and covers later pages too.
  const answer = pageOf(call, found, row);
  if (call.number('page', 1) === 1) for (const item of found) item.isSeen = true;
  return answer;
}

const unseen = (items: readonly { isSeen: boolean }[]) => items.filter(({ isSeen }) => !isSeen).length;
/**
 * New follows are added at the end, so reversing the filtered copy puts the latest first.
 */
const fansOf = ({ state, user }: UserCall) => state.community.follows.filter(({ to }) => to === user.id).reverse();
const followedBy = ({ state, user }: UserCall) => state.community.follows.filter(({ from }) => from === user.id).reverse();

export const socialRoutes = {
  signedIn: {
    'GET /social/feed/topics': () => topics,
    'GET /social/feed/topic': call => {
      // A district, if given, decides alone; the city counts only without one. A post may name
      // several districts.
      const isNear = ({ district_id, city_id }: Post) =>
        call.number('district_id') ? district_id.includes(call.number('district_id')) : city_id === call.number('city_id');
      const found = newestPosts(call, post => approved(post) && post.topic_id === call.number('topic_id') && isNear(post));
      return pageOf(call, found, postRow(call));
    },
    'GET /social/feed/follow': call =>
      pageOf(
        call,
        newestPosts(call, post => approved(post) && follows(call, call.user.id, post.user_id)),
        postRow(call),
      ),
    'GET /social/feed/home': call =>
      pageOf(
        call,
        newestPosts(call, post => approved(post) && post.user_id === call.user.id),
        postRow(call),
      ),
    'GET /social/feed/audit': call => {
      // Lists the user's own posts of a single status, so the author can see what waits or was
      // rejected.
      const isWanted = (post: Post) => post.audit_status === call.number('audit_status') && post.user_id === call.user.id;
      return pageOf(call, newestPosts(call, isWanted), postRow(call));
    },
    'GET /social/feed/detail': call => postRow(call)(postOf(call)),
    'POST /social/feed/add': call => {
      const { posts } = call.state.community;
      const id = Math.max(...posts.map(post => post.id)) + 1;
      // `written` runs before the push, so a refusal adds no post. `decided` stays 0 until a
      // review.
      posts.push({ id, user_id: call.user.id, decided: 0, isSeen: false, likes: 0, likedBy: [], ...written(call) } as Post);
    },
    'POST /social/feed/update': call => void Object.assign(postOf(call, true), written(call)),
    'POST /social/feed/delete': call => {
      const { community } = call.state;
      const post = postOf(call, true);
      // The list is replaced, not cut in place. The post's comments stay in the state.
      community.posts = community.posts.filter(item => item !== post);
    },
    'POST /social/like/feed': call => {
      const post = postOf(call);
      // A toggle: if taking the user out made the list shorter, the like existed and is withdrawn,
      // else it is added.
      const others = post.likedBy.filter(id => id !== call.user.id);
      post.likedBy = others.length < post.likedBy.length ? others : [...others, call.user.id];
    },

    'GET /social/relation/follow': call => {
      const { community } = call.state;
      const to = call.number('id');
      if (to === call.user.id) throw new Refusal(422, '不能关注自己');
      // The same toggle for follows: a second call removes the follow. A new one starts unseen, so
      // it counts in the other user's `fans_count`.
      const others = community.follows.filter(follow => follow.from !== call.user.id || follow.to !== to);
      const id = Math.max(0, ...community.follows.map(follow => follow.id)) + 1;
      community.follows = others.length < community.follows.length ? others : [...others, { id, from: call.user.id, to, isSeen: false }];
    },
    'GET /social/relation/fans-list': call =>
      read(call, fansOf(call), ({ id, from }) => ({
        id,
        user_id: from,
        user: memberOf(call.state, from),
        is_follow: follows(call, call.user.id, from),
      })),
    'GET /social/relation/follow-list': call =>
      pageOf(call, followedBy(call), ({ id, to }) => ({ id, user_id: to, user: memberOf(call.state, to) })),

    'GET /social/comment/feed-list': call => {
      // Only the heads of threads; the answers come from the reply list. `filter` has copied the
      // list, so `reverse` leaves the stored order alone.
      const found = call.state.community.comments.filter(({ post_id, below }) => post_id === call.number('id') && below === 0);
      return pageOf(call, found.reverse(), commentRow(call));
    },
    'GET /social/comment/detail': call => commentRow(call)(commentOf(call)),
    'GET /social/comment/reply-list': call => {
      const found = call.state.community.comments.filter(({ below }) => below === call.number('id'));
      return pageOf(call, found.reverse(), commentRow(call));
    },
    'POST /social/comment/add': addComment,
    'POST /social/comment/delete': call => {
      const { community } = call.state;
      const comment = commentOf(call);
      if (comment.user_id !== call.user.id) throw new Refusal(422, '只能删除自己的评论');
      // Deleting a head takes its whole thread along. Deleting an answer removes just that one,
      // because nothing has it as `below`.
      community.comments = community.comments.filter(item => item !== comment && item.below !== comment.id);
    },

    'GET /social/notice/number': call => ({
      comment_count: unseen(noticesOf(call)),
      fans_count: String(unseen(fansOf(call))),
      audit_count: unseen(rejectedPosts(call)),
    }),
    'GET /social/notice/comment-list': call => {
      const { comments, posts } = call.state.community;
      // Null stands for a post that has been deleted since.
      const textOf = (item?: Comment | Post) =>
        item ? { id: item.id, content: item.content, user: memberOf(call.state, item.user_id) } : null;
      return read(call, noticesOf(call), comment => {
        // For an answer, `comment` shows the user's earlier words and `reply` the new ones. For a
        // comment on a post, `comment` is the new text and `reply` is null.
        const answered = comments.find(({ id }) => id === comment.answers);
        return {
          id: comment.id,
          status: comment.isSeen ? 1 : 0,
          created_at: dateText(comment.created),
          comment: textOf(answered ?? comment),
          reply: answered ? textOf(comment) : null,
          feed: textOf(posts.find(({ id }) => id === comment.post_id)),
        };
      });
    },
    'GET /social/notice/audit-list': call =>
      read(call, rejectedPosts(call), ({ decided, audit_reason, content, user_id }) => ({
        created_at: dateText(decided),
        feed: { audit_reason, content, user: memberOf(call.state, user_id) },
      })),
    'GET /social/notice/get-setting': call => settingsOf(call.state, call.user.id),
    'POST /social/notice/update-setting': call =>
      void call.state.community.settings.set(call.user.id, {
        comment_policy: call.number('comment_policy'),
        comment_count_show: call.number('comment_count_show'),
      }),

    'GET /social/home/profile': call => {
      // `audit_count` takes in both the posts that wait and the rejected ones.
      const own = call.state.community.posts.filter(({ user_id }) => user_id === call.user.id);
      return {
        ...memberOf(call.state, call.user.id),
        fans_count: fansOf(call).length,
        new_fans_count: unseen(fansOf(call)),
        follow_count: followedBy(call).length,
        feed_count: own.filter(approved).length,
        audit_count: own.filter(post => !approved(post)).length,
      };
    },
  },
  controls: {
    /** Decides a review: 1 approves the post, 2 rejects it. Without an `id` that of the newest post. */
    post: ({ community }: State, { id, audit_status = 1, audit_reason = '' }: Partial<Post>) => {
      const post = id === undefined ? community.posts.at(-1) : community.posts.find(item => item.id === id);
      if (!post) throw new Refusal(404, 'no such post');
      // `isSeen` is reset so that a rejection counts as new again, even if an earlier one of the
      // same post was read.
      Object.assign(post, { audit_status, audit_reason, decided: now(), isSeen: false });
    },
  },
} satisfies Routes;
