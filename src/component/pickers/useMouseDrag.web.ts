/*
 * Follows a mouse from press to release and writes its movement into the list's scroll position.
 * The press stores the starting point, later moves are measured from there, and the release hands
 * over to an animated scroll. The `dragged` flag outlives the release so that the click after it
 * can be swallowed; the next press resets it.
 */
import { type RefObject, useEffect } from 'react';
import type { ScrollView } from 'react-native';

/** Lets a mouse drag a snapping list as a finger does: a browser scrolls by wheel only. */
export function useMouseDrag(scroller: RefObject<ScrollView | null>, rowHeight: number) {
  useEffect(() => {
    const element = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!element) return;
    const snapping = element.style.scrollSnapType;
    let from: { y: number; top: number } | undefined;
    let dragged = false;

    const start = (event: PointerEvent) => {
      if (event.pointerType !== 'mouse' || event.button !== 0) return;
      from = { y: event.clientY, top: element.scrollTop };
      dragged = false;
    };
    const move = (event: PointerEvent) => {
      if (!from) return;
      const distance = from.y - event.clientY;
      // Less than 5 pixels of movement still counts as a click, so a slightly shaky press can
      // choose a row.
      if (!dragged && Math.abs(distance) < 5) return;
      dragged = true;
      // Mandatory snapping would pull the list back to a row during the drag.
      element.style.scrollSnapType = 'none';
      element.scrollTop = from.top + distance;
    };
    const end = () => {
      if (from && dragged) {
        scroller.current?.scrollTo({ y: Math.round(element.scrollTop / rowHeight) * rowHeight, animated: true });
        // Snapping at once would jump.
        setTimeout(() => element.style.setProperty('scroll-snap-type', snapping), 300);
      }
      from = undefined;
    };
    // The press that ends a drag is no tap on the row under it.
    const click = (event: MouseEvent) => {
      if (!dragged) return;
      dragged = false;
      event.stopPropagation();
    };

    element.addEventListener('pointerdown', start);
    // Listening on the window keeps the drag going when the pointer leaves the list.
    window.addEventListener('pointermove', move);
    window.addEventListener('pointerup', end);
    // The capture phase runs before the rows' own click handlers, which is what lets it stop them.
    element.addEventListener('click', click, true);
    return () => {
      element.removeEventListener('pointerdown', start);
      window.removeEventListener('pointermove', move);
      window.removeEventListener('pointerup', end);
      element.removeEventListener('click', click, true);
    };
  }, [scroller, rowHeight]);
}
