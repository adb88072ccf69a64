import { StartImages } from '~/theme/icons/startImages';
import { PlainImage } from './PlainImage';
import type { PlainImageProps } from './plainImageProps';

/** The picture of a goods: until it is here, or when there is none, a drawn bag. */
export const GoodsImage = (props: PlainImageProps) => PlainImage({ placeholder: StartImages.sou_photo, ...props });
