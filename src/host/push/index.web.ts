/*
 * Records push calls in a browser through hostControl, which delivers the notifications too.
 */
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import type { Push, PushEvent } from './types';

const madeUpId = '1a0018970a000000000';

export const push: Push = {
  init: () => hostControl.call('push.init', [], undefined),
  // The default id has the shape of the system being played: a record under iOS, the bare text
  // otherwise.
  registrationId: async () => hostControl.call('push.registrationId', [], hostApp.os === 'ios' ? { registerID: madeUpId } : madeUpId),
  setBadge: count => hostControl.call('push.setBadge', [count], undefined),
  setIconBadge: count => hostControl.call('push.setIconBadge', [count], undefined),
  onNotification: listener => hostControl.on<PushEvent>('push.notification', listener),
};
