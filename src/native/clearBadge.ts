import { hostApp } from '~/host/app';
import { push } from '~/host/push';

/** No unread messages any more. Some callers pass {badge: 0}. */
export function clearBadge(_options?: { badge: number }) {
  push.setBadge(0);
  if (hostApp.os === 'ios') push.setIconBadge(0);
}
