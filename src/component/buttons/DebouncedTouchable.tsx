import { useEffect, useRef } from 'react';
import { type GestureResponderEvent, TouchableOpacity, type TouchableOpacityProps } from 'react-native';

export interface DebouncedTouchableProps extends TouchableOpacityProps {
  /** The wait in milliseconds. */
  onPressWithSecond?: number;
}

/** Runs its action once per burst of presses, when the wait after the last press ends. */
export function DebouncedTouchable({ onPress, onPressWithSecond = 1000, ...rest }: DebouncedTouchableProps) {
  const latest = useRef(onPress);
  useEffect(() => {
    latest.current = onPress;
  });

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const press = (event: GestureResponderEvent) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => latest.current?.(event), onPressWithSecond);
  };
  return <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} {...rest} onPress={press} />;
}

export { DebouncedTouchable as SingleTouchable };
