import { createElement, type SyntheticEvent } from 'react';
import { type ImageStyle, StyleSheet } from 'react-native';
import { pictureSource } from './pictureSource';
import { blank, type PlainImageProps, plainFits } from './plainImageProps';

/** One element and no effects: browsers load and keep pictures by themselves. */
export function PlainImage({ source, resizeMode = 'cover', placeholder, style, testID }: PlainImageProps) {
  const src = (pictureSource(source) as { uri?: string } | undefined)?.uri || blank;
  const ground = placeholder && (pictureSource(placeholder) as { uri?: string }).uri;
  return createElement('img', {
    key: src, // an element shows its old picture until the new one is here
    alt: '',
    'data-testid': testID,
    src,
    // It would show through the clear parts of the picture.
    onLoad: ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
      if (ground && currentTarget.getAttribute('src') !== blank) currentTarget.style.backgroundImage = '';
    },
    onError: ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
      currentTarget.src = blank;
    },
    // Like every other element of the app, it lies over what stands before it.
    style: {
      display: 'block',
      position: 'relative',
      flexShrink: 0,
      objectFit: plainFits[resizeMode],
      ...(ground && { backgroundImage: `url("${ground}")`, backgroundSize: 'cover', backgroundPosition: 'center' }),
      ...StyleSheet.flatten<ImageStyle>(style),
    },
  });
}
