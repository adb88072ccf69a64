import { Image as CachedImage } from 'expo-image';
import { Image, type ImageSourcePropType } from 'react-native';
import { pictureSource } from './pictureSource';
import { type PlainImageProps, plainFits } from './plainImageProps';

/** A picture in the cells of long lists, where the kit's other pictures cost too much. The app's own need no cache. */
export const PlainImage = ({ source, resizeMode = 'cover', ...rest }: PlainImageProps) =>
  source && typeof source !== 'string' ? (
    <Image source={source as ImageSourcePropType} resizeMode={resizeMode} {...rest} />
  ) : (
    <CachedImage source={pictureSource(source)} contentFit={plainFits[resizeMode]} {...rest} />
  );
