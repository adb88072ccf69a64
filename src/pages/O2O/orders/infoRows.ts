/*
 * Turns an order's times and status into labelled rows. Each candidate row has a condition, and
 * those that fail it or have no time are dropped.
 */
import { type DetailRow, shown } from '~/component/orders/detailRow';
import { isServiceOrder, OtoOrderCategory, OtoOrderStatus } from '~/services/otoOrderCodes';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { datefmt } from '~/utils/format';

const { unpaid, invalid, paid, received, completed } = OtoOrderStatus;

/** What an order says about itself below its number. What has no time has not happened. */
export function infoRows(order: OtoOrder): DetailRow[] {
  const { status, category, created_at, payment_at, express_time, confirm_time, cancel_time, invalid_at, lucky } = order;
  const isHome = category === OtoOrderCategory.homeService;
  const isService = isServiceOrder(category);
  // Services count as sent, so they share the shipping rows under other labels.
  const isSent = isService || category === OtoOrderCategory.delivered;
  const hasRequest = order.is_service === '1';
  const isCancelled = status === invalid && !hasRequest && cancel_time > 0;
  // An invalid order with a `cancel_time` counts as paid only if it has a service request.
  const wasPaid = status !== unpaid && (status !== invalid || !cancel_time || hasRequest);
  // The order here is the order on screen. The two 取消时间 rows exclude each other through
  // `isCancelled`.
  const times: [isShown: boolean, label: string, time: number][] = [
    [true, '下单时间', created_at],
    [wasPaid, '付款时间', payment_at],
    [lucky?.process_status === 4, '揭晓时间', lucky?.announced_time ?? 0],
    [isSent && ![invalid, unpaid, paid].some(code => code === status), isService ? '开始服务时间' : '发货时间', express_time],
    [isSent && (status === received || status === completed), isService ? '确认服务时间' : '收货时间', confirm_time],
    [isCancelled, '取消时间', cancel_time],
    [isHome && !isCancelled, '取消时间', invalid_at],
    [lucky?.process_status === 5, '失效时间', lucky?.cancel_time ?? 0],
  ];
  // Both conditions must hold: a paid order whose `payment_at` is 0 gets no payment row.
  const rows = shown(times.map(([isShown, label, time]) => [isShown && time > 0, label, datefmt(time)]));
  return isHome && order.refuse_reason ? [...rows, ['取消原因', order.refuse_reason]] : rows;
}
