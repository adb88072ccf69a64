import { Platform } from 'react-native';
import { nativeModule } from '../nativeModule';
import type { DeviceOrientation, Orientation } from './types';

const deviceOrientation = nativeModule<DeviceOrientation>('DeviceOrientation');

/** Options of a stack whose screens stand upright. iPhones must not have them: there the host's module turns the screen. */
export const upright = Platform.OS === 'android' ? ({ orientation: 'portrait' } as const) : {};

export const orientation: Orientation = {
  turn(direction, screen) {
    if (Platform.OS === 'ios') deviceOrientation.orientation(direction === 'landscape' ? 'right' : 'left');
    // Named after the side to which the picture turns.
    else screen?.setOptions({ orientation: direction === 'landscape' ? 'landscape_right' : 'portrait' });
  },
};
