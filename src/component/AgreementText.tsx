/*
 * Shows the agreement's HTML from the app configuration in a scrolling box, with a line below it
 * that names the two full pages. Links take two ways: those inside the HTML go to the device
 * through openWebLink, while the two below hand their title and address to the owner through
 * onOpen, which decides how to show the page.
 */
import { RenderHTML, type RenderHTMLProps } from '@native-html/render';
import { ScrollView, StyleSheet } from 'react-native';
import { appJson } from '~/config/appJson';
import { hostApp } from '~/host/app';
import { Diment } from '~/host/metrics';
import { appStore } from '~/stores/appStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from './Text';

/** The pages that a user agrees to. */
export const agreementPages = {
  agreement: { title: '用户协议', link: `${appJson.userAgreementAndPrivacyPolicy}?type=1&protocol=agreement` },
  privacy: { title: '隐私政策', link: `${appJson.userAgreementAndPrivacyPolicy}?type=1&protocol=privacy` },
};
export type AgreementPage = (typeof agreementPages)['agreement'];

/**
 * Only http and https addresses are opened, in upper or lower case; a press on any other kind does
 * nothing. A failed opening is swallowed, so it causes no unhandled rejection.
 */
const openWebLink = (_: unknown, address: string) => {
  if (/^https?:/i.test(address)) void hostApp.openURL(address).catch(() => {});
};
// The default margins would leave the small box half empty.
const heading = { fontSize: 14, marginTop: 4, marginBottom: 6 };
const tagStyles = { h1: heading, h2: heading, h3: heading, h4: heading, p: { marginTop: 0, marginBottom: 8 } };
const linkRenderer = { a: { onPress: openWebLink } };

/**
 * A given styleRules replaces the default as a whole: with ignoredStyles alone, the empty
 * allowedStyles list is gone and the text's other inline styles count.
 */
interface AgreementTextProps {
  onOpen: (page: AgreementPage) => void;
  /** Which of the text's own styles count; by default none. */
  styleRules?: Pick<RenderHTMLProps, 'allowedStyles' | 'ignoredStyles'>;
}

/** The registration agreement as a dialog's content, with links to the full pages. */
export function AgreementText({ onOpen, styleRules = { allowedStyles: [] } }: AgreementTextProps) {
  const link = (text: string, page: AgreementPage) => (
    <Text style={styles.link} onPress={() => onOpen(page)} accessibilityRole="link">
      {text}
    </Text>
  );
  return (
    <>
      <ScrollView style={styles.box}>
        <RenderHTML
          source={{ html: appStore.appConfig.registration_agreement_content }}
          contentWidth={Diment.size.width * 0.6}
          baseStyle={styles.html}
          tagsStyles={tagStyles}
          renderersProps={linkRenderer}
          {...styleRules}
        />
      </ScrollView>
      <Text style={styles.line}>
        点击同意即表示您已阅读并同意
        {link('《用户协议》', agreementPages.agreement)}与{link('《隐私条款》', agreementPages.privacy)}
      </Text>
    </>
  );
}

/**
 * The box is at most 360 design units high and may shrink, so in a low dialog the text gives way
 * before the line with the links.
 */
const styles = StyleSheet.create(
  px2dp({
    box: { height: 360, paddingTop: 15, flexGrow: 0, flexShrink: 1 },
    html: { color: colors.font, fontSize: 13, lineHeight: 20 },
    line: { marginTop: 20, marginBottom: 30, fontSize: 12, lineHeight: 18, color: '#9b9b9b' },
    link: { color: '#495A9B', fontSize: 12 },
  }),
);
