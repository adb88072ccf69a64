import { useEffect } from 'react';
import { Platform } from 'react-native';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { IsTabPage } from '~/core/routeChoice';
import { hostApp } from '~/host/app';
import { imageCache } from '~/host/imageCache';
import { collectDecorationImages } from '~/pages/decoration/collectDecorationImages';
import { StartImages } from '~/theme/icons/startImages';
import { appEvents } from '~/utils/appEvents';
import { agree } from './consent';

/** Turns the app's state changes into events, and counts the seconds of browsing while it is active. */
function useAppStateEvents() {
  useEffect(() => {
    appStore.startTime();
    const stopListening = hostApp.onStateChange(state => {
      if (state === 'active') {
        appStore.startTime();
        appEvents.emit('TOVIPayBackNotif');
        appEvents.emit('UpdateVqCommityPage');
      } else if (state === 'background') appStore.stopTime();
    });
    return () => {
      stopListening();
      appStore.stopTime();
    };
  }, []);
}

/** The back key first leaves the top screen. */
function useBackKey() {
  useEffect(
    () =>
      hostApp.onBackKey(() => {
        if (IsTabPage()) return false;
        navigationService.goBack();
        return true;
      }),
    [],
  );
}

/** On a first run the registration agreement lies over the guide pages. */
function useConsent() {
  useEffect(() => {
    if (!appStore.needLeadPage) return;
    let close: (() => void) | undefined;
    let left = false;
    void import('~/component/dialog/consentDialogs').then(({ openStartConsent }) => {
      if (!left) close = openStartConsent(agree).destroy;
    });
    // After a lost network the navigator mounts again, and with it the dialog.
    return () => {
      left = true;
      close?.();
    };
  }, []);
}

/** A browser can't fetch the picture of the network-error page once the network is lost. */
const errorPictures = () => (Platform.OS === 'web' ? [(StartImages.net_error as unknown as { uri: string }).uri] : []);

/** What the navigator does beside navigating, while it is on screen. */
export function useAppDuties() {
  useAppStateEvents();
  useBackKey();
  useConsent();
  useEffect(() => {
    void collectDecorationImages().then(images => imageCache.preload([...errorPictures(), ...images.map(image => image.url)]));
  }, []);
}
