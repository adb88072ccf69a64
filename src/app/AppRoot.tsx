/*
 * Starts the app and lets `appStore.loadConf` decide what the window shows. On the web the start
 * begins when this module is evaluated, elsewhere when the root first mounts; either way the
 * splash goes once the start has settled. The overlay host is drawn last, so it lies over
 * whichever of the views is showing.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { NetError } from '~/component/views/NetError';
import { appStore } from '~/core/appStore';
import { LoadingView } from '~/feedback/LoadingView';
import { OverlayHost } from '~/feedback/overlay/OverlayHost';
import { tapShield } from '~/feedback/tapShield';
import { hostApp } from '~/host/app';
import { TabStatusBar } from '~/pages/decoration/TabStatusBar';
import { stores } from '~/stores';
import { StoresContext } from '~/stores/StoresContext';
import { colors } from '~/theme/colors';
import { AppRoute } from './AppRoute';
import { prepareFirstPage } from './prepareFirstPage';
import { startApp } from './startApp';
import { useBackKeyExit } from './useBackKeyExit';
import { useHostLinks } from './useHostLinks';

function refresh() {
  // Clearing `init` first swaps the error page for the loading animation while the new start runs.
  appStore.changeLoadConf({ init: false });
  return startApp();
}

// A phone asks for permissions first, over its window. A browser can ask the server before anything is drawn.
const earlyStart = Platform.OS === 'web' ? startApp() : undefined;

/** The whole window: the loading animation, the network-error page, or the app with its navigator. */
export const AppRoot = observer(function AppRoot() {
  useBackKeyExit();
  useHostLinks();

  useEffect(() => {
    // `finally` hides the splash after a failed start too, or it would cover the error page. A
    // mount that finds `startStep` past 0 starts nothing again.
    if (earlyStart) void earlyStart.finally(hostApp.hideSplash);
    else if (appStore.startStep === 0) void startApp().finally(hostApp.hideSplash);
    else hostApp.hideSplash();
    // The returned function cancels the pending timer at unmount.
    return prepareFirstPage();
  }, []);

  const { init, error } = appStore.loadConf;
  return (
    <StoresContext.Provider value={stores}>
      <SafeAreaProvider>
        <View style={styles.window} {...tapShield}>
          {!init && <LoadingView.Default />}
          {init && error && <NetError doRefresh={refresh} />}
          {init && !error && (
            <>
              <TabStatusBar />
              <AppRoute store={appStore} />
            </>
          )}
          <OverlayHost />
        </View>
      </SafeAreaProvider>
    </StoresContext.Provider>
  );
});

const styles = StyleSheet.create({ window: { flex: 1, backgroundColor: colors.divider } });
