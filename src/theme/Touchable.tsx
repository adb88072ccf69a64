import type { ComponentProps, Ref } from 'react';
import { Animated, Pressable, type PressableProps, type View } from 'react-native';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  containerStyle?: ComponentProps<typeof Animated.View>['style'];
  /** `containerStyle` may then hold animated values. */
  animated?: boolean;
  /** Reaches the view itself, so that owners can measure it. */
  ref?: Ref<View>;
}

function PlainTouchable({ containerStyle, animated = false, ...props }: TouchableProps) {
  // In browsers `disabled` overwrites this one name, also where a press still counts.
  const rest = props['aria-disabled'] ? { ...props, accessibilityDisabled: true } : props;
  if (animated) return <AnimatedPressable {...rest} style={containerStyle} />;
  return <Pressable {...rest} style={containerStyle as PressableProps['style']} />;
}

/** A tap area that gives no visual feedback. */
export const Touchable = Object.assign(PlainTouchable, { Animated: Animated.createAnimatedComponent(PlainTouchable) });
