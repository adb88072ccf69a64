import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { Animated, Easing, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useNativeDriver } from '~/feedback/overlay/motion';
import { movedUnderFinger } from '~/feedback/tapShield';
import { useBackKey } from '~/feedback/useBackKey';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';

interface SlideDownPanelProps {
  /** Its owner closes the panel. */
  onBack: () => void;
  /** A tap on the dimmed rest. */
  onBackdrop?: () => void;
  /** Where it begins, in window units from the top of the view that it stands in. */
  top?: number;
  dim?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Slides down over the lower part of the view that it stands in, last among its children; what lies above `top` stays in
 * use. It is open as long as it is drawn, so that its content begins afresh each time.
 */
export function SlideDownPanel({ onBack, onBackdrop, top = 0, dim = 'rgba(0,0,0,0.5)', style, children }: SlideDownPanelProps) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const slide = Animated.timing(progress, { toValue: 1, duration: 200, easing: Easing.out(Easing.cubic), useNativeDriver });
    slide.start();
    return () => slide.stop();
  }, [progress]);
  useLayoutEffect(() => {
    movedUnderFinger();
    return movedUnderFinger;
  }, []);
  useBackKey(() => {
    onBack();
    return true;
  });
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-Diment.size.height / 2, 0] });
  return (
    <Animated.View style={[styles.layer, { top, backgroundColor: dim, opacity: progress }]}>
      <Pressable accessible={false} tabIndex={-1} onPress={onBackdrop} style={styles.backdrop} testID="panel-backdrop" />
      <Animated.View style={[styles.panel, style, { transform: [{ translateY }] }]}>{children}</Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 10, overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  panel: { maxHeight: '100%', backgroundColor: colors.elbg },
});
