import { hostApp } from '~/host/app';

/** Leaves the app. Android from 12 on only moves it to the background: for whoever comes back, `onReturn` goes on. */
export function leaveApp(onReturn: () => void) {
  let wasAway = false;
  const stopListening = hostApp.onStateChange(state => {
    if (state === 'background') wasAway = true;
    // The system's own questions make the app active again, too.
    if (state !== 'active' || !wasAway) return;
    stopListening();
    onReturn();
  });
  hostApp.exitApp();
}
