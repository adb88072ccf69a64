import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SwipeGuardProps } from './SwipeGuard';

/** Whether the touched element scrolls sideways. */
function isInStrip(target: unknown) {
  for (let node = target; node instanceof Element; node = node.parentElement) {
    if (node.scrollWidth > node.clientWidth + 1 && /auto|scroll/.test(getComputedStyle(node).overflowX)) return true;
  }
  return false;
}

export function SwipeGuard({ children }: SwipeGuardProps) {
  const [maySwipe, setMaySwipe] = useState(true);
  const begin = ({ target }: { target: unknown }) => setMaySwipe(!isInStrip(target));
  // The pager loses a swipe during which it is drawn again: only a touched strip may have it do so.
  const end = () => setMaySwipe(true);
  const listeners = { onTouchStart: begin, onMouseDown: begin, onTouchEnd: end, onTouchCancel: end, onMouseUp: end };
  return (
    <View style={styles.frame} {...listeners}>
      {children(maySwipe)}
    </View>
  );
}

// A mouse that marks text on its way would end the swipe.
const styles = StyleSheet.create({ frame: { flex: 1, userSelect: 'none' } });
