/** Smaller isn't readable: what is still too long then wraps. */
const least = 0.5;

function shrink(text: HTMLElement) {
  const { style } = text;
  if (style.zoom) {
    style.zoom = '';
    style.whiteSpace = '';
  }
  const scale = text.clientWidth / text.scrollWidth;
  if (!(scale > 0 && scale < 1)) return;
  // Its parts have type sizes of their own, so that all of it is scaled.
  style.zoom = String(Math.max(least, scale * 0.98));
  if (scale < least) style.whiteSpace = 'pre-wrap';
}

/** Sets a one-line text smaller until it fits its box, as phones do by themselves. Returns what ends that. */
export function fitText(text: HTMLElement | null) {
  const box = text?.parentElement;
  if (!box) return undefined;
  // Also tells the size at first, when lists may still be finding out their width.
  const observer = new ResizeObserver(() => shrink(text));
  observer.observe(box);
  return () => observer.disconnect();
}
