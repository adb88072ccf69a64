import { Image as CachedImage } from 'expo-image';
import { Image, type ImageSourcePropType } from 'react-native';
import { pictureSource } from './pictureSource';
import { type PlainImageProps, plainFits } from './plainImageProps';

/**
 * A picture in the cells of long lists, where the kit's other pictures cost too much. A reused cell drops the old one at
 * once. The app's own pictures need no cache.
 */
export const PlainImage = ({ source, resizeMode = 'cover', placeholder, ...rest }: PlainImageProps) =>
  source == null || typeof source === 'string' ? (
    <CachedImage
      source={pictureSource(source)}
      placeholder={pictureSource(placeholder)}
      placeholderContentFit="cover"
      recyclingKey={source}
      contentFit={plainFits[resizeMode]}
      {...rest}
    />
  ) : (
    <Image source={source as ImageSourcePropType} resizeMode={resizeMode} {...rest} />
  );
