import type { ImageStyle, StyleProp } from 'react-native';
import type { PictureSource } from './pictureSource';

export interface PlainImageProps {
  source?: PictureSource;
  resizeMode?: 'cover' | 'stretch';
  /** Shown while the picture loads, and when there is none. */
  placeholder?: PictureSource;
  /** Sizes, position and corners. */
  style?: StyleProp<ImageStyle>;
  testID?: string;
}

export const plainFits = { cover: 'cover', stretch: 'fill' } as const;

/** Browsers frame a picture that they don't have. */
export const blank = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';
