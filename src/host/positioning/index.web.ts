/*
 * Simulates positioning in the browser: settings are only passed to hostControl, and start sends a
 * sample fix to the onFix listeners.
 */
import { hostControl } from '~/host/control';
import { samplePosition } from '../samplePosition';
import type { Fix, Positioning } from './types';

/** The browser's own positioning knows no city code, which the server asks for. */
const sampleFix: Fix = { ...samplePosition, cityCode: '0731', district: '芙蓉区', address: '湖南省长沙市芙蓉区五一大道', errorCode: 0 };

export const positioning: Positioning = {
  init: async () => hostControl.call('positioning.init', [], undefined),
  setInterval: milliseconds => hostControl.call('positioning.setInterval', [milliseconds], undefined),
  setDistanceFilter: metres => hostControl.call('positioning.setDistanceFilter', [metres], undefined),
  setNeedsReGeocode: needed => hostControl.call('positioning.setNeedsReGeocode', [needed], undefined),
  // Sends one fix per start, whatever interval is set. The microtask delay lets a listener added
  // right after start(), in the same synchronous run, still receive it.
  start() {
    const fix = hostControl.call('positioning.start', [], sampleFix);
    Promise.resolve().then(() => hostControl.emit('positioning.fix', fix));
  },
  onFix: listener => hostControl.on('positioning.fix', listener),
};
export type { Fix } from './types';
