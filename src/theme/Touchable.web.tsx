import { type KeyboardEvent, type MouseEvent, useContext } from 'react';
import { Animated, type GestureResponderEvent, Pressable, type PressableProps, StyleSheet } from 'react-native';
// @ts-expect-error: the package has no types
import { unstable_createElement as createElement } from 'react-native-web';
// @ts-expect-error: as above
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';
import type { TouchableProps } from './Touchable';

export type { TouchableProps };

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** What a tap area that is one element can have, beside its state in `aria-…`. */
const plainProps = new Set(['children', 'onPress', 'disabled', 'testID', 'accessibilityRole', 'accessibilityLabel', 'role']);

const isPlain = (props: object) =>
  Object.entries(props).every(
    ([name, value]) => value === undefined || plainProps.has(name) || (name.startsWith('aria-') && name !== 'aria-disabled'),
  );

/** Browsers click a button at a key by themselves. */
function clickAtEnter({ key, target, currentTarget }: KeyboardEvent<HTMLElement>) {
  if (key === 'Enter' && target === currentTarget && currentTarget.tagName !== 'BUTTON') currentTarget.click();
}

/**
 * A tap area that gives no visual feedback, see Touchable.tsx. Browsers tell a tap from a scroll by themselves: one element
 * serves for most, in place of four components that follow the finger.
 */
function PlainTouchable({ containerStyle, animated = false, hitSlop: _, ...props }: TouchableProps) {
  const isInText: boolean = useContext(TextAncestorContext);
  if (animated || isInText || typeof props.children === 'function' || !isPlain(props)) {
    // `disabled` overwrites this one name, also where a press still counts.
    const rest = props['aria-disabled'] ? { ...props, accessibilityDisabled: true } : props;
    if (animated) return <AnimatedPressable {...rest} style={containerStyle} />;
    return <Pressable {...rest} style={containerStyle as PressableProps['style']} />;
  }
  const { onPress, disabled, ...rest } = props;
  return createElement('div', {
    tabIndex: disabled ? -1 : 0,
    ...rest,
    'aria-disabled': disabled,
    onClick: disabled
      ? undefined
      : (event: MouseEvent) => {
          event.stopPropagation();
          onPress?.(event as unknown as GestureResponderEvent);
        },
    onKeyDown: disabled ? undefined : clickAtEnter,
    style: [styles.box$raw, disabled ? styles.disabled : styles.active, containerStyle],
  });
}

export const Touchable = Object.assign(PlainTouchable, { Animated: Animated.createAnimatedComponent(PlainTouchable) });

// As the toolkit's own views look. Its styles aren't typed for browsers; a name with "$raw" becomes one class, below all others.
const styles = StyleSheet.create({
  box$raw: {
    display: 'flex',
    flexDirection: 'column',
    flexShrink: 0,
    alignItems: 'stretch',
    alignContent: 'flex-start',
    minWidth: 0,
    minHeight: 0,
    margin: 0,
    padding: 0,
    border: '0 solid black',
    boxSizing: 'border-box',
    backgroundColor: 'transparent',
    position: 'relative',
    zIndex: 0,
  },
  active: { cursor: 'pointer', touchAction: 'manipulation' },
  disabled: { pointerEvents: 'box-none' },
} as Record<string, object>) as Record<'box$raw' | 'active' | 'disabled', object>;
