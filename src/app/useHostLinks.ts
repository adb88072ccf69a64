import { when } from 'mobx';
import { useEffect } from 'react';
import { afterStart } from '~/core/afterStart';
import { appStore } from '~/core/appStore';
import { hostApp } from '~/host/app';
import { push } from '~/host/push';
import { zarqPay } from '~/host/zarqPay';
import { jumpFn } from '~/links/jump';
import { whenAgreed } from './consent';

/** Opened push notifications and, on iPhones, app links lead to their screens. */
export function useHostLinks() {
  useEffect(() => {
    const stopWaiting = whenAgreed(push.init);
    const stopListening = push.onNotification(event => {
      if ([event.notificationEventType, event.notificationType].includes('notificationOpened')) {
        afterStart(() => jumpFn({ type: 'appNotification', notification: event }));
      }
    });
    return () => {
      stopWaiting();
      stopListening();
    };
  }, []);

  useEffect(() => {
    if (hostApp.os !== 'ios') return;
    let stopListening: (() => void) | undefined;
    // From the first moment with a signed-in user on; signing out doesn't end it.
    const stopWaiting = when(
      () => appStore.isLogin,
      () => {
        stopListening = zarqPay.on('APPLINKS', payload => afterStart(() => jumpFn({ type: 'applinks', applinksData: payload })));
      },
    );
    return () => {
      stopWaiting();
      stopListening?.();
    };
  }, []);
}
