import { createDialog } from './createDialog';
import { merchantLook } from './DialogCard';

/** The merchant kit's dialogs. */
export const ShopDialog = createDialog(merchantLook);
