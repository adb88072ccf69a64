import { Image as ExpoImage, type ImageProps } from 'expo-image';
import type { SyntheticEvent } from 'react';
import { type ImageStyle, StyleSheet } from 'react-native';
// @ts-expect-error: the package has no types
import { unstable_createElement as createElement } from 'react-native-web';
import { blank } from './plainImageProps';

/** What one element can show by itself. */
const plainProps = new Set(['source', 'contentFit', 'style', 'testID', 'accessibilityLabel', 'aria-label', 'onLoad', 'onError', 'loading']);

function plainUri({ source, style, ...rest }: ImageProps) {
  const uri = source && typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  if (!uri || Object.keys(rest).some(name => !plainProps.has(name) && rest[name as keyof typeof rest] !== undefined)) return undefined;
  // Stretched between its edges, a picture would keep its own size.
  const { width, height } = StyleSheet.flatten<ImageStyle>(style as ImageStyle) ?? {};
  return width !== undefined && height !== undefined ? uri : undefined;
}

/** Browsers load and keep pictures by themselves: one element and no effects serve for most, in place of three with several. */
export function drawCached(props: ImageProps) {
  const uri = plainUri(props);
  if (!uri) return <ExpoImage {...props} />;
  const { contentFit = 'cover', style, testID, accessibilityLabel, onLoad, onError } = props;
  return createElement('img', {
    src: uri,
    alt: accessibilityLabel ?? props['aria-label'] ?? '',
    loading: 'lazy',
    testID,
    style: [styles.picture, { objectFit: contentFit }, style],
    onLoad:
      onLoad &&
      (({ currentTarget: { currentSrc, naturalWidth, naturalHeight } }: SyntheticEvent<HTMLImageElement>) =>
        currentSrc !== blank &&
        onLoad({
          cacheType: 'none',
          source: { url: currentSrc, width: naturalWidth, height: naturalHeight, mediaType: null, isAnimated: false },
        })),
    onError: ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
      currentTarget.src = blank;
      onError?.({ error: `no picture at ${uri}` });
    },
  });
}

export const CachedImage = drawCached;

// Placed like all views, or a picture behind it would cover it.
const styles = StyleSheet.create({ picture: { position: 'relative', flexShrink: 0, minWidth: 0, minHeight: 0 } });
