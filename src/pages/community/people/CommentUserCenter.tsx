/*
 * Shows the user's figures above a paged list of their posts, and lets them like, comment on or
 * delete each one. A UserCentreStore made on mount holds both the profile and the posts; observer
 * renders the page again when the profile arrives. Comments open in an entry below the list,
 * steered by the id kept here, and a change in them renews just that post.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Dialog } from '~/component/dialog';
import { PagedList } from '~/component/lists/PagedList';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { FeedCommentEntry } from '../comments/FeedCommentEntry';
import { FeedCell } from '../feed/FeedCell';
import { renewPost, usePostActions } from '../feed/usePostActions';
import type { CommunityFeed } from '../socialService';
import { ProfileCard } from './ProfileCard';
import { UserCentreStore } from './UserCentreStore';

const keyOf = ({ id }: CommunityFeed) => String(id);

/** The user's own page in the community: figures, and the posts that others see. */
export default observer(function CommentUserCenter() {
  const [centre] = useState(() => new UserCentreStore());
  // The id of the post whose comments are open; undefined when none are, which is also how closing
  // resets it.
  const [commented, setCommented] = useState<number>();
  const { posts, profile } = centre;
  // The first load is open, and later events call renew. The list gets open as its onRefresh too,
  // so that the figures are read again along with the posts.
  useEffect(() => {
    centre.open();
    return appEvents.on('RefreshCommunityUserCenter', centre.renew);
  }, [centre]);

  const { onLike } = usePostActions(posts);
  const openComments = useCallback(({ id }: CommunityFeed) => setCommented(id), []);
  // Nothing is sent until the user confirms. The store tells of success or failure itself, so its
  // promise can be dropped.
  const askDelete = useCallback(
    ({ id }: CommunityFeed) => Dialog.open({ contentText: '是否删除动态？', confirmPress: () => void centre.remove(id) }),
    [centre],
  );
  // Its callbacks are memoized as well, so renderItem keeps its identity when commented changes
  // and opening the comments gives the list no reason to draw its rows again.
  const renderPost = useCallback(
    ({ item }: { item: CommunityFeed }) => <FeedCell post={item} onLike={onLike} onComment={openComments} onDelete={askDelete} />,
    [onLike, openComments, askDelete],
  );
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header title="个人中心" containerStyle={{ backgroundColor: colors.elbg }} />
      <PagedList
        store={posts}
        onRefresh={centre.open}
        keyExtractor={keyOf}
        renderItem={renderPost}
        ListHeaderComponent={
          <>
            {profile && <ProfileCard profile={profile} />}
            <Text style={styles.heading}>我的发布</Text>
          </>
        }
        empty="您还没有发布哦~"
        end="已经到底啦~"
        style={styles.list}
      />
      <FeedCommentEntry postId={commented} onClose={() => setCommented(undefined)} onChange={id => void renewPost(posts, id)} />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  list: { backgroundColor: colors.minebg },
  heading: { marginTop: 14, marginHorizontal: 14, fontSize: 16, lineHeight: 24, fontWeight: 'bold' },
});
