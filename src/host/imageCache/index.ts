import type { ImageCache } from './types';

export const imageCache: ImageCache = {
  preload(urls) {
    // Most of the picture package isn't needed before the first screen, so it isn't loaded with this file.
    const { Image } = require('expo-image') as typeof import('expo-image');
    Image.prefetch(urls).catch(() => {});
  },
};
