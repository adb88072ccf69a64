/** Smaller isn't readable: what is still too long then wraps. */
const least = 0.5;

function shrink(text: HTMLElement) {
  const { style } = text;
  if (style.zoom) {
    style.zoom = '';
    style.whiteSpace = '';
  }
  // A smaller text may get a smaller box, if others stand beside it.
  for (let scale = 1; scale >= least; ) {
    const fit = text.clientWidth / text.scrollWidth;
    if (!(fit > 0 && fit < 1)) return;
    scale *= fit * 0.98;
    // Its parts have type sizes of their own, so that all of it is scaled.
    style.zoom = String(Math.max(least, scale));
    if (scale < least) style.whiteSpace = 'pre-wrap';
  }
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
