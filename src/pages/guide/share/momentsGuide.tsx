/*
 * Opens a dialog that walks the user through posting to WeChat moments, with finished steps ticked
 * and the open one plain. `shareZhuanWxq` and `openWxq` share this dialog and differ in what its
 * confirm button does: the first hands one picture to the native share and ignores a failure, the
 * second only opens WeChat.
 */
import { StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { openDialog } from '~/feedback/openDialog';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { shareWxq } from '~/native/nativeBridge';
import { colors } from '~/theme/colors';
import { FontAntDesignIcon } from '~/theme/icons/FontAntDesignIcon';
import { Text } from '~/theme/Text';

interface GuideOptions {
  /** The share text lies on the clipboard. */
  isTextCopied?: boolean;
}

const Step = ({ text, isDone = false }: { text: string; isDone?: boolean }) => (
  <View style={styles.step}>
    <FontAntDesignIcon name={isDone ? 'checkcircle' : 'checkcircleo'} size={16} color={isDone ? colors.theme : colors.content} />
    <Text style={[styles.text, !isDone && styles.open]}>{text}</Text>
  </View>
);

/**
 * The step about the copied text shows unless a caller passes `isTextCopied: false`, so callers
 * that copy no text have to say so.
 */
const openGuide = (confirmPress: () => void, { isTextCopied = true }: GuideOptions = {}) =>
  openDialog.confirm({
    title: '朋友圈分享攻略',
    contentComponent: (
      <View style={styles.steps}>
        {isTextCopied && <Step text="分享文案已自动复制" isDone />}
        <Step text="图片已保存至手机相册" isDone />
        <Step text="朋友圈选择相册图片并粘贴文案" />
      </View>
    ),
    confirmText: '打开朋友圈',
    confirmPress,
  });

/** For one picture, which goes to WeChat moments at once. */
export const shareZhuanWxq = (payload: { img: string; description?: string }, options?: GuideOptions) =>
  openGuide(() => void shareWxq(payload).catch(noop), options);

const weChat = 'weixin://';

/** For several pictures, which the user posts by hand. */
export const openWxq = (_payload?: { img: unknown }, done: () => void = noop) =>
  openGuide(async () => {
    try {
      // Returning here skips `done`, so the caller isn't told of a success when WeChat can't be
      // opened.
      if (!(await hostApp.canOpenURL(weChat))) return Toast.show('请先安装微信');
      await hostApp.openURL(weChat);
      // Means that WeChat was opened, not that anything was posted.
      done();
    } catch {
      Toast.show('请先安装微信');
    }
  });

const styles = StyleSheet.create({
  steps: { marginBottom: 20 },
  step: { flexDirection: 'row', alignItems: 'center', paddingVertical: 7 },
  text: { flexShrink: 1, marginLeft: 8, fontSize: 14, color: colors.theme },
  open: { color: colors.content },
});
