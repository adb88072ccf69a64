import { NavigationContext } from '@react-navigation/native';
import type { ImageLoadEventData, ImageProps } from 'expo-image';
import { type ReactNode, useCallback, useContext, useState, useSyncExternalStore } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Diment } from '~/host/metrics';
import { CachedImage, drawCached } from './CachedImage';
import { isPlaceholder, type PictureSource, pictureSource } from './pictureSource';

export { Image as BaseImage } from 'react-native';

const fits = { stretch: 'fill', cover: 'cover', contain: 'contain', center: 'none', repeat: 'cover' } as const;

export interface PictureProps extends Omit<ImageProps, 'source' | 'style' | 'resizeMode'> {
  source?: PictureSource;
  style?: StyleProp<ImageStyle>;
  resizeMode?: keyof typeof fits;
  /** Give the picture up while the screen is hidden. */
  isFocusHide?: boolean;
  /** Takes no effect. */
  needDefault?: boolean;
}

/** The cached picture; its owner says whether its screen is focused. */
export function YtbaseImage({
  source,
  style,
  resizeMode = 'stretch',
  isFocusHide = false,
  isFocused = false,
  needDefault: _,
  ...rest
}: PictureProps & { isFocused?: boolean }) {
  return drawCached({
    contentFit: fits[resizeMode],
    ...rest,
    source: isFocusHide && !isFocused ? undefined : pictureSource(source),
    style: [isPlaceholder(source) ? styles.grey : styles.clear, style],
  });
}

/** The cached picture. With `isFocusHide` it is dropped while another screen covers its own. */
export function Image(props: PictureProps) {
  // Only these few follow the focus: one subscription for each picture of a long list would be too many.
  return props.isFocusHide ? <FocusedImage {...props} /> : YtbaseImage(props);
}

function FocusedImage(props: PictureProps) {
  return <YtbaseImage {...props} isFocused={useScreenFocused()} />;
}

/** True outside a navigator, as in dialogs. */
function useScreenFocused() {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (changed: () => void) => {
      const ends = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)];
      return () => {
        for (const end of ends) end?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

export interface NetImageProps extends PictureProps {
  /** In layout units; the height follows from the picture's own proportions. */
  width?: number;
}

/** A picture with its own proportions: a square until they are known. */
export function NetImage({ source, width: wantedWidth = Diment.size.width, style, onLoad, ...rest }: NetImageProps) {
  const [width] = useState(wantedWidth);
  const [loaded, setLoaded] = useState<{ source?: PictureSource; ratio: number }>();
  const ratio = loaded && loaded.source === source ? loaded.ratio : 1;

  const handleLoad = (event: ImageLoadEventData) => {
    onLoad?.(event);
    const size = event.source;
    // The phone may decode the picture again for its new height; the first answer stands.
    if (loaded?.source !== source && size?.width && size.height) setLoaded({ source, ratio: size.height / size.width });
  };

  return (
    <CachedImage
      contentFit="fill"
      {...rest}
      onLoad={handleLoad}
      source={pictureSource(source)}
      style={[{ width, height: width * ratio }, style]}
    />
  );
}

interface ImageBackgroundProps {
  source?: PictureSource;
  /** Of the picture and of the box. */
  style?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** The picture cannot be loaded. */
  onError?: () => void;
  children?: ReactNode;
}

/** Content laid over a picture. */
export function ImageBackground({ source, style, containerStyle, onError, children }: ImageBackgroundProps) {
  return (
    <View style={[style as StyleProp<ViewStyle>, containerStyle]}>
      <CachedImage
        contentFit="fill"
        onError={onError}
        source={pictureSource(source)}
        style={[style, StyleSheet.absoluteFill, styles.noMargin]}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  grey: { backgroundColor: '#878787' },
  clear: { backgroundColor: 'transparent' },
  noMargin: { margin: 0 },
});
