import { confirmReceipt } from '~/component/modals/confirmReceipt';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { tellOfFailure } from '~/http/tellOfChange';
import { appEvents, localOrdersChanged } from '~/utils/appEvents';

interface Change {
  /** What the user is asked; by default whether the goods are received. */
  title?: string;
  send: () => Promise<unknown>;
  /** Said afterwards. */
  done: string;
}

/** Changes an order once the user agrees, and fulfils with whether that was done. The order lists follow. */
export async function changeOrder({ title, send, done }: Change) {
  if (!(await confirmReceipt({ title }))) return false;
  try {
    await underLoading(tellOfFailure(send(), localOrdersChanged));
  } catch (error) {
    Toast.errorHandle(error);
    return false;
  }
  // The lists alone: the open order may be gone, or its screen reads it next.
  appEvents.emit('RefreshOTOOrderList', {});
  Toast.show(done);
  return true;
}
