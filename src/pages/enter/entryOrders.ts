/*
 * Maps the subject of an entry application to its order list, and offers a dialog that leads
 * there.
 */
import { ConfirmDialog, type ConfirmDialogOptions } from '~/component/modals/ConfirmDialog';
import { navigationService } from '~/core/navigationService';
import type { EnterSubject } from '~/stores/enterModal';

const lists = { zy: 'MyZYOrderPage', oto: 'MyOTOOrderPage' } as const;

/** An entry order that is placed is paid or cancelled there. */
export const openOrderList = (subject: EnterSubject) => navigationService.goToRoute(lists[subject], { tag: 0 });

/**
 * The options are spread last, so a caller's title or confirmfn replaces the default one.
 */
export const tellOfOrder = (subject: EnterSubject, options?: ConfirmDialogOptions) =>
  ConfirmDialog.open({ title: '您已申请入驻，请前往订单列表支付入驻订单', confirmfn: () => openOrderList(subject), ...options });
