import { Image as CachedImage, type ImageProps } from 'expo-image';

export { CachedImage };

/** For the kit's other pictures: a function call costs no component of its own. */
export const drawCached = (props: ImageProps) => <CachedImage {...props} />;
