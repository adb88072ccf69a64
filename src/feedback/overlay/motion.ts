import { createContext, useContext } from 'react';
import { Animated, Platform } from 'react-native';

/** React Native for Web has no native driver and warns when asked for it. */
export const useNativeDriver = Platform.OS !== 'web';

const still = new Animated.Value(1);
export const OverlayProgress = createContext<Animated.Value>(still);

/** How far the overlay element around the caller has come in: 0 hidden, 1 shown. */
export const useOverlayProgress = () => useContext(OverlayProgress);
