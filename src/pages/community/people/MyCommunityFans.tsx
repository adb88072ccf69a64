/*
 * One screen for two lists of people, chosen by the route's pageName: the user's fans, or those
 * the user follows. The store loads pages through the matching call of the service, and useFollow
 * handles the button in each row. Once a change is known, the rows are edited at once, read again
 * from the server, and other screens are told by events.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { PagedList } from '~/component/lists/PagedList';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { settings } from '~/config/settings';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { FollowButton } from '../feed/FollowButton';
import { useFollow } from '../feed/useFollow';
import { socialPages } from '../socialPages';
import { type CommunityRelation, socialService } from '../socialService';

/**
 * Another pageName gets an empty title and, since only 'fans' selects the fans, the list of those
 * followed.
 */
const titles: Record<string, string> = { fans: '我的粉丝', follow: '我的关注' };
const keyOf = ({ id }: CommunityRelation) => String(id);

/**
 * The first event renews the user's own page, which shows the figures for fans and follows.
 */
function tellOthers() {
  appEvents.emit('RefreshCommunityUserCenter');
  appEvents.emit('UpdateVqCommityPage');
}

/**
 * The choice is made once, when the store is created; later pages use the same call. An answer is
 * passed on unchanged, and a failed first page tells nobody.
 */
function peopleStore(isFans: boolean) {
  const load = isFans ? socialService.fansList : socialService.followList;
  return socialPages(async paging => {
    const answer = await load(paging);
    // The first page has read who is new, which other screens count.
    if (paging.page === 1) tellOthers();
    return answer;
  });
}

/** The user's fans, or whom the user follows. */
export default function MyCommunityFans({ route }: ScreenProps<{ MyCommunityFans: { pageName?: string } | undefined }, 'MyCommunityFans'>) {
  // Opened without params, the screen shows the fans.
  const pageName = route.params?.pageName ?? 'fans';
  const isFans = pageName === 'fans';
  const [people] = useState(() => peopleStore(isFans));
  useEffect(() => void people.refresh(), [people]);

  const toggle = useFollow({
    endedText: '取消关注成功',
    // A fan stays a fan whether followed back or not, so there only the mark in the row changes.
    // In the other list the row is taken out. The edit shows the result without waiting for the
    // renewal that follows it.
    onChange(userId, is_follow) {
      people.edit(rows =>
        isFans ? rows.map(row => (row.user_id === userId ? { ...row, is_follow } : row)) : rows.filter(row => row.user_id !== userId),
      );
      void people.renew();
      tellOthers();
    },
    // The outcome isn't known here, so no row is edited and the server's answer decides.
    onUnsure: () => void people.renew(),
  });
  const renderRow = useCallback(
    ({ item: { user_id, user, is_follow } }: { item: CommunityRelation }) => {
      // Whoever is in the follow list counts as followed without a look at is_follow; among fans
      // that field decides whether the button offers to follow or to end it.
      const isFollowed = !isFans || is_follow;
      return (
        <View style={styles.row}>
          <PlainImage source={user.avatar || settings.defaultAvatar} style={styles.avatar} />
          <Text numberOfLines={1} style={styles.name}>
            {user.nickname}
          </Text>
          <FollowButton isFollowed={isFollowed} followedText="取消关注" onPress={() => toggle(user_id, isFollowed)} />
        </View>
      );
    },
    [isFans, toggle],
  );
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title={titles[pageName] ?? ''} containerStyle={{ backgroundColor: colors.elbg }} />
      <PagedList store={people} keyExtractor={keyOf} renderItem={renderRow} end={null} style={styles.list} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: colors.elbg },
  row: {
    marginHorizontal: 14,
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  avatar: { width: 40, height: 40, borderRadius: 20 },
  name: { flex: 1, marginHorizontal: 10, fontSize: 15 },
});
