import { useEffect, useState } from 'react';
import type { Animated } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

/** Percent, or a value that the owner drives. */
export type Fill = number | Animated.Value;

// An animated value tells its number of now only as JSON.
const percentOf = (fill: Fill) => Number(JSON.stringify(fill));

export function useFill(fill: Fill) {
  const [percent, setPercent] = useState(() => percentOf(fill));
  useEffect(() => {
    setPercent(percentOf(fill));
    if (typeof fill === 'number') return;
    const id = fill.addListener(({ value }) => setPercent(value));
    return () => fill.removeListener(id);
  }, [fill]);
  return percent;
}

interface ProgressRingProps {
  percent: number;
  /** In layout units, like the width of the line. */
  size: number;
  width: number;
  color: string;
  trackColor?: string;
}

/** A ring that fills clockwise from the top, with round ends. */
export function ProgressRing({ percent, size, width, color, trackColor }: ProgressRingProps) {
  const r = (size - width) / 2;
  const length = 2 * Math.PI * r;
  const done = Math.min(Math.max(percent, 0), 100) / 100;
  const ring = { cx: size / 2, cy: size / 2, r, strokeWidth: width, fill: 'none' };
  return (
    <Svg width={size} height={size} style={{ transform: [{ rotate: '-90deg' }] }}>
      {trackColor ? <Circle {...ring} stroke={trackColor} /> : null}
      {done > 0 ? <Circle {...ring} stroke={color} strokeLinecap="round" strokeDasharray={[length * done, length]} /> : null}
    </Svg>
  );
}
