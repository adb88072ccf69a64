/*
 * Loops one animated value from 0 to 1 on the native driver and derives the whole style from it by
 * interpolating sampled points of `curve`.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { type MovingProps, samples } from './motionCurve';

/** Repeats a movement without costing the script thread anything. */
export function Moving({ duration, curve, children }: MovingProps) {
  const [cycle] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Linear, because the curve already holds the shape of the movement.
    const loop = Animated.loop(Animated.timing(cycle, { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true }));
    loop.start();
    return () => loop.stop();
  }, [cycle, duration]);

  // Sampled on the first draw only: a later `curve` changes nothing, while a new `duration`
  // restarts the loop.
  const [style] = useState(() => {
    const frames = samples.map(curve);
    const { opacity, ...moves } = frames[0] ?? {};
    const follow = (key: keyof typeof moves | 'opacity') => {
      // The first frame decides which keys move; one absent from a later frame counts as 0 there.
      const outputRange = frames.map(frame => frame[key] ?? 0);
      return key === 'rotate'
        ? cycle.interpolate({ inputRange: samples, outputRange: outputRange.map(angle => `${angle}deg`) })
        : cycle.interpolate({ inputRange: samples, outputRange });
    };
    const transform = (Object.keys(moves) as (keyof typeof moves)[]).map(key => ({ [key]: follow(key) }));
    return { transform, ...(opacity !== undefined && { opacity: follow('opacity') }) };
  });
  return <Animated.View style={[StyleSheet.absoluteFill, style as object]}>{children}</Animated.View>;
}
