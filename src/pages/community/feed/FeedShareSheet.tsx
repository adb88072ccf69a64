/*
 * Mounts a bottom sheet that offers four ways to share a post. Three send a link that carries the
 * user's invite code; the fourth sends a mini program card through a native call that differs by
 * platform. `openFeedShare` is the way in, and the backdrop, the cancel button, the back action
 * and the targets all use the same close. The caller gets no result: what the user needs to know
 * comes as a message.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { appJson } from '~/config/appJson';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { overlay } from '~/feedback/overlay/overlay';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { nativeMethod } from '~/host/nativeMethod';
import { type ShareContent, shareQq, shareWx, shareWxq } from '~/native/nativeBridge';
import { reqWrite } from '~/native/permissions';
import { ToviShare } from '~/native/ToviShare';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { CommunityFeed } from '../socialService';
import { storedPicture } from '../storedPictures';

type SharedPost = Pick<CommunityFeed, 'id' | 'content' | 'share_link'>;

/**
 * Read at each share and not once at load, so a configuration that arrives later is used. Without
 * an icon the result is an empty string.
 */
const appIcon = () => appStore.appConfig.app_market_icon?.ios ?? '';

/**
 * Takes the sender first and returns the handler for a post, so the three link targets differ in
 * nothing but `send`.
 */
const shareLink = (send: (content: ShareContent) => Promise<unknown>) => async (post: SharedPost) => {
  let inviteCode: string | undefined;
  try {
    // After a start nobody may have asked yet who the user is, and the invitation would not be counted.
    ({ inviteCode } = (await userStore.known()).user);
  } catch (error) {
    // Asking failed, so nothing is shared. A known user without a code is another case: the link
    // still goes out, with `inviteCode=` left empty.
    Toast.errorHandle(error);
    return;
  }
  // The code is appended with `&`, so `share_link` must already have a query: a link ending in
  // `?id=7` ends in `?id=7&inviteCode=AB` for the code AB.
  const link = `${post.share_link}&inviteCode=${inviteCode ?? ''}`;
  // It tells the user itself when nothing was shared.
  await send({ shareLink: link, title: post.content, description: post.content, img: appIcon() }).catch(noop);
};

function shareCard({ id, content }: SharedPost) {
  const icon = appIcon();
  const path = `/pages/community/dynamic-details/index?id=${id}`;
  // Spread into both native calls, so the order must suit both. `as const` fixes the length, which
  // TypeScript needs to accept a spread before the callback.
  const card = [content, '', icon, icon, appStore.appConfig.mini_app, path, appJson.MiniType] as const;
  if (hostApp.os === 'ios') {
    ToviShare.shareMiniProgramToPlatformType(1, ...card, code => {
      if (code === 2008) Toast.show('没有安装应用');
    });
    return;
  }
  reqWrite();
  nativeMethod.shareMiniProgramForAndroid(...card, (code, message) => {
    // The message is tested before the code, so a cancelled share that also reports 0 is not shown
    // as a missing app.
    if (message === 'cancel') Toast.show(' 取消分享');
    else if (code === 0) Toast.show(' 没有安装应用');
  });
}

/**
 * `title` is also the React key of a target, so it must be unique.
 */
const targets = [
  { title: '微信好友', icon: 'share_friend', share: shareLink(shareWx) },
  { title: '微信小程序', icon: 'share_mini', share: shareCard },
  { title: '朋友圈', icon: 'share_moments', share: shareLink(shareWxq) },
  { title: 'QQ', icon: 'share_qq', share: shareLink(shareQq) },
] as const;

const FeedShareSheet = ({ post, onClose }: { post: SharedPost; onClose: () => void }) => (
  <View style={styles.sheet}>
    <View style={styles.targets}>
      {targets.map(({ title, icon, share }) => (
        <Touchable
          key={title}
          accessibilityRole="button"
          onPress={() => {
            // Closing comes first, so the sheet does not stay open while the share waits for the
            // user to be known, or when it fails.
            onClose();
            void share(post);
          }}
          containerStyle={styles.target}
        >
          <Image source={storedPicture(icon)} style={styles.icon} />
          <Text style={styles.title}>{title}</Text>
        </Touchable>
      ))}
    </View>
    <Touchable accessibilityRole="button" onPress={onClose} containerStyle={styles.cancel}>
      <Text style={styles.cancelText}>取消</Text>
    </Touchable>
  </View>
);

/** Offers where to share a post. */
export function openFeedShare(post: SharedPost) {
  // `sheet` is read only when `close` runs, after `mount` has returned, which is why the two can
  // refer to each other.
  const close = () => sheet.destroy();
  const sheet = overlay.mount(
    <LayerFrame align="bottom" onBackdrop={close}>
      <FeedShareSheet post={post} onClose={close} />
    </LayerFrame>,
    'sheet',
    { animated: true, onBack: close },
  );
}

const styles = StyleSheet.create(
  px2dp(
    {
      sheet: { borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: colors.elbg },
      targets: { paddingVertical: 24, flexDirection: 'row', justifyContent: 'space-evenly' },
      target: { width: 80, alignItems: 'center' },
      icon: { width: 45, height: 45 },
      title: { marginTop: 8, fontSize: 12 },
      cancel: { height: 50, alignItems: 'center', justifyContent: 'center', borderTopWidth: 1, borderTopColor: colors.divider },
      cancelText: { fontSize: 15 },
    },
    { uiWidthPx: 375 },
  ),
);
