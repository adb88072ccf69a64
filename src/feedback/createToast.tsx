/*
 * Builds independent toast openers, each holding one overlay handle and one timer in its closure.
 * `show` removes the earlier toast, mounts a new one that slides and fades in, and schedules its
 * removal.
 */
import { type ReactElement, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { failureText } from '~/utils/failureText';
import { useNativeDriver } from './overlay/motion';
import { type OverlayHandle, overlay } from './overlay/overlay';

export interface ToastOptions {
  /** Milliseconds. */
  duration?: number;
  /** Drawn in place of the standard bubble. */
  component?: ReactElement;
  /** 0 top, 1 centre, 2 bottom. */
  position?: 0 | 1 | 2;
}

/**
 * Indexed by `position`, so 2 gives `flex-end`, the bottom.
 */
const sides = ['flex-start', 'center', 'flex-end'] as const;

function ToastArea({ top, position, children }: { top: number; position: 0 | 1 | 2; children: ReactElement }) {
  const [slide] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(slide, { toValue: 1, duration: 300, easing: Easing.out(Easing.ease), useNativeDriver }).start();
  }, [slide]);
  // Starts a quarter of the height lower and rises into place: at a height of 800 it moves from
  // 200 to 0 while the opacity goes from 0 to 1.
  const translateY = slide.interpolate({ inputRange: [0, 1], outputRange: [Diment.size.height / 4, 0] });
  return (
    <View style={[styles.area, { top, justifyContent: sides[position] }]}>
      <Animated.View style={[styles.content, { opacity: slide, transform: [{ translateY }] }]} role="alert" aria-live="polite">
        {children}
      </Animated.View>
    </View>
  );
}

/** A toast kind shows one bubble at a time: a new one replaces it at once. Kinds don't know of each other. */
export function createToast({ top }: { top: number }) {
  let shown: OverlayHandle | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const defaultDuration = 1500;
  const toast = {
    defaultDuration,

    // With a `component` the message is not drawn, so the component has to contain it.
    show(message = 'no msg', { duration = defaultDuration, component, position = 1 }: ToastOptions = {}) {
      clearTimeout(timer);
      shown?.destroy();
      const bubble = component ?? (
        <View style={toastStyles.bubble}>
          <Text style={toastStyles.text}>{message}</Text>
        </View>
      );
      const handle = overlay.mount(
        <ToastArea top={top} position={position}>
          {bubble}
        </ToastArea>,
        'toast',
      );
      shown = handle;
      // Bound to this toast's own handle and not to `shown`, which points to a later toast once
      // one has replaced it.
      timer = setTimeout(handle.destroy, duration);
    },

    /** Shows the text of a failure, where there is one. */
    errorHandle(error?: unknown) {
      const message = failureText(error);
      // Goes through `toast` and not `this`, so the method also works when spread into another
      // object or passed on alone. A failure without text shows nothing and leaves the current
      // toast in place.
      if (message) toast.show(message);
    },
  };
  return toast;
}

export const toastStyles = StyleSheet.create({
  bubble: { backgroundColor: colors.title, paddingVertical: 10, paddingHorizontal: 20, borderRadius: 8 },
  text: { color: '#fff', fontSize: 15, lineHeight: 21, textAlign: 'center' },
});

/**
 * The area reaches from `top` to the bottom edge. The content's margin keeps a bubble at either
 * end away from it, by 112 at a height of 800.
 */
const styles = StyleSheet.create({
  area: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  content: { maxWidth: '86%', marginVertical: Diment.size.height * 0.14 },
});
