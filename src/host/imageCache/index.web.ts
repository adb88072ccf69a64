import type { ImageCache } from './types';

export const imageCache: ImageCache = {
  preload(urls) {
    if (typeof document === 'undefined') return;
    for (const url of urls) new Image().src = url;
  },
};
