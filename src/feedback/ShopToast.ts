import { createToast } from './createToast';

/** The merchant kit's toast. It may show beside one of the base kit. */
export const ShopToast = createToast({ top: 0 });
