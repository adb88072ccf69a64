/*
 * Puts a share button over a goods list; a press fetches the block's mini-program code and then
 * opens the share modal. The configuration that came with the loaded page decides between two
 * ways: a lucky picture takes precedence, otherwise the popular switch must be on. The popular way
 * adds a capture of the list view, while the lucky way sends configured pictures only.
 * LoadListBaseModel passes these configurations on for business 2 alone, so other blocks get no
 * button.
 */
import { observer } from 'mobx-react-lite';
import type { RefObject } from 'react';
import { StyleSheet, type View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { miniCodeLink, miniRouter } from '~/component/share/miniCode';
import { ShareModal } from '~/component/share/ShareModal';
import { captureView } from '~/host/capture';
import { Diment } from '~/host/metrics';
import { shareApi } from '~/services/shareApi';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { withAsyncLock } from '~/utils/asyncLock';
import type { ModuleListModel } from './ModuleListModel';

async function codeOf(id: number | string) {
  const { mini_share, config } = await shareApi.otoListShare({ id });
  const code = miniCodeLink(mini_share);
  // Both QR fields carry the same link.
  return { config, links: { mnqr: code, h5qr: code, mnRouter: miniRouter(mini_share) } };
}

/** Shares a picture of the list as it stands on the screen. */
const shareList = withAsyncLock(async ({ modId }: ModuleListModel, list: View | null) => {
  const { config, links } = await codeOf(modId);
  // The view was read from the ref at the press. If none was mounted then, the share ends here
  // without opening the modal.
  if (!list) return;
  // Taken after the request has answered, so the picture shows the list as it stands then, not at
  // the moment of the press.
  const listImg = await captureView(list, { width: 750, height: 1334, quality: 1 });
  await ShareModal.show({
    show: true,
    shareType: 6,
    shareParams: {
      ...links,
      listImg,
      bgImg: config.popular_goods_list_poster,
      qrTitle: config.popular_goods_list_share_content,
      miniUri: config.popular_goods_list_share_image,
    },
  });
});

const shareLucky = withAsyncLock(async ({ modId, pages }: ModuleListModel) => {
  // Before a page is there, the empty object makes all three undefined instead of throwing.
  const { group_goods_list_share_image, group_goods_list_poster, group_goods_list_share_content } = pages.page?.lucky_config ?? {};
  const { links } = await codeOf(modId);
  await ShareModal.show({
    show: true,
    shareType: 12,
    shareParams: {
      ...links,
      miniUri: group_goods_list_share_image,
      homeShareBg: group_goods_list_poster,
      qrTitle: group_goods_list_share_content,
    },
  });
});

/** Float over a list of hot goods or lucky group-buys of local life. */
export const ListShareButtons = observer(function ListShareButtons({
  store,
  list,
}: {
  store: ModuleListModel;
  list: RefObject<View | null>;
}) {
  const { popular_share_switch, popular_goods_list_image } = store.pages.page?.popular_config ?? {};
  const { group_goods_list_image } = store.pages.page?.lucky_config ?? {};
  if (group_goods_list_image) return <ShareButton picture={group_goods_list_image} onPress={() => void shareLucky(store)} />;
  // Number lets both 1 and "1" switch the button on. A missing switch becomes NaN and hides it.
  if (Number(popular_share_switch) !== 1) return null;
  return <ShareButton picture={popular_goods_list_image} onPress={() => void shareList(store, list.current)} />;
});

const ShareButton = ({ picture, onPress }: { picture?: string; onPress: () => void }) => (
  <Touchable accessibilityRole="button" accessibilityLabel="分享商品列表" onPress={onPress} containerStyle={styles.button}>
    <PlainImage source={picture} style={styles.picture} />
  </Touchable>
);

/**
 * The button sits a tenth of the window height above the bottom of its container: 80 for a height
 * of 800.
 */
const styles = StyleSheet.create({
  button: { position: 'absolute', right: 20, bottom: Diment.size.height * 0.1 },
  ...px2dp({ picture: { width: 120, height: 120 } }),
});
