/** A stray tap neither clicks nor moves the focus. Clicks of keys and of scripts have no `detail`, and always count. */
export function dropClicks(isStray: () => boolean) {
  const drop = (event: MouseEvent) => {
    if (event.detail === 0 || !isStray()) return;
    event.stopPropagation();
    event.preventDefault();
  };
  globalThis.addEventListener?.('click', drop, true);
  // Only after the tap was judged, which happens at the document.
  globalThis.addEventListener?.('mousedown', drop);
}
