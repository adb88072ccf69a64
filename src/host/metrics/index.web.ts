import { Dimensions } from 'react-native';
import type { Metrics } from './types';

/** On a wide screen the app stands in a phone-wide column; `public/index.html` uses the same width. */
const widestPhone = 480;

const { width, height } = Dimensions.get('window');

export const Diment: Metrics = { size: { width: Math.min(width, widestPhone), height } };

export const statusBarHeight = () => 0;

export const navigationBarHeight = 0;
