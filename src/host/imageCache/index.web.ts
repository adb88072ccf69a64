import type { ImageCache } from './types';

const loaded = () => (typeof document === 'undefined' ? [] : (performance.getEntriesByType('resource') as PerformanceResourceTiming[]));

export const imageCache: ImageCache = {
  preload(urls) {
    if (typeof document === 'undefined') return;
    for (const url of urls) new Image().src = url;
  },

  // The cache is the browser's own: this tells of what the page has loaded since the last clearing.
  size: async () =>
    loaded()
      .filter(({ initiatorType }) => initiatorType === 'img')
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),

  async clear() {
    if (typeof document !== 'undefined') performance.clearResourceTimings();
  },
};
