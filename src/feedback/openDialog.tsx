import { createDialog } from './createDialog';
import { baseLook } from './DialogCard';
import { overlay } from './overlay/overlay';
import { ProgressDialog, type ProgressDialogProps } from './ProgressDialog';

/** The plain dialogs, for code below the screens. */
export const openDialog = {
  ...createDialog(baseLook),

  /** Closed only by the caller. */
  progress: (options?: ProgressDialogProps) =>
    overlay.mount(<ProgressDialog {...options} />, 'dialog', { animated: true, outlivesSession: true }),
};
