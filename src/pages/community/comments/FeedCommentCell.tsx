/*
 * Draws one comment in three roles chosen by `kind`: a row of the comments, the head above the
 * replies, or an indented reply. The comment's data and the handlers passed in decide which
 * controls appear. A tap only gives the comment back to its handler, so the cell changes nothing
 * itself.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { PlainImage } from '~/component/image/PlainImage';
import { settings } from '~/config/settings';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import type { CommunityComment } from '../socialService';

interface FeedCommentCellProps {
  comment: CommunityComment;
  /** A row of the comments, the head of the replies or a row of them. */
  kind: 'comment' | 'head' | 'reply';
  /** These keep their identity. */
  onReply?: (comment: CommunityComment) => void;
  /**
   * Has an effect only on comments with `is_self`; the others show no delete even when it is
   * passed.
   */
  onDelete?: (comment: CommunityComment) => void;
}

export const FeedCommentCell = observer(function FeedCommentCell({ comment, kind, onReply, onDelete }: FeedCommentCellProps) {
  const { user, is_self, comment_count } = comment;
  // Only a row of the comments links to replies, since the head already stands above its own. A
  // `comment_count` of 0 hides the link, 3 gives 共3条回复. The link calls the same `onReply` as the
  // button in the head of the cell.
  const hasReplies = kind === 'comment' && comment_count !== 0;
  // The result is `onDelete` itself or something falsy, so a truthy `mayDelete` also proves that
  // the handler exists.
  const mayDelete = is_self && onDelete;
  // The foot is left out when it would be empty. If it holds only the delete, `marginLeft: 'auto'`
  // still keeps that at the right edge.
  return (
    <View style={[styles.row, kind === 'reply' && styles.indented]}>
      <View style={styles.head}>
        <PlainImage source={user.avatar || settings.defaultAvatar} style={styles.avatar} />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.name}>
            {user.nickname}
          </Text>
          <Text style={styles.time}>{comment.created_at}</Text>
        </View>
        {onReply && (
          <SingleTouchable onPress={() => onReply(comment)} style={styles.reply}>
            <PlainImage source={Images.comment_ic} style={styles.icon} />
            <Text style={styles.small}>回复</Text>
          </SingleTouchable>
        )}
      </View>
      <Text selectable style={styles.text}>
        {kind === 'reply' && comment.is_reply && (
          <>
            回复<Text style={styles.answered}>{comment.reply_user.nickname}</Text>:
          </>
        )}
        {comment.content}
      </Text>
      {(hasReplies || mayDelete) && (
        <View style={styles.foot}>
          {hasReplies && (
            <SingleTouchable onPress={() => onReply?.(comment)} style={styles.link}>
              <Text style={styles.linkText}>共{comment_count}条回复 &gt;</Text>
            </SingleTouchable>
          )}
          {mayDelete && (
            <SingleTouchable onPress={() => onDelete(comment)} style={[styles.link, styles.last]}>
              <Text style={styles.small}>删除</Text>
            </SingleTouchable>
          )}
        </View>
      )}
    </View>
  );
});

/**
 * Text and foot start at 44, the avatar's 36 plus the 8 before the names. An indented row starts
 * at 46, the usual 10 plus 36, so a reply's avatar begins where the head's avatar ends.
 */
const styles = StyleSheet.create({
  row: {
    marginLeft: 10,
    paddingRight: 10,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  indented: { marginLeft: 46 },
  head: { flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 36, height: 36, borderRadius: 18 },
  names: { flex: 1, marginHorizontal: 8 },
  name: { fontSize: 14, lineHeight: 20 },
  time: { fontSize: 11, lineHeight: 16, color: colors.content },
  reply: { paddingVertical: 6, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 16, height: 16, marginRight: 4 },
  small: { fontSize: 12, color: colors.content },
  text: { marginTop: 6, marginLeft: 44, fontSize: 14, lineHeight: 21 },
  answered: { fontWeight: 'bold' },
  foot: { marginLeft: 44, flexDirection: 'row' },
  link: { paddingVertical: 6 },
  linkText: { fontSize: 12, color: '#4A7CEB' },
  last: { marginLeft: 'auto' },
});
