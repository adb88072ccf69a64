/*
 * Renders a post as a card: author and time on top, the body in the middle, and sharing, comments
 * and likes below. It keeps no state of its own. Most taps hand the whole post to a callback from
 * the owner of the list, while sharing opens its own sheet directly. As an observer the card
 * redraws by itself when an observable field that it reads changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { settings } from '~/config/settings';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { CommunityFeed } from '../socialService';
import { storedPicture } from '../storedPictures';
import { openFeedShare } from './FeedShareSheet';
import { FollowButton } from './FollowButton';
import { PostBody } from './PostBody';

interface FeedCellProps {
  post: CommunityFeed;
  /** The contact number can be dialled. */
  canCall?: boolean;
  /** All of these must keep their identity. */
  onFollow?: (post: CommunityFeed) => void;
  /**
   * The same call serves liked and unliked posts: the cell passes only the post, not which of the
   * two is wanted.
   */
  onLike: (post: CommunityFeed) => void;
  onComment: (post: CommunityFeed) => void;
  /** Offered to the author. */
  onDelete?: (post: CommunityFeed) => void;
}

/** A post with what its readers can do. */
export const FeedCell = observer(function FeedCell({ post, canCall, onFollow, onLike, onComment, onDelete }: FeedCellProps) {
  const { user, is_self, is_like, like_count, comment_count } = post;
  // At most one control stands beside the name: `is_self` admits the delete, its opposite the
  // follow button, and each also needs its callback. In `ArticleList`, which passes no `onDelete`,
  // the user's own posts therefore show neither.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <PlainImage source={user.avatar || settings.defaultAvatar} style={styles.avatar} />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.name}>
            {user.nickname}
          </Text>
          <Text numberOfLines={1} style={styles.time}>
            {post.created_at}
          </Text>
        </View>
        {is_self && onDelete && <Action icon="feed_delete" text="删除" onPress={() => onDelete(post)} />}
        {!is_self && onFollow && <FollowButton isFollowed={post.is_follow} onPress={() => onFollow(post)} />}
      </View>
      <PostBody post={post} canCall={canCall} />
      <View style={styles.actions}>
        <Action icon="feed_share" text="分享" onPress={() => openFeedShare(post)} />
        <Action icon="feed_comment" text={withCount('评论', comment_count)} onPress={() => onComment(post)} />
        <Action
          icon={is_like ? 'feed_liked' : 'feed_like'}
          text={withCount('点赞', like_count)}
          isOn={is_like}
          onPress={() => onLike(post)}
        />
      </View>
    </View>
  );
});

/**
 * Zero is left out: 0 gives 点赞 alone, 12 gives 点赞 12. The result is also the button's
 * accessibility label, so the count is read out with it.
 */
const withCount = (label: string, count: number) => (count === 0 ? label : `${label} ${count}`);

interface ActionProps {
  /**
   * Taken from the picture lookup itself, so a name that it does not accept fails at compile time.
   */
  icon: Parameters<typeof storedPicture>[0];
  text: string;
  /**
   * Set for the like alone. Left undefined, the button reports no pressed state at all, which is
   * different from reporting that it is not pressed.
   */
  isOn?: boolean;
  onPress: () => void;
}

const Action = ({ icon, text, isOn, onPress }: ActionProps) => (
  <Touchable accessibilityRole="button" accessibilityLabel={text} aria-pressed={isOn} onPress={onPress} containerStyle={styles.action}>
    <PlainImage source={storedPicture(icon)} style={styles.icon} />
    <Text style={styles.actionText}>{text}</Text>
  </Touchable>
);

/**
 * These numbers go with `uiWidthPx: 375`. The feed's header calls `px2dp` without that option, so
 * a size copied from one to the other need not come out the same.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      card: { marginHorizontal: 10, marginTop: 10, paddingHorizontal: 15, paddingTop: 15, borderRadius: 8, backgroundColor: colors.elbg },
      head: { marginBottom: 10, flexDirection: 'row', alignItems: 'center' },
      avatar: { width: 40, height: 40, borderRadius: 20 },
      names: { flex: 1, marginHorizontal: 10 },
      name: { fontSize: 15, lineHeight: 22, fontWeight: 'bold' },
      time: { fontSize: 12, lineHeight: 18, color: colors.content },
      actions: {
        marginTop: 12,
        flexDirection: 'row',
        justifyContent: 'space-between',
        borderTopWidth: StyleSheet.hairlineWidth,
        borderTopColor: colors.lineTip,
      },
      action: { paddingVertical: 12, flexDirection: 'row', alignItems: 'center' },
      icon: { width: 18, height: 18, marginRight: 5 },
      actionText: { fontSize: 13, color: colors.textColor66 },
    },
    { uiWidthPx: 375 },
  ),
);
