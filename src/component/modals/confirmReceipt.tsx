import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { overlay } from '~/feedback/overlay/overlay';
import { ConfirmReceiptDialog, type ConfirmReceiptDialogProps } from './ConfirmReceiptDialog';

interface Question extends Pick<ConfirmReceiptDialogProps, 'title'> {
  /** There is only "确认". */
  isNotice?: boolean;
}

/** Asks in a `ConfirmReceiptDialog` over a dimmed screen, and fulfils with whether the user agrees. */
export const confirmReceipt = ({ title, isNotice }: Question = {}) =>
  new Promise<boolean>(done => {
    const answer = (agrees: boolean) => () => {
      handle.destroy();
      done(agrees);
    };
    const dialog = <ConfirmReceiptDialog title={title} sureClick={answer(true)} cancelClick={isNotice ? undefined : answer(false)} />;
    const handle = overlay.mount(<LayerFrame>{dialog}</LayerFrame>, 'sheet', { animated: true, onBack: answer(false) });
  });
