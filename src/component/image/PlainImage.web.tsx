import { createElement, type SyntheticEvent } from 'react';
import { type ImageStyle, StyleSheet } from 'react-native';
import { pictureSource } from './pictureSource';
import { blank, type PlainImageProps, plainFits } from './plainImageProps';

/** One element and no effects: browsers load and keep pictures by themselves. */
export const PlainImage = ({ source, resizeMode = 'cover', style, testID }: PlainImageProps) =>
  createElement('img', {
    alt: '',
    'data-testid': testID,
    src: (pictureSource(source) as { uri?: string } | undefined)?.uri || blank,
    onError: ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
      currentTarget.src = blank;
    },
    style: { display: 'block', flexShrink: 0, objectFit: plainFits[resizeMode], ...StyleSheet.flatten<ImageStyle>(style) },
  });
