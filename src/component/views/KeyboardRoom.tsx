import { type ReactNode, useRef, useState } from 'react';
import { KeyboardAvoidingView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { statusBarHeight } from '~/host/metrics';

/**
 * Fills its parent and keeps its content above the keyboard. Newer Android systems don't make the window smaller for the
 * keyboard; where one does, nothing is left to do here.
 */
export function KeyboardRoom({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const frame = useRef<View>(null);
  // The keyboard tells its place in the window, the view its own in its parent.
  const [top, setTop] = useState(statusBarHeight);
  const measure = () => frame.current?.measure((_x, _y, _width, _height, _pageX, pageY) => setTop(pageY));
  return (
    <View ref={frame} onLayout={measure} style={[styles.fill, style]}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={styles.fill}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
