import { Platform } from 'react-native';
import type { ImageCache } from './types';

// Most of the picture package isn't needed before the first screen, so it isn't loaded with this file.
const pictures = () => (require('expo-image') as typeof import('expo-image')).Image;

/** Where the picture package keeps its files, below the app's cache folder. */
const folder = Platform.OS === 'ios' ? 'com.hackemist.SDImageCache' : 'image_manager_disk_cache';

export const imageCache: ImageCache = {
  preload(urls) {
    pictures()
      .prefetch(urls)
      .catch(() => {});
  },

  async size() {
    const { cacheDirectory, getInfoAsync } = require('expo-file-system/legacy') as typeof import('expo-file-system/legacy');
    const info = await getInfoAsync(`${cacheDirectory}${folder}`);
    return info.exists ? info.size : 0;
  },

  async clear() {
    await Promise.all([pictures().clearMemoryCache(), pictures().clearDiskCache()]);
  },
};
