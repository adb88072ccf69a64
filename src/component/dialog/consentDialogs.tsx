// Both dialogs stand in one file that loads at its first use: the HTML renderer is large.
import { RenderHTML, type RenderHTMLProps } from '@native-html/render';
import { ScrollView, StyleSheet, type TextStyle } from 'react-native';
import { type AgreementPage, agreementPages } from '~/config/agreementPages';
import { QdzPageName } from '~/config/pageNames';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { openDialog } from '~/feedback/openDialog';
import type { OverlayHandle } from '~/feedback/overlay/overlay';
import { hostApp } from '~/host/app';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { ConfirmDialog } from '../modals/ConfirmDialog';

/**
 * The result isn't awaited, and a page that can't be opened fails silently.
 */
const openInBrowser = (address: string) => void hostApp.openURL(address).catch(() => {});
const openWebLink = (_: unknown, address: string) => {
  // Links inside the agreement open only with http or https; a tap on any other does nothing.
  if (/^https?:/i.test(address)) openInBrowser(address);
};
// The default margins would leave the small box half empty.
const heading = { fontSize: 14, marginTop: 4, marginBottom: 6 };
/**
 * Built once outside the components, so the renderer gets the same objects at each render.
 */
const tagStyles = { h1: heading, h2: heading, h3: heading, h4: heading, p: { marginTop: 0, marginBottom: 8 } };
const linkRenderer = { a: { onPress: openWebLink } };

interface AgreementTextProps {
  /**
   * Each dialog decides how a page opens: the start consent uses the browser, the register consent
   * a page of the app.
   */
  onOpen: (page: AgreementPage) => void;
  /** Which of the text's own styles count; by default none. */
  styleRules?: Pick<RenderHTMLProps, 'allowedStyles' | 'ignoredStyles'>;
}

/**
 * The rules are spread last onto the renderer. An empty `allowedStyles` lets none of the inline
 * styles through.
 */
function AgreementText({ onOpen, styleRules = { allowedStyles: [] } }: AgreementTextProps) {
  // `style` follows the base style, so the terms link gets the font size 13 instead of 12.
  const link = (page: AgreementPage, style?: TextStyle) => (
    <Text style={[styles.link, style]} onPress={() => onOpen(page)} accessibilityRole="link">
      {page.label}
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
        {link(agreementPages.terms, styles.mainLink)}与{link(agreementPages.privacy)}
      </Text>
    </>
  );
}

/** On the first run: without consent the app is left. Returns the dialog's handle. */
export function openStartConsent(onAgree: () => void) {
  // `onAgree` is the only way on. A refusal keeps this dialog open and puts a second question over
  // it.
  return openDialog.confirm({
    title: '温馨提示',
    outlivesSession: true,
    isNeed: true,
    isConfirmFull: true,
    contentComponent: <AgreementText onOpen={({ link }) => openInBrowser(link)} />,
    cancelText: '不同意',
    confirmText: '同意',
    confirmPress: onAgree,
    isCancelClose: true,
    // `isCancelClose: true` leaves the dialog open after a cancel, so "去同意" leads back to the
    // agreement that is still there. "暂不" exits the app.
    cancelPress: () =>
      ConfirmDialog.open({
        title: '您需要同意 《用户协议》与《隐私条款》，才能继续使用我们的服务哦',
        canceltext: '暂不',
        confirmtext: '去同意',
        cancelfn: hostApp.exitApp,
      }),
  });
}

/**
 * Kept outside the function so that separate calls see the same dialog. A closed handle may stay
 * here, because only `isOpen` is asked.
 */
let registerConsent: OverlayHandle | undefined;

/** Before a registration. The agreement's pages ask again when they are left. */
export function openRegisterConsent(leftBy: 'back' | 'close') {
  if (registerConsent?.isOpen) return; // quick taps through a page's history
  // With 'back' the text keeps its inline styles except the font family and display. With 'close'
  // the `undefined` brings in the default of `AgreementText`, which drops them all. The link
  // handler can use `dialog` because it runs on a tap, after `open` has returned.
  const dialog = openDialog.open({
    title: '注册声明',
    outlivesSession: true,
    titleStyle: styles.closeTitle,
    isNeed: true,
    isConfirmFull: true,
    contentComponent: (
      <AgreementText
        styleRules={leftBy === 'back' ? { ignoredStyles: ['fontFamily', 'display'] } : undefined}
        onOpen={({ title, link }) => {
          // Closes first, so the dialog doesn't cover the page, and a new call after that page is
          // left gets past the guard above.
          dialog.destroy();
          navigationService.goToRoute(QdzPageName.Linker, { type: 'register', title, link });
        }}
      />
    ),
    cancelText: '不同意',
    cancelBtnStyle: styles.refuse,
    cancelTextStyle: styles.refuseText,
    cancelPress: navigationService.goBack,
    confirmText: '同意',
    confirmBtnStyle: styles.agree,
    confirmTextStyle: styles.agreeText,
  });
  // From here on, further calls return early until this dialog is closed.
  registerConsent = dialog;
}

const styles = StyleSheet.create(
  px2dp({
    box: { height: 360, paddingTop: 15, flexGrow: 0, flexShrink: 1 },
    html: { color: colors.font, fontSize: 13, lineHeight: 20 },
    line: { marginTop: 20, marginBottom: 30, fontSize: 12, lineHeight: 18, color: '#9b9b9b' },
    link: { color: '#495A9B', fontSize: 12 },
    mainLink: { fontSize: 13 },
    closeTitle: { marginBottom: 0 },
    refuse: { borderColor: colors.content },
    refuseText: { color: colors.content, fontSize: 15 },
    agree: { backgroundColor: colors.mainColor },
    agreeText: { color: colors.font, fontSize: 15 },
  }),
);
