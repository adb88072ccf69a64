import { Image as CachedImage } from 'expo-image';
import { Image } from 'react-native';
import { pictureSource } from './pictureSource';
import { type PlainImageProps, plainFits } from './plainImageProps';

/** A picture in the cells of long lists, where the kit's other pictures cost too much. */
export const PlainImage = ({ source, resizeMode = 'cover', ...rest }: PlainImageProps) =>
  typeof source === 'number' ? (
    <Image source={source} resizeMode={resizeMode} {...rest} />
  ) : (
    <CachedImage source={pictureSource(source)} contentFit={plainFits[resizeMode]} {...rest} />
  );
