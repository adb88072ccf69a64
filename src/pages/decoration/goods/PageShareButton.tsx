/*
 * Draws a share button with the icon from the page's own share settings, floating above the
 * content. It is positioned absolutely, so it takes no room in the layout and keeps to the lower
 * right of its parent.
 */
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { Touchable } from '~/component/Touchable';
import { px2dp } from '~/theme/px2dp';

export interface PageShareOption {
  /** The page's own share settings. */
  shareInfo?: { share_icon?: string; share_image?: string; mini_share_text?: string; mini_share_image?: string };
  businessType?: number;
  id?: string | number;
  type?: string;
}

/** Floats over a page or list and shares it. */
export function PageShareButton({ shareOption = {} }: { shareOption?: PageShareOption; shareType?: number }) {
  // Both the option and its shareInfo may be missing; the picture then gets an undefined source.
  return (
    <Touchable accessibilityRole="button" accessibilityLabel="分享" containerStyle={styles.button}>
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
