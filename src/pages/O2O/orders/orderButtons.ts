/*
 * Names the buttons of an order and decides which of them its own screen shows. The text of a
 * button is also its key, so a changed wording must be changed wherever actions are looked up by
 * it. logisticsButton and confirmButton pick one of two texts and are shared with the list, while
 * detailButtons keeps a table by status and filters the matching entry.
 */
import { isServiceOrder, OtoCommissionStatus, OtoDeliveryType, OtoOrderCategory, OtoOrderStatus } from '~/services/otoOrderCodes';
import type { OtoOrder } from '~/services/otoOrderTypes';

/** What the buttons of a local-life order say, which is also how they are known. */
export type OrderButton =
  | '删除订单'
  | '再来一单'
  | '修改地址'
  | '取消订单'
  | '付款'
  | '去付款'
  | '去核销'
  | '商家配送信息'
  | '查看物流'
  | '确认服务'
  | '确认收货'
  | '去评价'
  | '查看评价';

type Order = Pick<OtoOrder, 'status' | 'category' | 'delivery_type' | 'is_address_change' | 'commission_status' | 'has_evaluate'>;
type Row = [isShown: boolean, button: OrderButton];

export const logisticsButton = ({ delivery_type }: Pick<Order, 'delivery_type'>): OrderButton =>
  delivery_type === OtoDeliveryType.merchant ? '商家配送信息' : '查看物流';

export const confirmButton = ({ category }: Pick<Order, 'category'>): OrderButton => (isServiceOrder(category) ? '确认服务' : '确认收货');

/** The buttons at the foot of an order's own screen, from left to right. */
export function detailButtons(order: Order): OrderButton[] {
  const { status, category, is_address_change, has_evaluate } = order;
  const isEntry = category === OtoOrderCategory.entryFee;
  const isHome = category === OtoOrderCategory.homeService;
  const isDelivered = category === OtoOrderCategory.delivered;
  // True for each commission status except open, and never for an entry fee. The list is stricter
  // and offers "删除订单" for finished orders only when the commission is settled.
  const isSettled = !isEntry && order.commission_status !== OtoCommissionStatus.open;
  // The order within an entry is the order on the screen. A completed home service that is settled
  // and reviewed gives "再来一单", "删除订单", "查看评价"; a received delivery whose commission is still open
  // gives only the logistics button and "去评价".
  const rows: Record<string, Row[]> = {
    [OtoOrderStatus.invalid]: [
      [true, '删除订单'],
      [isHome, '再来一单'],
    ],
    [OtoOrderStatus.unpaid]: [
      [isDelivered && is_address_change === '0', '修改地址'],
      [true, '取消订单'],
      [true, '付款'],
    ],
    [OtoOrderStatus.underWay]: [
      [isDelivered, logisticsButton(order)],
      [isDelivered || isServiceOrder(category), confirmButton(order)],
    ],
    [OtoOrderStatus.received]: [
      [isSettled && (isDelivered || isServiceOrder(category)), '删除订单'],
      [isDelivered, logisticsButton(order)],
      [true, '去评价'],
    ],
    [OtoOrderStatus.completed]: [
      [isHome, '再来一单'],
      [isDelivered, logisticsButton(order)],
      [isSettled, '删除订单'],
      [!isEntry && has_evaluate, '查看评价'],
    ],
  };
  // A status without an entry, such as paid, gives an empty list and not an error.
  return (rows[status] ?? []).filter(([isShown]) => isShown).map(([, button]) => button);
}
