import type { ImageCache } from './types';

const loaded = () => (typeof document === 'undefined' ? [] : (performance.getEntriesByType('resource') as PerformanceResourceTiming[]));

/** The page that is on screen goes first. */
const whenIdle = (run: () => void) => (typeof requestIdleCallback === 'function' ? requestIdleCallback(run) : setTimeout(run, 200));

/** A browser may forget a picture that nothing holds. */
const held: HTMLImageElement[] = [];

export const imageCache: ImageCache = {
  preload(urls) {
    if (typeof document === 'undefined') return;
    const waiting = new Set(urls).values();
    const loadNext = () => {
      const { value } = waiting.next();
      if (!value) return;
      const image = new Image();
      held.push(image);
      image.onload = image.onerror = () => whenIdle(loadNext);
      image.src = value;
    };
    whenIdle(loadNext);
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
