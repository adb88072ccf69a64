import { type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export interface CaptureFrameProps {
  /** Of the frame and of the picture. */
  width: number;
  height: number;
  /** JPEG quality, 0 to 1. */
  quality?: number;
  /** Pictures that must have loaded first. */
  waitFor: number;
  /** Gets the address of the JPEG file, or a data address in a browser. */
  onCapture: (uri: string) => void;
  onError?: (error?: unknown) => void;
  /** Of the captured area. */
  style?: StyleProp<ViewStyle>;
  /** Hand these two to each picture that counts. */
  children: (picture: { onLoad: () => void; onError: () => void }) => ReactNode;
}

/** Loaded on demand: its browser version is large. */
async function capture(view: RefObject<View | null>, options: { width: number; height: number; quality: number }) {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { ...options, format: 'jpg', result: Platform.OS === 'web' ? 'data-uri' : 'tmpfile' });
}

/** Draws its children unseen and makes a picture of them, once. */
export function CaptureFrame({ width, height, quality = 1, waitFor, onCapture, onError, style, children }: CaptureFrameProps) {
  const frame = useRef<View>(null);
  const loaded = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const mounted = useRef(true);
  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
      clearTimeout(timer.current);
    };
  }, []);

  const take = async () => {
    try {
      const uri = await capture(frame, { width, height, quality });
      if (mounted.current) onCapture(uri);
    } catch (error) {
      if (mounted.current) onError?.(error);
    }
  };
  const onLoad = () => {
    loaded.current += 1;
    // A loaded picture still needs a moment until it is drawn.
    if (loaded.current === waitFor) timer.current = setTimeout(take, 500);
  };

  return (
    <View aria-hidden pointerEvents="none" style={styles.unseen}>
      <View ref={frame} collapsable={false} style={[styles.frame, { width, height }, style]}>
        {children({ onLoad, onError: () => onError?.() })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', top: 0, left: 0, opacity: 0 },
  frame: { overflow: 'hidden', backgroundColor: '#fff' },
});
