import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Phones scroll by touch alone. */
export function useMouseDrag(_scroller: RefObject<ScrollView | null>, _rowHeight: number) {}
