import type { ReactNode } from 'react';
import { Animated, KeyboardAvoidingView, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Diment } from '~/host/metrics';
import { useOverlayProgress } from './motion';

export interface LayerFrameProps {
  /** Colour of the layer behind the panel. */
  dim?: string;
  align?: 'center' | 'bottom' | 'top';
  onBackdrop?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const sides = { center: 'center', bottom: 'flex-end', top: 'flex-start' } as const;

/** A dimmed layer over the whole window with a panel on it, which stays clear of the keyboard. */
export function LayerFrame({ dim = 'rgba(0,0,0,0.5)', align = 'center', onBackdrop, style, children }: LayerFrameProps) {
  const progress = useOverlayProgress();
  const enter =
    align === 'center'
      ? { scale: progress.interpolate({ inputRange: [0, 1], outputRange: [0.94, 1] }) }
      : {
          translateY: progress.interpolate({
            inputRange: [0, 1],
            outputRange: [(Diment.size.height / 2) * (align === 'bottom' ? 1 : -1), 0],
          }),
        };
  return (
    <Animated.View style={[styles.fill, { backgroundColor: dim, opacity: progress }, style]}>
      {/* A plain touch area: with a keyboard or a screen reader the back key closes the layer. */}
      <Pressable style={styles.backdrop} accessible={false} focusable={false} onPress={onBackdrop} testID="overlay-backdrop" />
      <KeyboardAvoidingView behavior="padding" style={styles.through}>
        <Animated.View style={[styles.through, { justifyContent: sides[align], transform: [enter] }]}>
          <View style={styles.panel} role="dialog" aria-modal>
            {children}
          </View>
        </Animated.View>
      </KeyboardAvoidingView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill },
  backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  through: { flex: 1, pointerEvents: 'box-none' },
  panel: { maxHeight: '86%', pointerEvents: 'box-none' },
});
