import { Platform, Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

export interface PlatformTouchableProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>;
}

// Drawn behind the content, the ripple would leave the box at its rounded corners.
const ripple = { color: 'rgba(55,55,55,0.16)', foreground: true };

/** A touchable with the system's own feedback: a ripple on Android, none on iPhones. A browser has no ripple and dims. */
export function PlatformTouchable({ style, ...rest }: PlatformTouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      android_ripple={ripple}
      {...rest}
      style={Platform.OS === 'web' ? ({ pressed }) => [style, pressed && styles.faded] : [styles.clip, style]}
    />
  );
}

const styles = StyleSheet.create({ clip: { overflow: 'hidden' }, faded: { opacity: 0.8 } });
