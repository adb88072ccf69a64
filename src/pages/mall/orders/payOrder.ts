import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { mallOrdersChanged } from '~/utils/appEvents';
import { toAliPay } from '../checkout/toAliPay';
import { type OrderRecord, zyOrderConfirmStore } from '../checkout/zyOrderConfirmStore';

interface UnpaidOrder {
  id: number | string;
  order_no: string;
  /** The server then has it paid through Alipay only. */
  byInstalments: boolean;
  /** "ZYLUCK" for a lucky group-buy. */
  goods_type?: string;
  /** Says so when the time to pay is over, in place of opening the cashier. */
  checksTime?: boolean;
}

/** Pays an order that was left unpaid. `record` is what the later screens know of it. */
export async function payOrder(order: UnpaidOrder, record: OrderRecord, isHere: () => boolean) {
  const { id, order_no, goods_type, byInstalments, checksTime } = order;
  zyOrderConfirmStore.saveOneOrderItemData(record);
  const request = { order_no, order_type: 2, order_id: id, goods_type };
  if (!(await zyOrderConfirmStore.getPayInfo(request)) || !isHere()) return;
  if (checksTime && !Number(zyOrderConfirmStore.payinfo.remain_time)) {
    Toast.show('订单已超时');
    mallOrdersChanged();
  } else if (byInstalments) await toAliPay(request);
  else navigationService.goToRoute('ZYPay', { isfromList_detail: true });
}
