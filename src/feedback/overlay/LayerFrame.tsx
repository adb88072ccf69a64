import type { ReactNode } from 'react';
import { Animated, KeyboardAvoidingView, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Diment, navigationBarHeight } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { useOverlayProgress } from './motion';

export interface LayerFrameProps {
  /** Colour of the layer behind the panel. */
  dim?: string;
  /** Where the panel stands: `bottom` above the system's bar; `right` at full height; `fill` gives it the whole window. */
  align?: 'center' | 'bottom' | 'right' | 'fill';
  onBackdrop?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A dimmed layer over the whole window with a panel on it, which stays clear of the keyboard. */
export function LayerFrame({ dim = 'rgba(0,0,0,0.5)', align = 'center', onBackdrop, style, children }: LayerFrameProps) {
  const progress = useOverlayProgress();
  const enter = {
    center: [{ scale: progress.interpolate({ inputRange: [0, 1], outputRange: [0.94, 1] }) }],
    bottom: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [Diment.size.height / 2, 0] }) }],
    right: [{ translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [Diment.size.width / 2, 0] }) }],
    fill: [],
  };
  return (
    <Animated.View style={[styles.layer, { backgroundColor: dim, opacity: progress }, style]}>
      {/* For fingers only: with a keyboard or a screen reader the back key closes the layer. */}
      <Pressable accessible={false} tabIndex={-1} onPress={onBackdrop} style={styles.backdrop} testID="overlay-backdrop" />
      <KeyboardAvoidingView behavior="padding" style={styles.through}>
        <Animated.View style={[styles.through, styles[align], { transform: enter[align] }]}>
          <View style={[styles.panel, (align === 'fill' || align === 'right') && styles.whole]} role="dialog" aria-modal>
            {children}
          </View>
          {align === 'bottom' && <View style={styles.foot} />}
        </Animated.View>
      </KeyboardAvoidingView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill },
  backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  through: { flex: 1, pointerEvents: 'box-none' },
  center: { justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  right: { alignItems: 'flex-end' },
  fill: {},
  panel: { maxHeight: '86%', pointerEvents: 'box-none' },
  // Under the system's own bar, so that no sheet has its last row there.
  foot: { height: navigationBarHeight, backgroundColor: colors.elbg },
  whole: { flex: 1, maxHeight: '100%' },
});
