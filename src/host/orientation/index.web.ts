import { hostControl } from '~/host/control';
import type { Orientation } from './types';

export const upright = {};

/** A browser's window stays as it is; what would turn fills it. */
export const orientation: Orientation = {
  turn: direction => hostControl.call('orientation.turn', [direction], undefined),
};
