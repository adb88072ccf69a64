import { Dimensions, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { Metrics } from './types';

const { width, height } = Dimensions.get('window');

export const Diment: Metrics = { size: { width, height } };

export const statusBarHeight = () => (Platform.OS === 'android' ? StatusBar.currentHeight : initialWindowMetrics?.insets.top) ?? 0;

/** Height of the system's navigation bar, which is part of the screen but not of the window. */
export const navigationBarHeight = initialWindowMetrics?.insets.bottom ?? 0;
