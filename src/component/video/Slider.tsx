/*
 * Turns touches on a horizontal bar into a value between 0 and `max`. A grant notes the box's left
 * edge, moves change only the `held` state, and the release hands the final value to `onChange`.
 * Assistive actions skip `held` and report a step of 10 straight away. The thumb's place follows
 * from the measured width, so until layout it stays at the left.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface SliderProps {
  value: number;
  /** The values go from 0 to here. */
  max: number;
  /** When the thumb is let go. */
  onChange: (value: number) => void;
  label: string;
  style?: StyleProp<ViewStyle>;
}

const thumb = 14;

/** While its thumb is held, it shows the finger's place and not `value`. */
export function Slider({ value, max, onChange, label, style }: SliderProps) {
  const [held, setHeld] = useState<number>();
  const [width, setWidth] = useState(0);
  // Page x of the box's left edge, written at each grant and read by `valueAt`.
  const left = useRef(0);

  const within = (wanted: number) => Math.min(Math.max(wanted, 0), max);
  // The thumb's middle travels only `width - thumb`. With width 214, left edge 0 and max 100, a
  // touch at 57 gives (57 - 7) / 200 * 100 = 25. Without room to travel, the current value stands.
  const valueAt = ({ nativeEvent }: GestureResponderEvent) =>
    width > thumb ? within(((nativeEvent.pageX - left.current - thumb / 2) / (width - thumb)) * max) : value;

  // A `max` of 0 would divide by zero here.
  const place = max > 0 ? within(held ?? value) / max : 0;
  const passed = place * Math.max(0, width - thumb);
  return (
    <View
      accessible
      role="slider"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={Math.round(max)}
      aria-valuenow={Math.round(held ?? value)}
      accessibilityActions={steps}
      onAccessibilityAction={({ nativeEvent }) => onChange(within(value + (nativeEvent.actionName === 'increment' ? 10 : -10)))}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => max > 0}
      onResponderTerminationRequest={() => false}
      onResponderGrant={event => {
        // Must come before `valueAt`, which subtracts it.
        left.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
        setHeld(valueAt(event));
        return true; // else a scrolling view around it takes the touch over
      }}
      onResponderMove={event => setHeld(valueAt(event))}
      onResponderRelease={event => {
        setHeld(undefined);
        onChange(valueAt(event));
      }}
      onResponderTerminate={() => setHeld(undefined)}
      style={[styles.box, style]}
    >
      <View style={styles.line} />
      <View style={[styles.line, styles.passed, { width: passed }]} />
      <View style={[styles.thumb, { left: passed }]} />
    </View>
  );
}

const steps = [{ name: 'increment' }, { name: 'decrement' }];

const styles = StyleSheet.create({
  box: { height: 40, justifyContent: 'center' },
  // The touch must reach the box itself, whose left edge it tells.
  line: {
    position: 'absolute',
    left: thumb / 2,
    right: thumb / 2,
    height: 3,
    borderRadius: 2,
    backgroundColor: 'rgba(255,255,255,0.4)',
    pointerEvents: 'none',
  },
  passed: { right: undefined, backgroundColor: '#fff' },
  thumb: { position: 'absolute', width: thumb, height: thumb, borderRadius: thumb / 2, backgroundColor: '#fff', pointerEvents: 'none' },
});
