import type { FitText } from './types';

/** Smaller isn't readable: what is still too long then wraps. */
const least = 0.5;

export const fitText: FitText | undefined = element => {
  const text = element as HTMLElement | null;
  if (!text?.style) return;
  const { style } = text;
  if (style.zoom) {
    style.zoom = '';
    style.whiteSpace = '';
  }
  // Its parts have type sizes of their own, so that all of it is scaled.
  const scale = text.clientWidth / text.scrollWidth;
  if (!(scale > 0 && scale < 1)) return;
  style.zoom = String(Math.max(least, scale * 0.98));
  if (scale < least) style.whiteSpace = 'pre-wrap';
};
