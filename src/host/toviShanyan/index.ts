/*
 * Joins the native one-tap sign-in module and its events into one object.
 */
import { nativeModule, onNativeEvent } from '../nativeModule';
import type { ToviShanyan } from './types';

/**
 * `on` is left out of the type because events come through `onNativeEvent`, not from a method of
 * the module.
 */
const module = nativeModule<Omit<ToviShanyan, 'on'>>('ToviShanyan');

export const toviShanyan: ToviShanyan = {
  getPhoneInfo: done => module.getPhoneInfo(done),
  openLoginAuth: () => module.openLoginAuth(),
  finishAuthActivity: done => module.finishAuthActivity(done),
  setOnClickPrivacyListener: () => module.setOnClickPrivacyListener(),
  on: (event, listener) => onNativeEvent('ToviShanyan', event, listener),
};
