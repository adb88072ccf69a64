/*
 * Lists the comments and replies that the user received and lets them be answered without leaving
 * the screen. One notice store and one comment draft are made together per mounted screen.
 * Pressing a card's reply button opens the draft with that writer as target, the input at the
 * bottom works on the same draft, and a sent answer makes the store read its notices again.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { PlainImage } from '~/component/image/PlainImage';
import { PagedList } from '~/component/lists/PagedList';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { CommentDraft, type CommentTarget } from '../comments/CommentDraft';
import { CommentInput } from '../comments/CommentInput';
import { CommentCategory, type CommentNotice, socialService } from '../socialService';
import { NoticeCard } from './NoticeCard';
import { noticePages } from './noticePages';
import { QuotedPost } from './QuotedPost';

/**
 * Id and status together tell notices apart: id 7 with status 1 and id 7 with status 2 are two
 * rows. The store and the list both use this function, so they agree on what is the same notice.
 */
const keyOf = ({ id, status }: CommentNotice) => `item-${id}-${status}`;

/**
 * Makes both at once because the draft's `onSent` needs the very store that the list shows.
 */
function openNotices() {
  const notices = noticePages(socialService.noticeCommentList, keyOf);
  const draft = new CommentDraft({
    // The category makes this a reply, so the id is that of the comment or reply being answered,
    // not of the post. Without a target, 0 is sent.
    send: (content, target) => socialService.publishFeed({ id: target?.id ?? 0, category: CommentCategory.reply, content }),
    onSent() {
      Toast.show('回复成功');
      void notices.renew();
    },
  });
  return { notices, draft };
}

/** What others wrote on the user's posts and comments, to be answered right here. */
export default function MyCommunityMsgNotifyDetail() {
  // Passed as a function, not called, so it runs on the first render alone; a second draft would
  // lose what the user has typed.
  const [{ notices, draft }] = useState(openNotices);
  useEffect(() => void notices.refresh(), [notices]);
  // The draft stays the same for the life of the screen, so the renderer does too, and typing
  // gives the list no reason to redraw its rows. `draft.open` is handed over without its object
  // and must be bound.
  const renderNotice = useCallback(
    ({ item }: { item: CommentNotice }) => <CommentNoticeCell notice={item} onReply={draft.open} />,
    [draft],
  );
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header title="消息通知" containerStyle={{ backgroundColor: colors.elbg }} />
      <PagedList store={notices} keyExtractor={keyOf} renderItem={renderNotice} end="已经到底啦~" style={styles.list} />
      <CommentInput draft={draft} placeholder="回复：" hasBar={false} returnSends={false} />
    </SafeAreaView>
  );
}

function CommentNoticeCell({ notice, onReply }: { notice: CommentNotice; onReply: (target: CommentTarget) => void }) {
  const { comment, reply, feed, created_at } = notice;
  // The newest writer heads the card and gets the answer. If B's reply 9 answers A's comment 4,
  // the card shows B, the target is 9, the grey box reads "回复A:" with B's words, and A's comment
  // stands below it. Without a reply, the comment's own writer and id are used.
  const { id, user } = reply ?? comment;
  return (
    <NoticeCard
      avatar={user.avatar}
      name={user.nickname}
      time={created_at}
      side={
        <SingleTouchable onPress={() => onReply({ id, nickname: user.nickname })} style={styles.reply}>
          <PlainImage source={Images.comment_ic} style={styles.icon} />
          <Text style={styles.replyText}>回复</Text>
        </SingleTouchable>
      }
    >
      {reply && (
        <View style={styles.answer}>
          <Text numberOfLines={1} style={styles.answerText}>
            {`回复${comment.user.nickname}:${reply.content}`}
          </Text>
        </View>
      )}
      <Text style={styles.text}>{comment.content}</Text>
      <QuotedPost post={feed} />
    </NoticeCard>
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: colors.minebg },
  reply: { paddingVertical: 8, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 16, height: 16, marginRight: 4 },
  replyText: { fontSize: 12, color: colors.content },
  answer: { marginBottom: 8, paddingHorizontal: 10, paddingVertical: 8, borderRadius: 6, backgroundColor: colors.minebg },
  answerText: { fontSize: 13, lineHeight: 20 },
  text: { fontSize: 14, lineHeight: 22 },
});
