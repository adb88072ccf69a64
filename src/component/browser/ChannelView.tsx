/*
 * Shows a web page under a header with back, close and refresh, and settles what happens when the
 * page asks for another address. `judgePageRequest` splits the answer in two: `opens` names what
 * to open outside the web view and goes to `openBesidePage`, while `loads` is returned to the web
 * view. Back, close and opening something outside work only while the screen has focus. On an
 * agreement page, back and close also ask for consent.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { noop } from '~/config/constants';
import { QdzPageName } from '~/config/pageNames';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { hostApp } from '~/host/app';
import { nativeMethod } from '~/host/nativeMethod';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Header } from '../views/HeaderBar';
import { SafeAreaView } from '../views/SafeAreaView';
import { judgePageRequest, type PageRequest } from './pageRequest';
import { goAlipay, goWxPay } from './payHandOff';
import { WebView, type WebViewHandle } from './WebView';

/**
 * The route's parameters. All may be missing, even the object itself; the component then falls
 * back to its defaults.
 */
interface PageParams {
  title?: string;
  link?: string;
  /** "register": leaving asks for consent to the agreement; "phone_card": the page keeps its own scale. */
  type?: string;
}

/**
 * The `type` here is set by the code that renders the screen and selects the kind of browser; the
 * `type` in the route tells what the page is for.
 */
interface ChannelViewProps extends ScreenProps<{ linker: PageParams | undefined }, 'linker'> {
  /** 0: a shopping platform's channel page; 1: any other page. */
  type?: 0 | 1;
}

/** Hides the platform's banner as soon as the page has drawn it. */
const hideBanner = `(function () {
  var timer = setInterval(function () {
    var banner = document.querySelectorAll('body > div')[1];
    if (!banner) return;
    banner.style.display = 'none';
    clearInterval(timer);
  }, 1);
})();
true;`;

function openBesidePage(opens: PageRequest['opens'], address: string) {
  if (opens === 'alipay') void goAlipay(address);
  else if (opens === 'wechat') void goWxPay(address);
  else if (opens === 'filePage') nativeMethod.webviewForAndroidWithFile('', address, appStore.appConfig.loadingAnimation);
  else if (opens) navigationService.goToRoute(QdzPageName.GoodDetail, opens);
}

/**
 * Imports the dialogs at the first request for consent, so a page that never asks doesn't load
 * them.
 */
const askConsent = async (leftBy: 'back' | 'close') => (await import('../dialog/consentDialogs')).openRegisterConsent(leftBy);

/** The in-app browser. */
export default function ChannelView({ navigation, route, type = 0 }: ChannelViewProps) {
  // Held in state without a setter, so the screen keeps the parameters it was opened with even if
  // the route's change later.
  const [{ title = '打开外链异常', link = '', type: purpose = '' }] = useState(route.params ?? {});
  // Serves as the web view's key: each refresh raises it.
  const [loads, setLoads] = useState(0);
  const page = useRef<WebViewHandle>(null);
  const isChannel = type === 0;

  // A second tap comes while the screen still slides out, and would close the one below it.
  const close = () => {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    if (purpose === 'register') void askConsent('close');
  };
  // With history the page steps back and the screen stays; without it, or while no web view is
  // mounted, the screen itself goes. Consent is asked for in both cases, so quick taps can ask
  // repeatedly.
  const back = () => {
    if (!navigation.isFocused()) return;
    if (page.current?.isCanGoBack()) page.current.goBack();
    else navigation.goBack();
    if (purpose === 'register') void askConsent('back');
  };
  const handleRequest: WebViewProps['onShouldStartLoadWithRequest'] = ({ url }) => {
    const request = judgePageRequest(url, { isChannel, isAndroid: hostApp.os === 'android' });
    // A page under another screen opens nothing over it, nor does a second tap on its link.
    if (navigation.isFocused()) openBesidePage(request.opens, url);
    // Returned whatever the focus, because the web view needs an answer for every request it puts
    // here.
    return request.loads;
  };

  // A new `key` makes React drop the web view and mount another, so refresh returns to `link` and
  // loses the page history, unlike a reload in place. The banner script goes to channel pages
  // only, as it hides the second block of the body, which on other pages may be content.
  return (
    <SafeAreaView top={false}>
      <Header
        safe
        title={title}
        containerStyle={styles.header}
        leftComponent={
          <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={back} containerStyle={styles.reach}>
            <ControlIcon name="chevron-left" size={16} color={colors.font} />
          </Touchable>
        }
        rightComponent={
          <>
            <Text accessibilityRole="button" onPress={close} style={styles.close}>
              关闭
            </Text>
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="刷新"
              onPress={() => setLoads(loads + 1)}
              containerStyle={styles.reach}
            >
              <ControlIcon name="redo" size={16} color={colors.font} />
            </Touchable>
          </>
        }
      />
      <WebView
        key={loads}
        ref={page}
        source={{ uri: link }}
        scalesPageToFit={purpose !== 'phone_card'}
        onError={noop}
        onShouldStartLoadWithRequest={handleRequest}
        injectedJavaScript={isChannel ? hideBanner : undefined}
      />
    </SafeAreaView>
  );
}

/** For agreements, partners' pages and any other link. */
export const LinkedView = (props: ChannelViewProps) => <ChannelView {...props} type={1} />;

/**
 * `reach` adds 10 on each side and takes it back with the margin: a 16-point icon can be tapped
 * across 36 points but still occupies 16.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.statusBarColor, zIndex: 999 },
  close: { flexShrink: 0, marginHorizontal: 10, paddingVertical: 10 },
  // A larger tap area that takes no room.
  reach: { margin: -10, padding: 10 },
});
