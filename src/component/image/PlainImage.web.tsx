import { createElement, type SyntheticEvent } from 'react';
import { type ImageStyle, StyleSheet } from 'react-native';
import { pictureSource } from './pictureSource';
import { blank, type PlainImageProps, plainFits } from './plainImageProps';

/** One element and no effects: browsers load and keep pictures by themselves. */
export function PlainImage({ source, resizeMode = 'cover', style, testID }: PlainImageProps) {
  const src = (pictureSource(source) as { uri?: string } | undefined)?.uri || blank;
  return createElement('img', {
    key: src, // an element shows its old picture until the new one is here
    alt: '',
    'data-testid': testID,
    src,
    onError: ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
      currentTarget.src = blank;
    },
    // Like every other element of the app, it lies over what stands before it.
    style: {
      display: 'block',
      position: 'relative',
      flexShrink: 0,
      objectFit: plainFits[resizeMode],
      ...StyleSheet.flatten<ImageStyle>(style),
    },
  });
}
