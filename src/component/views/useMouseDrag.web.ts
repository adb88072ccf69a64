/*
 * Turns a held left mouse button into scrolling by writing the node's scroll offset directly. A
 * press notes where it began and starts listening on the window; the drag proper begins once the
 * mouse has moved far enough, which suspends snapping and calls `onGrab`. Letting go swallows the
 * click, calls `onRelease` and brings snapping back after a delay.
 */
import { type RefObject, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { swallowClick } from './swallowClick';
import type { MouseDragOptions } from './useMouseDrag';

const clickSlop = 5;
const settleTime = 600;

/** A browser scrolls by touch and wheel alone; this adds the mouse. */
export function useMouseDrag(scroller: RefObject<ScrollView | null>, { vertical = false, ...handlers }: MouseDragOptions = {}) {
  // `handlers` is a new object at each drawing; as a dependency of the effect below it would tear
  // the listeners down in the middle of a drag.
  const latest = useRef(handlers);
  useEffect(() => {
    latest.current = handlers;
  });
  const offset = vertical ? 'scrollTop' : 'scrollLeft';
  const place = vertical ? 'clientY' : 'clientX';

  useEffect(() => {
    const node = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return;
    const snapping = node.style.scrollSnapType;
    let startPlace = 0;
    let startOffset = 0;
    let dragging = false;
    let restoreSnap: ReturnType<typeof setTimeout> | undefined;

    const move = (event: MouseEvent) => {
      const moved = event[place] - startPlace;
      if (!dragging) {
        // A press that moves 4 pixels stays a click; at 5, in either direction, it becomes a drag.
        if (Math.abs(moved) < clickSlop) return;
        dragging = true;
        // The timer of a drag that ended less than 600 ms ago would otherwise switch snapping back
        // on during this one.
        clearTimeout(restoreSnap);
        node.style.scrollSnapType = 'none';
        latest.current.onGrab?.();
      }
      // The content follows the mouse: begun at offset 200, a move of 30 to the left makes `moved`
      // -30 and the offset 230.
      node[offset] = startOffset - moved;
    };
    const end = (event: MouseEvent) => {
      window.removeEventListener('mousemove', move);
      window.removeEventListener('mouseup', end);
      if (!dragging) return;
      dragging = false;
      swallowClick();
      latest.current.onRelease?.(event[place] - startPlace, node[offset]);
      // Snapping would cut the glide to its goal short.
      restoreSnap = setTimeout(() => {
        node.style.scrollSnapType = snapping;
      }, settleTime);
    };
    const start = (event: MouseEvent) => {
      if (event.button !== 0) return;
      startPlace = event[place];
      startOffset = node[offset];
      // On the window, so that the drag goes on, and its end is noticed, when the mouse leaves the
      // node.
      window.addEventListener('mousemove', move);
      window.addEventListener('mouseup', end);
    };
    // Else the browser drags a copy of the picture or marks text.
    const prevent = (event: Event) => event.preventDefault();
    node.style.userSelect = 'none';
    node.addEventListener('mousedown', start);
    node.addEventListener('dragstart', prevent);
    return () => {
      clearTimeout(restoreSnap);
      node.removeEventListener('mousedown', start);
      node.removeEventListener('dragstart', prevent);
      window.removeEventListener('mousemove', move);
      window.removeEventListener('mouseup', end);
    };
  }, [scroller, offset, place]);
}
