import { type RefObject, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import type { MouseDragHandlers } from './useMouseDrag';

const clickSlop = 5;
const settleTime = 600;

/** A browser scrolls by touch and wheel alone; this adds the mouse. */
export function useMouseDrag(scroller: RefObject<ScrollView | null>, handlers: MouseDragHandlers = {}) {
  const latest = useRef(handlers);
  useEffect(() => {
    latest.current = handlers;
  });

  useEffect(() => {
    const node = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return;
    let startX = 0;
    let startLeft = 0;
    let dragging = false;
    let restoreSnap: ReturnType<typeof setTimeout> | undefined;

    const move = (event: MouseEvent) => {
      const dx = event.clientX - startX;
      if (!dragging) {
        if (Math.abs(dx) < clickSlop) return;
        dragging = true;
        clearTimeout(restoreSnap);
        node.style.scrollSnapType = 'none';
        latest.current.onGrab?.();
      }
      node.scrollLeft = startLeft - dx;
    };
    const end = (event: MouseEvent) => {
      window.removeEventListener('mousemove', move);
      window.removeEventListener('mouseup', end);
      if (!dragging) return;
      dragging = false;
      // The click that ends a drag is no tap on what lies under the mouse.
      const swallow = (click: MouseEvent) => {
        click.stopPropagation();
        click.preventDefault();
      };
      window.addEventListener('click', swallow, { capture: true, once: true });
      setTimeout(() => window.removeEventListener('click', swallow, { capture: true }), 0);
      latest.current.onRelease?.(event.clientX - startX);
      // Snapping would cut the glide to the page short.
      restoreSnap = setTimeout(() => {
        node.style.scrollSnapType = '';
      }, settleTime);
    };
    const start = (event: MouseEvent) => {
      if (event.button !== 0) return;
      startX = event.clientX;
      startLeft = node.scrollLeft;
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
  }, [scroller]);
}
