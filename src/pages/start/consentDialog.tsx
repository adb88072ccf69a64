import { RenderHTML } from '@native-html/render';
import { ScrollView, StyleSheet } from 'react-native';
import { openDialog } from '~/component/dialog/openDialog';
import { ConfirmDialog } from '~/component/modals/ConfirmDialog';
import { Text } from '~/component/Text';
import { appJson } from '~/config/appJson';
import { hostApp } from '~/host/app';
import { Diment } from '~/host/metrics';
import { appStore } from '~/stores/appStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';

const openPage = (protocol: 'agreement' | 'privacy') => () =>
  void hostApp.openURL(`${appJson.userAgreementAndPrivacyPolicy}?type=1&protocol=${protocol}`).catch(() => {});

const openWebLink = (_: unknown, address: string) => {
  if (/^https?:/i.test(address)) void hostApp.openURL(address).catch(() => {});
};
// The default margins would leave the small box half empty.
const heading = { fontSize: 14, marginTop: 4, marginBottom: 6 };
const tagStyles = { h1: heading, h2: heading, h3: heading, h4: heading, p: { marginTop: 0, marginBottom: 8 } };
const linkRenderer = { a: { onPress: openWebLink } };

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Text style={styles.link} onPress={onPress} accessibilityRole="link">
    {text}
  </Text>
);

function Agreement() {
  return (
    <>
      <ScrollView style={styles.box}>
        <RenderHTML
          source={{ html: appStore.appConfig.registration_agreement_content }}
          contentWidth={Diment.size.width * 0.6}
          allowedStyles={[]}
          baseStyle={styles.html}
          tagsStyles={tagStyles}
          renderersProps={linkRenderer}
        />
      </ScrollView>
      <Text style={styles.line}>
        点击同意即表示您已阅读并同意
        <Link text="《用户协议》" onPress={openPage('agreement')} />与<Link text="《隐私条款》" onPress={openPage('privacy')} />
      </Text>
    </>
  );
}

/** Asks for consent to the registration agreement; without it the app is left. Returns the dialog's handle. */
export function openConsentDialog() {
  return openDialog.confirm({
    title: '温馨提示',
    isNeed: true,
    isConfirmFull: true,
    contentComponent: <Agreement />,
    cancelText: '不同意',
    confirmText: '同意',
    isCancelClose: true,
    cancelPress: () =>
      ConfirmDialog.open({
        title: '您需要同意 《用户协议》与《隐私条款》，才能继续使用我们的服务哦',
        canceltext: '暂不',
        confirmtext: '去同意',
        cancelfn: hostApp.exitApp,
      }),
  });
}

const styles = StyleSheet.create(
  px2dp({
    box: { height: 360, flexGrow: 0, flexShrink: 1 },
    html: { color: colors.font, fontSize: 13, lineHeight: 20 },
    line: { marginTop: 20, marginBottom: 30, fontSize: 12, lineHeight: 18, color: colors.content },
    link: { color: colors.theme, fontSize: 12 },
  }),
);
