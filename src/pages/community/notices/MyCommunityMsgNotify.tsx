/*
 * The entry page of the community messages: three rows lead to comments, audit results and
 * settings. Counts and settings are read on mount and again at each `VqSettingRefreshed` event.
 * The counts are state of this screen, while the way to show them, number or dot, comes from the
 * shared settings store, which each row observes for itself.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { PlainImage } from '~/component/image/PlainImage';
import { CountBadge, countText } from '~/component/views/CountBadge';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { failureTeller } from '~/feedback/failureTeller';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { newest } from '~/utils/newest';
import { socialService } from '../socialService';
import { storedPicture } from '../storedPictures';
import { communitySettingStore } from './communitySettingStore';

/** What is new for the user, and how to be told of it. */
export default function MyCommunityMsgNotify() {
  // Zeros show neither badge nor dot, so the rows look quiet until the first answer comes.
  const [counts, setCounts] = useState({ comment_count: 0, audit_count: 0 });
  useEffect(() => {
    // Lives as long as the effect, so that all its reads are counted in one sequence.
    const turn = newest();
    const read = () => {
      void communitySettingStore.init();
      // Taken before the request goes out, so turns follow the order of asking. If the first read
      // answers after the second, its check fails and the fresher counts stay.
      const isNewest = turn();
      // A failure is told to the user and leaves the last counts standing.
      socialService.getNoticeNum().then(answer => isNewest() && setCounts(answer), failureTeller());
    };
    read();
    // What `on` returns serves as the effect's cleanup, ending the subscription when the screen
    // goes.
    return appEvents.on('VqSettingRefreshed', read);
  }, []);
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header title="消息通知" containerStyle={{ backgroundColor: colors.elbg }} />
      <View style={styles.card}>
        <Entry title="评论" icon="notice_comment" count={counts.comment_count} route="MyCommunityMsgNotifyDetail" />
        <Entry title="审核" icon="notice_audit" count={counts.audit_count} route="CommunityAudtList" hasLine />
        <Entry title="设置" icon="notice_setting" route="CommunitySetting" hasLine />
      </View>
    </SafeAreaView>
  );
}

interface EntryProps {
  title: string;
  icon: 'notice_comment' | 'notice_audit' | 'notice_setting';
  /**
   * The settings row passes none; it then counts as 0 and shows no mark.
   */
  count?: number;
  route: 'MyCommunityMsgNotifyDetail' | 'CommunityAudtList' | 'CommunitySetting';
  hasLine?: boolean;
}

/**
 * Observes by itself because the screen around it doesn't: without this, a changed setting would
 * leave the old kind of mark until something else redrew the row.
 */
const Entry = observer(function Entry({ title, icon, count = 0, route, hasLine }: EntryProps) {
  // Any value but 1 gives the dot, also before the settings are loaded.
  const showsNumber = communitySettingStore.comment_count_show === 1;
  // The label says in words what the mark shows: with a count of 3 and numbers off, the comment
  // row reads "评论，有新消息", and with a count of 0 just "评论".
  return (
    <SingleTouchable
      accessibilityLabel={count > 0 ? `${title}，${showsNumber ? `${countText(count)}条` : '有'}新消息` : title}
      onPress={() => navigationService.goToRoute(route)}
      style={[styles.row, hasLine && styles.line]}
    >
      <PlainImage source={storedPicture(icon)} style={styles.icon} />
      <Text style={styles.title}>{title}</Text>
      {showsNumber ? (
        <CountBadge text={countText(count)} isShow={count > 0} backgroundColor="#FF3B3B" defaultWidth={18} style={styles.pill} />
      ) : (
        count > 0 && <View style={styles.dot} />
      )}
      <PlainImage source={storedPicture('arrow_right')} style={styles.arrow} />
    </SingleTouchable>
  );
});

/**
 * `pill` keeps the badge in the flow of the row, between title and arrow.
 */
const styles = StyleSheet.create({
  card: { margin: 12, paddingHorizontal: 12, borderRadius: 8, backgroundColor: colors.elbg },
  row: { height: 64, flexDirection: 'row', alignItems: 'center' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
  icon: { width: 36, height: 36, marginRight: 12 },
  title: { flex: 1, fontSize: 15 },
  pill: { position: 'relative', left: 0, top: 0 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#FF3B3B' },
  arrow: { width: 18, height: 18, marginLeft: 6 },
});
