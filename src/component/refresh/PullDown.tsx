import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { swallowClick } from '../views/swallowClick';

const threshold = 60;
/** A movement shorter than this is a tap. */
const slop = 3;

/** Whether everything between the touched element and the container stands at its top. */
function isAtTop(element: Element | null, container: Element) {
  for (let node = element; node && node !== container; node = node.parentElement) if (node.scrollTop > 0) return false;
  return true;
}

interface PullDownProps {
  refreshing: boolean;
  onRefresh: () => void;
  children: ReactNode;
}

/**
 * Pulling down in a browser, which knows no refresh control: for any list or page as its child. Follows touches and
 * the mouse.
 */
export function PullDown({ refreshing, onRefresh, children }: PullDownProps) {
  const box = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const latest = useRef({ refreshing, onRefresh });
  useEffect(() => {
    latest.current = { refreshing, onRefresh };
  });

  useEffect(() => {
    const container = box.current as unknown as HTMLElement;
    const stop = new AbortController();
    const { signal } = stop;
    let start: { x: number; y: number } | undefined;
    let pulling = false;
    let distance = 0;

    const begin = ({ clientX, clientY }: Touch | MouseEvent, target: EventTarget | null) => {
      const canPull = !latest.current.refreshing && isAtTop(target as Element, container);
      start = canPull ? { x: clientX, y: clientY } : undefined;
      pulling = false;
      distance = 0;
    };
    const move = ({ clientX, clientY }: Touch | MouseEvent, event: Event) => {
      if (!start) return;
      const down = clientY - start.y;
      const aside = Math.abs(clientX - start.x);
      if (!pulling) {
        if (Math.max(Math.abs(down), aside) < slop) return;
        // The first movement decides: a swipe to the side or upwards belongs to the content.
        if (down <= aside) {
          start = undefined;
          return;
        }
        pulling = true;
      }
      if (event.cancelable) event.preventDefault();
      getSelection()?.removeAllRanges(); // a mouse would mark text on its way
      distance = Math.max(0, down / 2);
      setPulled(Math.min(distance, threshold * 1.5));
    };
    const end = (event: Event) => {
      const isPulled = pulling && distance >= threshold && event.type !== 'touchcancel';
      if (pulling && event.type === 'mouseup') swallowClick();
      start = undefined;
      pulling = false;
      setPulled(0);
      if (isPulled) latest.current.onRefresh();
    };

    container.addEventListener('touchstart', event => event.touches[0] && begin(event.touches[0], event.target), { passive: true, signal });
    container.addEventListener('touchmove', event => event.touches[0] && move(event.touches[0], event), { passive: false, signal });
    container.addEventListener('touchend', end, { signal });
    container.addEventListener('touchcancel', end, { signal });
    container.addEventListener('mousedown', event => event.button === 0 && begin(event, event.target), { signal });
    const refuseDrag = (event: Event) => {
      event.preventDefault(); // else the browser drags pictures
      event.stopPropagation(); // and ends the swipe of a pager around this
    };
    container.addEventListener('dragstart', refuseDrag, { signal });
    window.addEventListener('mousemove', event => move(event, event), { signal });
    window.addEventListener('mouseup', end, { signal });
    return () => stop.abort();
  }, []);

  const height = refreshing ? threshold : pulled;
  return (
    <View ref={box} style={styles.box}>
      <View style={[styles.spinner, { height }]}>
        {height > 0 && <ActivityIndicator color={colors.deepMainColor} animating={refreshing || pulled >= threshold} />}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  spinner: { justifyContent: 'center', overflow: 'hidden' },
});
