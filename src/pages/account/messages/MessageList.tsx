import { observer } from 'mobx-react-lite';
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodList } from '~/component/goodsList/GoodList';
import { SeparatorLine } from '~/component/rows/SeparatorLine';
import { EmptyView } from '~/component/views/EmptyView';
import { NetError } from '~/component/views/NetError';
import { LoadingView } from '~/feedback/LoadingView';
import { Diment } from '~/host/metrics';
import type { MessageItem } from '~/services/messageAPI';
import { type MessageFeed, MessageFoot } from '~/stores/messageStore';
import { useStores } from '~/stores/StoresContext';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { timestamp } from '~/utils/relativeTime';

const placeOf = (_: MessageItem, index: number) => String(index);
const renderMessage = ({ item }: { item: MessageItem }) => <MessageCard message={item} />;

/** One type of messages: "1" from the system, "2" for the user. Showing them marks them read. */
export const MessageList = observer(function MessageList({ tabType = '1' }: { tabType?: '1' | '2' }) {
  const { message } = useStores();
  const feed = tabType === '1' ? message.sys : message.user;
  useEffect(() => void feed.readAll(), [feed]);

  return (
    <GoodList<MessageItem>
      data={feed.list}
      renderItem={renderMessage}
      keyExtractor={placeOf}
      refreshing={false}
      onRefresh={feed.reload}
      onEndReached={feed.loadMore}
      onEndReachedThreshold={0.1}
      ListEmptyComponent={<NoMessages feed={feed} />}
      ListFooterComponent={<Foot foot={feed.showFoot} />}
      style={styles.list}
    />
  );
});

const NoMessages = observer(function NoMessages({ feed }: { feed: MessageFeed }) {
  if (feed.state === 'loading') return <LoadingView.Default />;
  if (feed.state === 'failed') return <NetError doRefresh={feed.reload} />;
  return <EmptyView imgSource={Images.msg_empty} hitText="暂无消息" />;
});

function Foot({ foot }: { foot: number }) {
  if (foot === MessageFoot.none) return null;
  const isLoading = foot === MessageFoot.loading;
  return <SeparatorLine text={isLoading ? '正在加载中' : '没有更多数据'} needIndicator={isLoading} />;
}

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
