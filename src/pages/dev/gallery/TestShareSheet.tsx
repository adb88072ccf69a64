/*
 * Shows a bottom sheet with four share targets and a cancel button. A tapped target closes the
 * sheet, shares fixed contents to its platform, and the result code comes back as a toast. Whether
 * the sheet is open is decided by the owner, through `visible` and `setModalVisible`.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { settings } from '~/config/settings';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Toast } from '~/feedback/Toast';
import type { SharePlatform } from '~/host/toviShare/types';
import { ToviShare } from '~/native/ToviShare';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * The sheet holds no state of its own: unless the owner answers `setModalVisible(false)` by
 * lowering `visible`, it stays open.
 */
interface TestShareSheetProps {
  visible?: boolean;
  setModalVisible: (visible: boolean) => void;
}

/**
 * The platform numbers don't follow the display order, so a reordered entry has to keep its
 * number: the second one, QQ空间, is 4.
 */
const targets: [label: string, picture: number, platform: SharePlatform][] = [
  ['QQ好友', Images.ziying_qq, 0],
  ['QQ空间', Images.ziying_qqz, 4],
  ['微信好友', Images.ziying_wechat, 2],
  ['朋友圈', Images.ziying_pyq, 3],
];

/**
 * Lists just the codes with a message of their own; a code not found here, such as 5, is reported
 * as '分享成功'. The brackets around -1 are needed because a negative number can't be a plain property
 * name.
 */
const results: Record<number, string> = { 2008: '检测到没有安装应用', 0: '检测到没有安装应用', [-1]: '分享失败' };

const share = (platform: SharePlatform) =>
  ToviShare.share('1111111111111111', `${settings.storageUrl}/logo/1.svg`, settings.sharePageUrl, '分享测试一下111111111', platform, code =>
    Toast.show(results[code] ?? '分享成功'),
  );

/** Shares fixed contents, to try the host's own sharing. */
export function TestShareSheet({ visible = false, setModalVisible }: TestShareSheetProps) {
  // Shared by the backdrop, the back action, the cancel button and the targets, so closing works
  // the same way from each.
  const hide = () => setModalVisible(false);
  return (
    <ModalLayer visible={visible} align="bottom" onBackdrop={hide} onBack={hide}>
      <View style={styles.box}>
        <View style={styles.targets}>
          {targets.map(([label, picture, platform]) => (
            <Touchable
              key={label}
              accessibilityRole="button"
              containerStyle={styles.target}
              onPress={() => {
                // The sheet is told to close before sharing starts, so it doesn't wait for the
                // result, which arrives as a toast.
                hide();
                share(platform);
              }}
            >
              <Image source={picture} style={styles.picture} />
              <Text style={styles.label}>{label}</Text>
            </Touchable>
          ))}
        </View>
        <Touchable accessibilityRole="button" onPress={hide} containerStyle={styles.cancel}>
          <Text>取消</Text>
        </Touchable>
      </View>
    </ModalLayer>
  );
}

/**
 * These sizes are drawn for a width of 375, which `px2dp` is told through `uiWidthPx`; copying
 * them to a sheet without that option would change the scale.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      box: { width: '100%', height: 175, borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: colors.elbg },
      targets: { flex: 1, flexDirection: 'row', alignItems: 'center' },
      target: { flex: 1, alignItems: 'center' },
      picture: { width: 44, height: 44 },
      label: { marginTop: 8, fontSize: 12 },
      cancel: { height: 48, justifyContent: 'center', alignItems: 'center', borderTopWidth: 1, borderTopColor: colors.divider },
    },
    { uiWidthPx: 375 },
  ),
);
