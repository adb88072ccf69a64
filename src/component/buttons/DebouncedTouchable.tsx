import { useEffect, useRef } from 'react';
import { type GestureResponderEvent, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { topScreen } from '~/core/useScreen';
import { overlay } from '~/feedback/overlay/overlay';
import { useStable } from '~/utils/useStable';

export interface DebouncedTouchableProps extends TouchableOpacityProps {
  /** The wait in milliseconds. */
  onPressWithSecond?: number;
}

/** Runs its action once per burst of presses, when the wait after the last press ends, unless the user has gone on to another screen or sheet. */
export function DebouncedTouchable({ onPress, onPressWithSecond = 1000, ...rest }: DebouncedTouchableProps) {
  const act = useStable((event: GestureResponderEvent) => onPress?.(event));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const press = (event: GestureResponderEvent) => {
    clearTimeout(timer.current);
    const screen = topScreen();
    const panel = overlay.topPanel();
    timer.current = setTimeout(() => {
      if (screen.isOnTop() && (overlay.topPanel() ?? panel) === panel) act(event);
    }, onPressWithSecond);
  };
  return <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} {...rest} onPress={press} />;
}

export { DebouncedTouchable as SingleTouchable };
