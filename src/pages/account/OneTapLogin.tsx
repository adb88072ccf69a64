/*
 * Hands the sign-in over to a native one-tap page and shows only a loading view beneath it. A
 * screen first waits until appStore.isSy is free and takes it; that sets held, which attaches the
 * native listeners and then, on focus, opens the page. The listeners come first so that no answer
 * is missed. A token goes through authService.doLoginBySy, and the other outcomes lead to phone
 * login or out of the sign-in.
 */
import { useFocusEffect } from '@react-navigation/native';
import { when } from 'mobx';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { AuthPageName } from '~/config/pageNames';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { LoadingView } from '~/feedback/LoadingView';
import { hostApp } from '~/host/app';
import type { ShanyanAnswer } from '~/host/toviShanyan/types';
import { ToviShanyan } from '~/native/ToviShanyan';
import { colors } from '~/theme/colors';
import { authService, noAccount } from './authService';
import { registerOrAskInvite } from './signInFlows';

/**
 * Counted, not a flag, because two screens can overlap: 1, 2 when the new one mounts, 1 when the
 * old one goes. The status falls to false only at 0.
 */
let openScreens = 0;

/** While a one-tap screen is open, an ended session doesn't reset the navigator. */
function useOpenMark() {
  useEffect(() => {
    openScreens += 1;
    appStore.changeSYLoginStatus(true);
    return () => {
      openScreens -= 1;
      if (openScreens === 0) appStore.changeSYLoginStatus(false);
    };
  }, []);
}

/** True once the native page is this screen's: after a reset the new screen can open before the old one has closed. */
function useNativePage() {
  const [held, setHeld] = useState(false);
  useEffect(() => {
    let holder = false;
    // Fires at once when the page is free. Otherwise it waits, and unmounting disposes it, so that
    // a screen already gone can't take the page.
    const stopWaiting = when(
      () => !appStore.isSy,
      () => {
        holder = true;
        appStore.changeSy(true);
        setHeld(true);
      },
    );
    return () => {
      stopWaiting();
      // A screen that was still waiting must leave the flag alone, since another one holds it.
      if (holder) appStore.changeSy(false);
    };
  }, []);
  return held;
}

type Props = ScreenProps<Record<string, undefined>, string>;

/** Waits below the host's own page, on which the user signs in with the phone's number. */
export default function OneTapLogin({ navigation }: Props) {
  const [isLoading, setIsLoading] = useState(true);
  useOpenMark();
  const held = useNativePage();

  useEffect(() => {
    if (!held) return;
    // Replacing drops this screen from the stack, while navigating keeps it below, so that coming
    // back focuses it and opens the native page again.
    const toPhoneLogin = () => navigation.replace(AuthPageName.PhoneLogin);
    const openPhoneLogin = () => navigation.navigate(AuthPageName.PhoneLogin);

    async function signIn(access_token: string) {
      try {
        await authService.doLoginBySy({ access_token });
      } catch (error) {
        if (!noAccount(error)) return ToviShanyan.finishAuthActivity(toPhoneLogin);
        await registerOrAskInvite({ access_token, category: 'shanyan' });
      }
      ToviShanyan.finishAuthActivity(noop);
    }

    function finish({ code, result }: ShanyanAnswer) {
      if (Number(code) === 1000) return void signIn(result?.token ?? '');
      if (Number(code) === 1011) return giveUp();
      ToviShanyan.finishAuthActivity(noop);
      openPhoneLogin();
    }

    const close = () => ToviShanyan.finishAuthActivity(navigationService.resetDefault);
    // An iPhone's app can't leave by itself.
    const giveUp = () => void (hostApp.os === 'ios' ? close() : setTimeout(hostApp.exitApp, 100));

    const subscriptions = [
      ToviShanyan.on('openAuthLoginResult', ({ code }) => {
        if (Number(code) !== 1000) toPhoneLogin();
        setIsLoading(false);
      }),
      ToviShanyan.on('onekeyLoginResult', finish),
      ToviShanyan.on('otherLogin', openPhoneLogin),
      ToviShanyan.on('closeShanYan', close),
    ];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, [held, navigation]);

  useFocusEffect(
    useCallback(() => {
      // When held turns true the callback changes, so the effect runs again without a new focus.
      if (!held) return;
      setIsLoading(true);
      ToviShanyan.openLoginAuth();
    }, [held]),
  );

  return <View style={styles.ground}>{isLoading && <LoadingView.Default />}</View>;
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: colors.elbg } });
