/*
 * Passes push calls to the native PushService module and its notifications to the listener.
 */
import { nativeModule, onNativeEvent } from '../nativeModule';
import type { Push } from './types';

interface PushService {
  init(): void;
  getRegistrationId(done: (id: string | { registerID?: string } | null) => void): void;
  setBadge(count: number): void;
  setApplicationIconBadge(count: number): void;
}

/**
 * The fallback answers null at once, so that a wait for `registrationId` ends where it stands in
 * for the module.
 */
const service = nativeModule<PushService>('PushService', { getRegistrationId: done => done(null) });

export const push: Push = {
  init: () => service.init(),
  registrationId: () => new Promise(resolve => service.getRegistrationId(resolve)),
  setBadge: count => service.setBadge(count),
  setIconBadge: count => service.setApplicationIconBadge(count),
  onNotification: listener => onNativeEvent('PushService', 'notification', listener),
};
