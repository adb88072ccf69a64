/*
 * Passes positioning calls to the AmapPositioning module and its 'fix' events to listeners.
 */
import { nativeModule, notSupported, onNativeEvent } from '../nativeModule';
import type { Positioning } from './types';

const name = 'AmapPositioning';
/**
 * init needs a rejecting fallback because its caller awaits a promise; without the module the
 * other calls only warn.
 */
const module = nativeModule<Omit<Positioning, 'onFix'>>(name, { init: () => Promise.reject(new Error(notSupported)) });

export const positioning: Positioning = {
  init: keys => module.init(keys),
  setInterval: milliseconds => module.setInterval(milliseconds),
  setDistanceFilter: metres => module.setDistanceFilter(metres),
  setNeedsReGeocode: needed => module.setNeedsReGeocode(needed),
  start: () => module.start(),
  onFix: listener => onNativeEvent(name, 'fix', listener),
};
export type { Fix } from './types';
