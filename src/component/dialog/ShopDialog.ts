import { createDialog } from '~/feedback/createDialog';
import { merchantLook } from '~/feedback/DialogCard';

/** The merchant kit's dialogs. */
export const ShopDialog = createDialog(merchantLook);
