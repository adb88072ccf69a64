import { DialogCard, type DialogCardProps, type DialogLook } from './DialogCard';
import { type OverlayHandle, overlay } from './overlay/overlay';

export interface DialogOptions extends Omit<DialogCardProps, 'confirmPress'> {
  /** Gets the function that closes the dialog, for `confirmHide: false`. */
  confirmPress?: (close: () => void) => void;
  /** The dialog closes before `confirmPress` runs. True by default. */
  confirmHide?: boolean;
  /** The cancel button leaves the dialog open. */
  isCancelClose?: boolean;
  /** A tap beside the buttons closes the dialog before `overflowPress` runs. */
  overflowHide?: boolean;
  /** The back key. By default a question waits for one of its answers. */
  onBack?: () => void;
  /** It has nothing to do with who is signed in, and stays when a session ends. */
  outlivesSession?: boolean;
}

/** The dialog openers of one kit. Each call opens a dialog of its own above the earlier ones. */
export function createDialog(look: DialogLook) {
  const open = (options: DialogOptions = {}): OverlayHandle => {
    const {
      cancelPress,
      confirmPress,
      overflowPress,
      confirmHide = true,
      isCancelClose,
      overflowHide,
      onBack,
      outlivesSession,
      ...card
    } = options;
    // A closed card is still seen for a moment: a late second tap must not run an action again.
    const whileOpen = (action: () => void) => () => {
      if (handle.isOpen) action();
    };
    const cancel = whileOpen(() => {
      cancelPress?.();
      if (!isCancelClose) handle.destroy();
    });
    const handle = overlay.mount(
      <DialogCard
        {...card}
        look={look}
        cancelPress={cancel}
        confirmPress={whileOpen(() => {
          if (confirmHide) handle.destroy();
          confirmPress?.(handle.destroy);
        })}
        overflowPress={whileOpen(() => {
          if (overflowHide) handle.destroy();
          overflowPress?.();
        })}
      />,
      'dialog',
      { animated: true, outlivesSession, onBack: onBack ?? (card.isTip ? cancel : undefined) },
    );
    return handle;
  };

  return {
    open,
    alert: (options?: DialogOptions) => open({ ...options, isAlert: true }),
    confirm: (options?: DialogOptions) => open({ ...options, isAlert: false }),
  };
}
