/*
 * Lists the messages of one feed from the shared store and marks that feed as read once it is
 * mounted. The tab type picks the feed, the paged list works directly on that store, and each
 * message is drawn as a card with title, time and text.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { EmptyView } from '~/component/views/EmptyView';
import { Diment } from '~/host/metrics';
import type { MessageItem } from '~/services/messageAPI';
import { messageStore } from '~/stores/messageStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { timestamp } from '~/utils/relativeTime';

/**
 * Defined outside the component so that the list gets the same function on every render.
 */
const renderMessage = ({ item }: { item: MessageItem }) => <MessageCard message={item} />;

/**
 * Two messages can share a creation time, so the index is added: equal times at positions 0 and 1
 * still give different keys.
 */
const keyOf = ({ created_at }: MessageItem, index: number) => `${created_at}-${index}`;

/** One type of messages: "1" from the system, "2" for the user. Showing them marks them read. */
export function MessageList({ tabType = '1' }: { tabType?: '1' | '2' }) {
  const feed = tabType === '1' ? messageStore.sys : messageStore.user;
  // Runs again when the tab type brings another feed. The void matters: without it the effect
  // would return the call's result, and React accepts only a cleanup function or nothing there.
  useEffect(() => void feed.readAll(), [feed]);

  return (
    <PagedList
      store={feed}
      renderItem={renderMessage}
      keyExtractor={keyOf}
      refreshing={false}
      empty={<EmptyView imgSource={Images.msg_empty} hitText="暂无消息" />}
      style={styles.list}
    />
  );
}

/**
 * Redraws only when it is given a different message object. The dot appears when is_show equals 1
 * as a number, so both 1 and "1" count.
 */
const MessageCard = memo(function MessageCard({ message }: { message: MessageItem }) {
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text numberOfLines={1} style={styles.title}>
          {Number(message.is_show) === 1 && <Text style={styles.dot}>• </Text>}
          {message.title}
        </Text>
        <Text numberOfLines={1} style={styles.time}>
          {timestamp(message.created_at)}
        </Text>
      </View>
      <View style={styles.panel}>
        <Text style={styles.describe}>{message.describe}</Text>
      </View>
    </View>
  );
});

/**
 * The title's limit is worked out once, when the module loads: a width of 390 gives 234, and a
 * later change of the window size doesn't alter it. Longer titles are cut to one line, leaving
 * room for the time.
 */
const styles = StyleSheet.create({
  list: { backgroundColor: colors.bodybg },
  card: { marginHorizontal: 10, marginTop: 10, padding: 12, borderRadius: 8, backgroundColor: colors.elbg },
  head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  title: { flexShrink: 1, maxWidth: Diment.size.width * 0.6, fontSize: 15, fontWeight: 'bold' },
  dot: { color: colors.theme },
  time: { marginLeft: 8, fontSize: 12, color: colors.content },
  panel: { marginTop: 10, padding: 10, borderRadius: 6, backgroundColor: colors.bodybg },
  describe: { fontSize: 13, lineHeight: 20, color: colors.textColor66 },
});
