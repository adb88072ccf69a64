import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

export interface MouseDragOptions {
  vertical?: boolean;
  onGrab?: () => void;
  /** `moved` is how far the mouse went to the right or down, `offset` where the scroll view stands now. */
  onRelease?: (moved: number, offset: number) => void;
}

/** Lets a mouse drag a scroll view. Phones have no mouse. */
export function useMouseDrag(_scroller: RefObject<ScrollView | null>, _options?: MouseDragOptions) {}
