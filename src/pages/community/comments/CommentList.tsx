/*
 * Draws a thread as a paged list with an input beneath it, and decides what a tap on reply means:
 * with `onOpen` the comment is handed up so that its replies can be shown, without it the draft is
 * aimed at that comment. Loading, sending and deleting stay in the thread, whose observable rows
 * and head bring the results back here.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Dialog } from '~/component/dialog';
import { PagedList } from '~/component/lists/PagedList';
import { colors } from '~/theme/colors';
import type { CommunityComment } from '../socialService';
import { CommentInput } from './CommentInput';
import type { CommentThread } from './CommentThread';
import { FeedCommentCell } from './FeedCommentCell';

interface CommentListProps {
  thread: CommentThread;
  /** Opens the replies of a comment; without it a reply is written here. */
  onOpen?: (comment: CommunityComment) => void;
}

const keyOf = ({ id }: CommunityComment) => `item-${id}`;

/** The comments on a post or the replies to one of them, with the input for another. */
export const CommentList = observer(function CommentList({ thread, onOpen }: CommentListProps) {
  const { rows, draft, head, isReplies } = thread;
  // `load` returns nothing, so the effect has no cleanup; another thread in the same mounted list
  // is loaded in its turn.
  useEffect(() => thread.load(), [thread]);

  const answer = useCallback(
    (comment: CommunityComment) => (onOpen ? onOpen(comment) : draft.open({ id: comment.id, nickname: comment.user.nickname })),
    [onOpen, draft],
  );
  // `remove` catches its own failure and shows it, so the promise can be dropped here.
  const askDelete = useCallback(
    ({ id }: CommunityComment) => Dialog.open({ contentText: '是否确认删除该评论？', confirmPress: () => void thread.remove(id) }),
    [thread],
  );
  const renderRow = useCallback(
    ({ item }: { item: CommunityComment }) => (
      <FeedCommentCell comment={item} kind={isReplies ? 'reply' : 'comment'} onReply={answer} onDelete={askDelete} />
    ),
    [isReplies, answer, askDelete],
  );
  // True while loading with no page held. A first load that fails ends the wait too, as its state
  // is then no longer 'loading', and head and input appear.
  const isWaiting = rows.page === undefined && rows.state === 'loading';
  return (
    <View style={styles.page}>
      <PagedList
        store={rows}
        keyExtractor={keyOf}
        renderItem={renderRow}
        end={null}
        ListHeaderComponent={head && !isWaiting ? <FeedCommentCell comment={head} kind="head" /> : undefined}
        style={styles.list}
      />
      {!isWaiting && <CommentInput draft={draft} />}
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1 }, list: { backgroundColor: colors.elbg } });
