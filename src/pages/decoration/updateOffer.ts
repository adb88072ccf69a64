import { Dialog } from '~/component/dialog';
import type { UpdateAnswer } from '~/services/configApi';

/** A refused version isn't offered again for three days. */
export const updatePause = 3 * 24 * 3600 * 1000;

let offer: ReturnType<typeof Dialog.checkUpdate>;

export const isUpdateOffered = () => offer?.isOpen === true;

/**
 * Offers a new version. A refreshed page asks the server twice, once for the refresh and once as it opens again: one
 * prompt serves both.
 */
export function offerUpdate(answer: Partial<UpdateAnswer>) {
  if (!isUpdateOffered()) offer = Dialog.checkUpdate(answer);
}
