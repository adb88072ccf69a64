import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';

const threshold = 60;

/** Whether everything between the touched element and the container stands at its top. */
function isAtTop(element: Element | null, container: Element) {
  for (let node = element; node && node !== container; node = node.parentElement) if (node.scrollTop > 0) return false;
  return true;
}

/**
 * Pulling down in a browser, which knows no refresh control: for any list or page as its child. Follows touches and
 * the mouse.
 */
export function PullDown({ refreshing, onRefresh, children }: { refreshing: boolean; onRefresh: () => void; children: ReactNode }) {
  const box = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const refresh = useRef(onRefresh);
  useEffect(() => {
    refresh.current = onRefresh;
  });

  useEffect(() => {
    const container = box.current as unknown as HTMLElement;
    let startY: number | undefined;
    let distance = 0;
    const begin = (y: number, target: EventTarget | null) => {
      startY = isAtTop(target as Element, container) ? y : undefined;
      distance = 0;
    };
    const move = (y: number, event: Event) => {
      if (startY === undefined) return;
      distance = Math.max(0, (y - startY) / 2);
      if (distance > 0 && event.cancelable) event.preventDefault();
      setPulled(Math.min(distance, threshold * 1.5));
    };
    const end = () => {
      if (startY !== undefined && distance >= threshold) refresh.current();
      startY = undefined;
      setPulled(0);
    };
    const touchStart = (event: TouchEvent) => begin(event.touches[0]?.clientY ?? 0, event.target);
    const touchMove = (event: TouchEvent) => move(event.touches[0]?.clientY ?? 0, event);
    const mouseDown = (event: MouseEvent) => begin(event.clientY, event.target);
    const mouseMove = (event: MouseEvent) => move(event.clientY, event);
    container.addEventListener('touchstart', touchStart, { passive: true });
    container.addEventListener('touchmove', touchMove, { passive: false });
    container.addEventListener('touchend', end);
    container.addEventListener('touchcancel', end);
    container.addEventListener('mousedown', mouseDown);
    window.addEventListener('mousemove', mouseMove);
    window.addEventListener('mouseup', end);
    return () => {
      container.removeEventListener('touchstart', touchStart);
      container.removeEventListener('touchmove', touchMove);
      container.removeEventListener('touchend', end);
      container.removeEventListener('touchcancel', end);
      container.removeEventListener('mousedown', mouseDown);
      window.removeEventListener('mousemove', mouseMove);
      window.removeEventListener('mouseup', end);
    };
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
