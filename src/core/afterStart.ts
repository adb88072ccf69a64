import { FnPageName } from '~/config/pageNames';
import { navigationRef } from './navigationRef';

const waiting: (() => void)[] = [];

/** The tab frame itself is on show only until its tabs stand. */
const startRoutes: readonly string[] = ['App', FnPageName.Lead, FnPageName.Ad];

function isStarting() {
  const route = navigationRef.current?.isReady() ? navigationRef.current.getCurrentRoute() : undefined;
  return !route || startRoutes.includes(route.name);
}

/**
 * For pages that the phone asks for, at any moment: `open` waits until a navigator is there, and guide pages and splash ad
 * are over, since what lies above those closes with them.
 */
export function afterStart(open: () => void) {
  waiting.push(open);
  openWaiting();
}

/** Called whenever other screens show. */
export function openWaiting() {
  while (!isStarting()) {
    const open = waiting.shift();
    if (!open) return;
    open();
  }
}
