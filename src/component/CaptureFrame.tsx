import { createContext, type ReactNode, use, useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { type ImageSourcePropType, type ImageStyle, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { captureView } from '~/host/capture';
import { colors } from '~/theme/colors';
import { BaseImage, YtbaseImage } from './image/Image';
import { type PictureSource, pictureSource } from './image/pictureSource';

export interface CaptureFrameProps {
  /** Of the frame and of the picture. */
  width: number;
  height: number;
  /** The picture gets as many pixels as the screen has for the frame. */
  isSharp?: boolean;
  /** JPEG quality, 0 to 1. */
  quality?: number;
  /** Gets the address of the JPEG file. */
  onCapture: (uri: string) => void;
  onError?: (error?: unknown) => void;
  /** Of the captured area. */
  style?: StyleProp<ViewStyle>;
  /** Their pictures are `CapturePicture`s, which the capture waits for. */
  children?: ReactNode;
}

interface Waiting {
  add(picture: object): void;
  loaded(picture: object): void;
  failed(): void;
}

const CaptureContext = createContext<Waiting | undefined>(undefined);

/** Draws its children unseen and makes a picture of them, once. */
export function CaptureFrame({ width, height, isSharp, quality = 1, onCapture, onError, style, children }: CaptureFrameProps) {
  const frame = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const mounted = useRef(true);

  const take = async () => {
    try {
      if (!frame.current) return;
      const uri = await captureView(frame.current, { width, height, isSharp, quality });
      if (mounted.current) onCapture(uri);
    } catch (error) {
      if (mounted.current) onError?.(error);
    }
  };
  const latest = useRef({ take, onError });
  useLayoutEffect(() => {
    latest.current = { take, onError };
  });

  const waiting = useMemo(() => {
    const pictures = new Set<object>();
    const startWhenLoaded = () => {
      // A loaded picture still needs a moment until it is drawn.
      if (pictures.size === 0 && !timer.current) timer.current = setTimeout(() => latest.current.take(), 500);
    };
    return {
      add: (picture: object) => void pictures.add(picture),
      // A picture may report more than once.
      loaded: (picture: object) => pictures.delete(picture) && startWhenLoaded(),
      failed: () => latest.current.onError?.(),
      startWhenLoaded,
    };
  }, []);

  useEffect(() => {
    mounted.current = true;
    waiting.startWhenLoaded();
    return () => {
      mounted.current = false;
      clearTimeout(timer.current);
      timer.current = undefined;
    };
  }, [waiting]);

  return (
    <View aria-hidden pointerEvents="none" style={styles.unseen}>
      <View ref={frame} collapsable={false} style={[styles.frame, { width, height }, style]}>
        <CaptureContext value={waiting}>{children}</CaptureContext>
      </View>
    </View>
  );
}

interface CapturePictureProps {
  source?: PictureSource;
  style?: StyleProp<ImageStyle>;
  resizeMode?: 'stretch' | 'cover';
  testID?: string;
}

/** A picture inside a `CaptureFrame`. Without an address it stays blank, and nothing waits for it. */
export function CapturePicture({ source, style, resizeMode = 'stretch', testID }: CapturePictureProps) {
  const waiting = use(CaptureContext);
  const picture = useRef({}).current;
  const shown = pictureSource(source);
  const hasAddress = Boolean(shown);
  useLayoutEffect(() => {
    if (hasAddress) waiting?.add(picture);
  }, [hasAddress, picture, waiting]);

  if (!hasAddress) return <View style={style as StyleProp<ViewStyle>} />;
  const common = { testID, resizeMode, onLoad: () => waiting?.loaded(picture), onError: waiting?.failed };
  // A phone's capture draws in software, which fails on the hardware bitmaps that the cached picture holds.
  if (Platform.OS !== 'web') return <BaseImage {...common} source={shown as ImageSourcePropType} fadeDuration={0} style={style} />;
  return <YtbaseImage {...common} source={source} style={[styles.clear, style]} />;
}

const styles = StyleSheet.create({
  clear: { backgroundColor: 'transparent' },
  unseen: { position: 'absolute', top: 0, left: 0, opacity: 0 },
  frame: { overflow: 'hidden', backgroundColor: colors.elbg },
});
