import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

export interface MouseDragHandlers {
  onGrab?: () => void;
  /** `dx` is how far the mouse went to the right. */
  onRelease?: (dx: number) => void;
}

/** Lets a mouse drag a horizontal scroll view. Phones have no mouse. */
export function useMouseDrag(_scroller: RefObject<ScrollView | null>, _handlers?: MouseDragHandlers) {}
