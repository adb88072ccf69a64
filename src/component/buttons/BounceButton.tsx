import { type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Text } from '~/theme/Text';

/** Lets a press through when more than `ms` have passed since the last one that got through. */
export function usePressGuard(ms: number, onPress?: () => void, disabled = false) {
  const last = useRef(0);
  return () => {
    const now = Date.now();
    // The absolute difference, so that a clock set back does not lock the button.
    if (disabled || (last.current && Math.abs(now - last.current) <= ms)) return;
    last.current = now;
    onPress?.();
  };
}

export interface BounceButtonProps {
  title?: string;
  /** Drawn left of the title. */
  withimg?: ReactNode;
  color?: string;
  fontSize?: number;
  titlestyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  disabledbgColor?: string;
  activeOpacity?: number;
  onPress?: () => void;
}

export function BounceButton({
  title,
  withimg,
  color = '#fff',
  fontSize = 17,
  titlestyle,
  style,
  disabled = false,
  disabledbgColor = '#e7e7e7',
  activeOpacity = 0.85,
  onPress,
}: BounceButtonProps) {
  const press = usePressGuard(1000, onPress, disabled);
  const label = <Text style={[{ color, fontSize }, titlestyle]}>{title}</Text>;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={activeOpacity}
      disabled={disabled}
      onPress={press}
      style={[styles.box, style, disabled && { backgroundColor: disabledbgColor }]}
    >
      {withimg ? (
        <View style={styles.row}>
          {withimg}
          {label}
        </View>
      ) : (
        label
      )}
    </TouchableOpacity>
  );
}

export interface BounceButtonSProps {
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** What the button shows. */
  topcom?: ReactNode;
  onPress?: () => void;
}

/** The guard around any content, with a longer wait. */
export function BounceButton_s({ style, disabled = false, topcom, onPress }: BounceButtonSProps) {
  const press = usePressGuard(1500, onPress, disabled);
  return (
    <TouchableOpacity accessibilityRole="button" disabled={disabled} onPress={press} style={style}>
      {topcom}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: '#e7e7e7', justifyContent: 'center', alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
});
