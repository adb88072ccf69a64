/*
 * Shows a post's comments in a modal sheet with two pages, the comments and the replies to one of
 * them. The outer component holds the open reply thread, because the layer's back action depends
 * on it; the sheet owns the thread of comments and builds a reply thread when a comment is opened.
 * Changes run the other way: a reply thread renews the comments behind it and reports the post to
 * `onChange`.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { Image } from '~/component/image/Image';
import { TabPager } from '~/component/tabs/TabPager';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { movedUnderFinger } from '~/feedback/tapShield';
import { navigationBarHeight, statusBarHeight } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import type { CommunityComment } from '../socialService';
import { storedPicture } from '../storedPictures';
import { CommentList } from './CommentList';
import { CommentThread } from './CommentThread';

interface FeedCommentEntryProps {
  /** The post whose comments are shown; none while the sheet is closed. */
  postId?: number;
  onClose: () => void;
  /** Comments of this post were added or deleted. The feed hears of it by itself. */
  onChange?: (postId: number) => void;
}

/** The comments of a post, in a sheet over the screen. */
export function FeedCommentEntry({ postId, onClose, onChange }: FeedCommentEntryProps) {
  const [replies, showReplies] = useState<CommentThread>();
  // Opening passes a thread, going back or closing passes undefined. State setters are stable, so
  // the dependency list can be empty, and the fixed identity helps `openReplies` to keep its own.
  const setReplies = useCallback((thread?: CommentThread) => {
    movedUnderFinger();
    showReplies(thread);
  }, []);
  // Undefined on the page of comments: the sheet then draws no back button and the layer's back
  // action falls to `close`.
  const back = replies ? () => setReplies(undefined) : undefined;
  const close = () => {
    // This state outlives the sheet, so without the reset the next post would open on the replies
    // of the last one.
    setReplies(undefined);
    onClose();
  };
  // The key mounts a new sheet for another post. This is needed because the sheet creates its
  // thread once and does not rebuild it for a changed `postId`.
  return (
    <ModalLayer visible={postId !== undefined} align="fill" onBack={back ?? close}>
      {postId !== undefined && (
        <Sheet key={postId} postId={postId} replies={replies} onOpen={setReplies} onBack={back} onClose={close} onChange={onChange} />
      )}
    </ModalLayer>
  );
}

interface SheetProps extends FeedCommentEntryProps {
  postId: number;
  replies?: CommentThread;
  onOpen: (replies: CommentThread) => void;
  onBack?: () => void;
}

/**
 * `page` and `renderPage` rely on this order: 0 for the comments, 1 for the replies.
 */
const pages = ['comments', 'replies'];

const Sheet = observer(function Sheet({ postId, replies, onOpen, onBack, onClose, onChange }: SheetProps) {
  const [comments] = useState(() => new CommentThread(postId, false, () => onChange?.(postId)));
  const openReplies = useCallback(
    ({ id }: CommunityComment) => {
      // A new or deleted reply can alter the `comment_count` in the comment's row, so the comments
      // are renewed while they stand behind the replies.
      const changed = () => {
        void comments.rows.renew();
        onChange?.(postId);
      };
      onOpen(new CommentThread(id, true, changed));
    },
    [comments, postId, onOpen, onChange],
  );
  // The number in the band follows the open page. It is 0 until a first page is held, and the band
  // then shows its label alone.
  const { total } = replies ?? comments;
  return (
    <View style={styles.sheet}>
      <View style={styles.title}>
        <Text style={styles.titleText}>评论</Text>
        {onBack && (
          <SingleTouchable accessibilityLabel="返回" hitSlop={15} onPress={onBack} style={[styles.control, styles.back]}>
            <ControlIcon name="angle-left" size={24} color={colors.font} />
          </SingleTouchable>
        )}
        <SingleTouchable accessibilityLabel="关闭" hitSlop={15} onPress={onClose} style={[styles.control, styles.close]}>
          <Image source={storedPicture('close')} style={styles.cross} />
        </SingleTouchable>
      </View>
      <View style={styles.band}>
        <Text style={styles.count}>{total > 0 ? `全部评论(${total})` : '全部评论'}</Text>
      </View>
      <TabPager
        tabs={pages}
        page={replies ? 1 : 0}
        onPage={() => {}}
        swipeEnabled={false}
        renderTabBar={() => null}
        renderPage={index =>
          index === 0 ? <CommentList thread={comments} onOpen={openReplies} /> : replies && <CommentList thread={replies} />
        }
      />
    </View>
  );
});

const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    marginTop: px2dp._px2dp(88) + statusBarHeight() + 44,
    paddingBottom: navigationBarHeight,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
    backgroundColor: colors.elbg,
  },
  title: { height: 54, alignItems: 'center', justifyContent: 'center' },
  titleText: { fontSize: 16, fontWeight: 'bold' },
  control: { position: 'absolute', top: 0, bottom: 0, width: 50, alignItems: 'center', justifyContent: 'center' },
  cross: { width: 20, height: 20 },
  back: { left: 0 },
  close: { right: 0 },
  band: { height: 30, paddingHorizontal: 12, justifyContent: 'center', backgroundColor: colors.minebg },
  count: { fontSize: 13, color: colors.textColor66 },
});
