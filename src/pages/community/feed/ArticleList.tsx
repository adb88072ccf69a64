/*
 * Puts the feed together: the header, the posts or a prompt for the missing position, the publish
 * button and the comment sheet. One `FeedStore` is made per mount and shared by these parts. It is
 * opened on mount and updated on each 'UpdateVqCommityPage' event, which is how added or deleted
 * comments reach the feed without a callback from the sheet.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { PagedList } from '~/component/lists/PagedList';
import { EmptyView } from '~/component/views/EmptyView';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { openSetting } from '~/native/nativeBridge';
import { PrivilegesCheck } from '~/native/privilegesCheck';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { FeedCommentEntry } from '../comments/FeedCommentEntry';
import type { CommunityFeed } from '../socialService';
import { storedPicture } from '../storedPictures';
import { FeedCell } from './FeedCell';
import { FeedHeader } from './FeedHeader';
import { FeedStore } from './FeedStore';
import { usePostActions } from './usePostActions';

const keyOf = ({ id }: CommunityFeed) => String(id);

/** The community's feed, as a screen of its own or in a tab. */
export default observer(function ArticleList({ businessName }: { businessName?: string }) {
  const [feed] = useState(() => new FeedStore());
  // Id of the post whose comments are open; undefined keeps the sheet closed.
  const [commented, setCommented] = useState<number>();
  useEffect(() => {
    // Both calls return a function that ends what they began. Running them on unmount keeps later
    // events from reaching a store whose screen is gone.
    const ends = [feed.open(), appEvents.on('UpdateVqCommityPage', feed.update)];
    return () => {
      for (const end of ends) end();
    };
  }, [feed]);

  const { onLike, onFollow } = usePostActions(feed.posts);
  const openComments = useCallback(({ id }: CommunityFeed) => setCommented(id), []);
  // Changes only with its handlers, so opening or closing the comments does not give the list a
  // new renderer.
  const renderPost = useCallback(
    ({ item }: { item: CommunityFeed }) => <FeedCell post={item} canCall onLike={onLike} onFollow={onFollow} onComment={openComments} />,
    [onLike, onFollow, openComments],
  );
  // `isLocated` is read at the tap, so a position that came after the last render counts too.
  const write = () => {
    if (feed.isLocated) navigationService.goToRoute('CommunityPushPosting');
    else Toast.show('定位失败！');
  };
  // The prompt replaces the list alone. The header stays, so the user can still switch to the
  // followed users, whose posts need no position.
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <FeedHeader feed={feed} title={businessName || '社群'} />
      {feed.lacksPosition ? (
        <NoPosition feed={feed} />
      ) : (
        <PagedList
          store={feed.posts}
          onRefresh={feed.refresh}
          keyExtractor={keyOf}
          renderItem={renderPost}
          empty={noPosts}
          end="没有更多数据了"
          style={styles.list}
        />
      )}
      <SingleTouchable onPress={write} style={styles.write}>
        <Text style={styles.writeText}>发布</Text>
      </SingleTouchable>
      <FeedCommentEntry postId={commented} onClose={() => setCommented(undefined)} />
    </SafeAreaView>
  );
});

/**
 * Made once, so the list gets the same element at every render. It may stand below its use because
 * the component reads it only when rendering, after the module has run.
 */
const noPosts = <EmptyView imgSource={storedPicture('feed_empty')} hitText={'还没有用户发言呢\n点击“发布”成为第一个吃螃蟹的人吧！'} />;

function NoPosition({ feed }: { feed: FeedStore }) {
  const allow = () => {
    // Noted before the user leaves for the settings, so that an `update` after the return can ask
    // for the position again.
    feed.expectPosition();
    // Outside iOS the settings are opened directly, and a toast appears only if the callback
    // brings a text that is not empty.
    if (hostApp.os === 'ios') PrivilegesCheck.requestAuthorization();
    else openSetting(text => text && Toast.show(text));
  };
  return (
    <View style={styles.noPosition}>
      <EmptyView
        imgSource={storedPicture('feed_no_location')}
        hitText="您当前未开启定位权限，请您开启权限后重试"
        style={styles.noPositionText}
      />
      <SingleTouchable onPress={allow} style={styles.allow}>
        <Text style={styles.writeText}>去设置</Text>
      </SingleTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: colors.minebg },
  write: { height: 48, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
  writeText: { fontSize: 16, color: '#fff' },
  noPosition: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  noPositionText: { flexGrow: 0, flexBasis: 'auto', paddingHorizontal: 20 },
  allow: { height: 44, marginTop: 24, paddingHorizontal: 48, borderRadius: 22, justifyContent: 'center', backgroundColor: colors.theme },
});
