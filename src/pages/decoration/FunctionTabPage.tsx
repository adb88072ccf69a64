/*
 * Shows one function page in a bottom tab, or a sign-in prompt in its place. The token decides the
 * first state; if there is one, an effect asks `isSignedIn` and turns 'checking' into 'valid' or
 * 'none'. Until that answer a gated page leaves the tab blank, so neither page nor prompt flashes
 * up. The page named by `openPage` doesn't wait for the answer.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { lazy, Suspense, useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { Image } from '~/component/image/Image';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { mainTabIndex } from '~/core/routeChoice';
import { LoadingView } from '~/feedback/LoadingView';
import { isSignedIn } from '~/services/isSignedIn';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { functionPages } from './functionPages';

/** Only the personal page is for everybody. */
const openPage = 'me';

/**
 * Built once for the module: `lazy` called during a render would give a new component type each
 * time, and React would unmount the page and load it afresh.
 */
const screens = Object.fromEntries(Object.entries(functionPages).map(([name, { load }]) => [name, lazy(load)]));

/** Signed out there is nothing to ask, and the server's refusal would lead away from the tabs. */
const firstState = () => (appStore.token ? 'checking' : 'none');

/** A bottom tab with a fixed function page, behind a sign-in gate. */
export function FunctionTabPage({ businessName, pageName }: { businessName?: string; pageName: string }) {
  // State, check and `isClosedRing` are all settled from the token as it is on mount; a later
  // change of the token alone doesn't run them again.
  const [session, setSession] = useState<'checking' | 'valid' | 'none'>(firstState);
  useEffect(() => {
    if (!appStore.token) return;
    void isSignedIn().then(is => setSession(is ? 'valid' : 'none'));
  }, []);

  // The contexts are read directly because they give undefined outside a navigator, where the
  // `useNavigation` and `useRoute` hooks would throw.
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  // The personal page sends visitors to the sign-in, which leads back to the main tab when they leave it.
  const [isClosedRing] = useState(() => {
    const { routes } = navigation?.getState() ?? {};
    // True for a visitor without a token whose own route is the main tab. The test for undefined
    // `routes` matters: outside a navigator both keys would be undefined and therefore equal.
    return !appStore.token && routes !== undefined && routes[mainTabIndex()]?.key === route?.key;
  });

  // For the personal page 'none' alone isn't enough: it gives way to the prompt only where leaving
  // the sign-in would bring the visitor straight back to it.
  if ((pageName !== openPage || isClosedRing) && session === 'none') return <SignInPrompt />;
  return (
    <View style={styles.page} testID="tab-page">
      {(pageName === openPage || session === 'valid') && <FunctionPage businessName={businessName} pageName={pageName} />}
    </View>
  );
}

function FunctionPage({ businessName, pageName }: { businessName?: string; pageName: string }) {
  // A name that isn't in the table renders nothing, but only past the gate: a signed-out user gets
  // the prompt for it too.
  const Screen = screens[pageName];
  if (!Screen) return null;
  return (
    <Suspense fallback={<LoadingView.Default />}>
      <Screen businessName={businessName} isTab={functionPages[pageName]?.plain ? undefined : true} />
    </Suspense>
  );
}

const SignInPrompt = () => (
  <View style={[styles.page, styles.centred]} testID="tab-page">
    <Image source={StartImages.denglu} style={styles.picture} />
    <Text style={styles.text}>请先登录后再查看内容</Text>
    <SingleTouchable onPress={navigationService.resetMain}>
      <LinearGradient colors={['#F89168', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
        <Text style={styles.buttonText}>立即登录</Text>
      </LinearGradient>
    </SingleTouchable>
  </View>
);

const styles = StyleSheet.create(
  px2dp({
    page: { flex: 1 },
    centred: { alignItems: 'center', justifyContent: 'center' },
    picture: { width: 438, height: 328 },
    text: { marginTop: 20, marginBottom: 40, color: '#878787', fontSize: 14 },
    button: { height: 80, borderRadius: 40, paddingHorizontal: 90, justifyContent: 'center' },
    buttonText: { color: '#fff', fontWeight: 'bold', fontSize: 15 },
  }),
);
