/*
 * Draws the bar above the feed from the `FeedStore` and sends taps back to it or on to other
 * screens. The place stands on the left, two icons with badges on the right, and the tabs below.
 * As an observer it follows the store's place, counts and tabs without props for them, and
 * choosing a tab goes straight to `feed.select`.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { Image } from '~/component/image/Image';
import { ScrollTabBar, type TabRenderInfo } from '~/component/tabs/ScrollTabBar';
import { CountBadge, countText } from '~/component/views/CountBadge';
import { Header } from '~/component/views/HeaderBar';
import { navigationService } from '~/core/navigationService';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { storedPicture } from '../storedPictures';
import type { FeedStore } from './FeedStore';

/** The place of the posts, the way to notices and to the user's own page, and the tabs. */
export const FeedHeader = observer(function FeedHeader({ feed, title }: { feed: FeedStore; title: string }) {
  // The message badge adds two of these: 2 comments and 3 audits show as 5. The fans are counted
  // on the other icon.
  const { comment_count, audit_count, fans_count } = feed.counts;
  // One button with two uses: with a place known it opens the choice of another, without one it
  // starts locating. The label shows `placeName` in both cases.
  const choosePlace = () => {
    if (feed.isLocated) navigationService.goToRoute('OtoLocaltion', { type: 'community' });
    else void feed.locate();
  };
  // `tabIndex` can move without a tap here: when the chosen topic is gone, the store falls back to
  // tab 0.
  return (
    <>
      <Header
        title={title}
        containerStyle={styles.white}
        centerContainerStyle={styles.centre}
        leftComponent={
          <SingleTouchable accessibilityLabel={`位置：${feed.placeName}`} onPress={choosePlace} style={styles.place}>
            <Image source={storedPicture('feed_place')} style={styles.pin} />
            <Text numberOfLines={1} style={styles.placeName}>
              {feed.placeName}
            </Text>
            <Image source={storedPicture('feed_open')} style={styles.arrow} />
          </SingleTouchable>
        }
        rightComponent={
          <>
            <HeaderIcon label="消息通知" icon="feed_message" count={comment_count + audit_count} route="MyCommunityMsgNotify" />
            <HeaderIcon label="个人中心" icon="feed_user" count={fans_count} route="CommentUserCenter" />
          </>
        }
      />
      <View style={styles.tabs}>
        <ScrollTabBar data={feed.tabs} initPage={feed.tabIndex} onChange={feed.select} renderItem={renderTab} />
      </View>
    </>
  );
});

interface HeaderIconProps {
  label: string;
  icon: 'feed_message' | 'feed_user';
  count: number;
  /**
   * Limited to screens that are opened without parameters, unlike the choice of a place, which is
   * passed a `type`.
   */
  route: 'MyCommunityMsgNotify' | 'CommentUserCenter';
}

/**
 * The badge is mounted at any count and told by `isShow` whether to appear; at 0 it does not.
 */
const HeaderIcon = ({ label, icon, count, route }: HeaderIconProps) => (
  <SingleTouchable accessibilityLabel={label} onPress={() => navigationService.goToRoute(route)} style={styles.iconBox}>
    <Image source={storedPicture(icon)} style={styles.icon} />
    <CountBadge text={countText(count)} isShow={count > 0} backgroundColor="#FF3B3B" isAtEdge />
  </SingleTouchable>
);

/**
 * The visible title is positioned absolutely and adds nothing to the tab's size. The hidden one
 * stands in the flow and does that, and `aria-hidden` keeps a screen reader from reading the title
 * twice.
 */
const renderTab = ({ item, isActive, onPress }: TabRenderInfo<{ title: string }>) => (
  <Touchable accessibilityRole="tab" aria-selected={isActive} onPress={onPress} containerStyle={styles.tab}>
    {/* Gives the tab the width of its active look, so that it never changes its width. */}
    <Text aria-hidden style={[styles.activeName, styles.hidden]}>
      {item.title}
    </Text>
    <Text style={[styles.name, isActive && styles.activeName]}>{item.title}</Text>
  </Touchable>
);

/**
 * `bottom: 14` in `name` repeats the tab's `paddingBottom`, and both titles have a line height of
 * 22, so the visible one lies right over the hidden one. Change these values together. In the tab,
 * `activeName` comes after `name` in the style list, so its size, weight and colour win.
 */
const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    centre: { flex: 1.2 },
    place: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 20 },
    pin: { width: 32, height: 32 },
    placeName: { flexShrink: 1, marginHorizontal: 4, fontSize: 13 },
    arrow: { width: 24, height: 24 },
    iconBox: { marginLeft: 32, marginRight: 8, paddingVertical: 8 },
    icon: { width: 44, height: 44 },
    tabs: { height: 78, backgroundColor: colors.elbg },
    tab: { height: '100%', justifyContent: 'flex-end', paddingHorizontal: 20, paddingBottom: 14 },
    hidden: { opacity: 0 },
    name: { position: 'absolute', left: 0, right: 0, bottom: 14, textAlign: 'center', fontSize: 14, lineHeight: 22, color: '#888888' },
    activeName: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: '#373737' },
  }),
);
