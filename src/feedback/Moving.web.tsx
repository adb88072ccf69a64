import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type MovingProps, samples } from './motionCurve';

const units: Partial<Record<string, string>> = { translateY: 'px', rotate: 'deg' };

/**
 * Moved by the browser. The toolkit would draw the view anew in every frame, and that keeps a slow browser from ever
 * finishing the page that is being waited for.
 */
export function Moving({ duration, curve, children }: MovingProps) {
  const view = useRef<View>(null);
  const latest = useRef(curve);
  useEffect(() => {
    const frames = samples.map(time => {
      const { opacity = 1, ...moves } = latest.current(time);
      const transform = Object.entries(moves).map(([key, value]) => `${key}(${value}${units[key] ?? ''})`);
      return { opacity, transform: transform.join(' ') };
    });
    const movement = (view.current as unknown as HTMLElement).animate(frames, { duration, iterations: Number.POSITIVE_INFINITY });
    return () => movement.cancel();
  }, [duration]);
  return (
    <View ref={view} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}
