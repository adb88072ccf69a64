import { Platform, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export interface PlatformTouchableProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>;
}

const ripple = { color: 'rgba(55,55,55,0.16)' };

/** A touchable with the system's own feedback: a ripple on Android, none on iPhones. A browser has no ripple and dims. */
export function PlatformTouchable({ style, ...rest }: PlatformTouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      android_ripple={ripple}
      {...rest}
      style={Platform.OS === 'web' ? ({ pressed }) => [style, pressed && { opacity: 0.8 }] : style}
    />
  );
}
