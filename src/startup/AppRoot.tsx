/*
 * Draws the app's window and drives its start. start() runs the startup steps, and their outcome
 * lands in appStore.loadConf, whose init and error flags pick what is drawn; as an observer, the
 * root draws anew when they change. The network-error page calls start() again through refresh.
 * The overlay host stands outside that choice, so it is there in all three states.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { LoadingView } from '~/component/feedback/LoadingView';
import { OverlayHost } from '~/component/overlay/OverlayHost';
import { NetError } from '~/component/views/NetError';
import { hostApp } from '~/host/app';
import { AppRoute } from '~/navigation/AppRoute';
import { TabStatusBar } from '~/pages/decoration/TabStatusBar';
import { stores } from '~/stores';
import { appStore } from '~/stores/appStore';
import { StoresContext } from '~/stores/StoresContext';
import { runStartupSteps } from './runStartupSteps';
import { useBackKeyExit } from './useBackKeyExit';
import { useHostLinks } from './useHostLinks';

const succeed = () => appStore.changeLoadConf({ init: true, error: false });
/**
 * init tells that loading has ended, not that it went well. A failure sets it too, or the error
 * page would stay hidden behind the animation.
 */
const fail = () => appStore.changeLoadConf({ init: true, error: true });

async function start() {
  const end = await runStartupSteps(appStore.startStep, succeed, fail);
  // A failure that no step foresaw must not leave the loading animation up for ever.
  if (!end?.exiting && !appStore.loadConf.init) fail();
}

/** The whole window: the loading animation, the network-error page, or the app with its navigator. */
export const AppRoot = observer(function AppRoot() {
  useBackKeyExit();
  useHostLinks();

  useEffect(() => {
    // The steps run here only from step 0; a root mounted at a later step just hides the splash
    // screen. finally hides it after a failed start as well.
    if (appStore.startStep === 0) void start().finally(hostApp.hideSplash);
    else hostApp.hideSplash();
  }, []);

  const refresh = useCallback(() => {
    // This has to come before start(): it brings the animation back, and start()'s closing check
    // calls fail only while init is false.
    appStore.changeLoadConf({ init: false });
    return start();
  }, []);

  const { init, error } = appStore.loadConf;
  return (
    <StoresContext.Provider value={stores}>
      <SafeAreaProvider>
        <View style={styles.window}>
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

const styles = StyleSheet.create({ window: { flex: 1, backgroundColor: '#EFEFEF' } });
