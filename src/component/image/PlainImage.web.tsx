import { createElement } from 'react';
import { type ImageStyle, StyleSheet } from 'react-native';
import { pictureSource } from './pictureSource';
import { type PlainImageProps, plainFits } from './plainImageProps';

/** One element and no effects: browsers load and keep pictures by themselves. */
export const PlainImage = ({ source, resizeMode = 'cover', style, testID }: PlainImageProps) =>
  createElement('img', {
    alt: '',
    'data-testid': testID,
    src: (pictureSource(source) as { uri?: string } | undefined)?.uri || undefined,
    style: { display: 'block', flexShrink: 0, objectFit: plainFits[resizeMode], ...StyleSheet.flatten<ImageStyle>(style) },
  });
