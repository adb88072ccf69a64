import { isEntryOrder, type MallOrderDetail, type MallOrderGoodsLine, ZyOrderType, ZyRefundStatus } from '~/services/mallOrderTypes';
import { money } from '~/utils/money';

/** What the after-sale screens know of the goods line that they are about. */
export interface AfterSaleEntry extends Partial<Omit<MallOrderGoodsLine, 'title'>> {
  order_id: number | string;
  order_no?: string;
  /** What the line's after-sale button said. */
  title: string;
  /** What the order's state is called. */
  type: string;
  /** All lines of the order. */
  good_list?: readonly MallOrderGoodsLine[];
  /** Of goods that were shipped: with or without return. */
  titledes?: '退款' | '退货退款';
}

const closedStates = ['已取消', '已完成', '待评价', '待付款'];

/** What a goods line's after-sale button says; nothing when the line has none. `des` is the state of its order. */
export function afterSaleTitle(line: MallOrderGoodsLine, order: Pick<MallOrderDetail, 'type'>, des = '') {
  if (isEntryOrder(order) || order.type === ZyOrderType.booking || closedStates.includes(des)) return undefined;
  if (line.is_upgrade === 1 && (line.status === 2 || line.status === 6)) return undefined;
  const status = line.refund_status ?? 0;
  if (status === 0 && money(line.pay_price).plus(money(line.post_fee)).eq(0)) return undefined;
  return ZyRefundStatus[status];
}

/** The state of an order whose goods can be asked for. Shipped goods stay so while another request for a refund is open. */
export const afterSaleState = (des: string, { express_time }: Pick<MallOrderDetail, 'express_time'>) =>
  des === '退款中' && express_time ? '待收货' : des;

/** Where the button leads. "notice": the user first reads that the goods are to be sent back. */
export function afterSaleRoute({ type, title, refund_status_sub, refund_express }: AfterSaleEntry) {
  const isNew = title === '申请售后';
  if (type === '待收货' && isNew) return 'MyZYDaiSHbackPage';
  if (refund_status_sub === 1 && refund_express === 0) return 'notice';
  return isNew ? 'MyZYSaleDetail' : 'LogisticsPage';
}
