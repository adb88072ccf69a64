/*
 * Draws a floating picture button that hands the page's share options to ShareModal when tapped;
 * its picture comes from the same options.
 */
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { ShareModal, type ShareParams, type ShareType } from '~/component/share/ShareModal';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';

export type PageShareOption = Partial<ShareParams[5] | ShareParams[9]>;

/** Floats over a page or list and shares it. */
export function PageShareButton({ shareOption = {}, shareType }: { shareOption?: PageShareOption; shareType?: ShareType | 0 }) {
  // A missing type and 0 both become 5, which is why this is not a nullish fallback. The cast
  // leaves the options as they are, so fields may still be absent.
  const share = () => ShareModal.show({ show: true, shareType: shareType || 5, shareParams: shareOption as ShareParams[5] });
  return (
    <Touchable accessibilityRole="button" accessibilityLabel="分享" onPress={share} containerStyle={styles.button}>
      <Image source={shareOption.shareInfo?.share_icon} style={styles.icon} />
    </Touchable>
  );
}

const styles = StyleSheet.create(
  px2dp({
    button: { position: 'absolute', bottom: 20, right: px2dp._not(20) },
    icon: { width: 120, height: 120 },
  }),
);
