import type { ImageRequireSource } from 'react-native';

/** The full-screen pictures of the first run, in the order they are swiped through. */
export const guideImages: Readonly<Record<1 | 2 | 3, ImageRequireSource>> = {
  1: require('./guideimage/1.png'),
  2: require('./guideimage/2.png'),
  3: require('./guideimage/3.png'),
};
