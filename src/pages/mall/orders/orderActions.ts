import { isEntryOrder, type MallOrder, type MallOrderDetail, type MallOrderGoodsLine, ZyOrderType } from '~/services/mallOrderTypes';

/** What the buttons of a mall order say, which is also how they are known. */
export type OrderAction = '修改地址' | '取消订单' | '付款' | '去付款' | '删除订单' | '查看物流' | '确认收货' | '去评价' | '查看评价';

/** Of merchant entry: "11" fill in the form, "22" the shop's overview, "33" how its audit stands. */
export type EntryAction = '11' | '22' | '33';

export const entryTitles: Record<EntryAction, string> = { '11': '填写入驻资料', '22': '店铺信息概览', '33': '查看审核进度' };

type OrderState = Pick<MallOrder, 'type' | 'status' | 'is_settlement' | 'evaluate_status'>;

/** The buttons that own orders have alike wherever they stand. */
function commonActions({ type, status, is_settlement, evaluate_status }: OrderState): OrderAction[] {
  const settled: OrderAction[] = is_settlement === 2 ? ['删除订单'] : [];
  switch (status) {
    case 3:
    case 5:
      return ['删除订单'];
    case 6:
      return ['查看物流', '确认收货'];
    case 7:
      return type === ZyOrderType.lucky ? [] : [...settled, '去评价'];
    case 8:
      if (type === ZyOrderType.lucky) return ['删除订单'];
      return evaluate_status === 0 || isEntryOrder({ type }) ? settled : [...settled, '查看评价'];
    default:
      return [];
  }
}

/** The buttons of an order in the list. */
export const listActions = (order: OrderState): OrderAction[] => (order.status === 1 ? ['取消订单', '去付款'] : commonActions(order));

/** The buttons of an order's own screen. */
export function detailActions(
  order: OrderState & Pick<MallOrderDetail, 'shipping_type' | 'is_entry' | 'entry_status'>,
): (OrderAction | EntryAction)[] {
  const { type, status, shipping_type, is_entry, entry_status } = order;
  const isEntry = isEntryOrder(order);
  if (status === 1)
    return isEntry || (type === ZyOrderType.booking && shipping_type === 1) ? ['取消订单', '付款'] : ['修改地址', '取消订单', '付款'];
  if (!isEntry) return commonActions(order);
  if (status === 3) return ['删除订单'];
  if (status !== 2 && status !== 8) return [];
  if (is_entry === 0) return ['11'];
  return [entry_status === 1 ? '22' : '33'];
}

const highlighted = new Set<OrderAction>(['付款', '去付款', '确认收货', '去评价', '查看评价']);
export const isHighlighted = (action: OrderAction) => highlighted.has(action);

/** How own, lucky and fans' orders name their states. */
const statusTexts: Record<number, [own: string, lucky: string, fans: string]> = {
  1: ['待付款', '待付款', '待付款'],
  2: ['待发货', '已支付', '已付款'],
  21: ['已支付', '已支付', ''],
  22: ['待发货', '待发货', ''],
  3: ['已取消', '已取消', '已取消'],
  4: ['退款中', '退款中', '退款中'],
  5: ['已失效', '已失效', '已失效'],
  6: ['待收货', '待收货', '待收货'],
  7: ['待评价', '待评价', '已收货'],
  8: ['已完成', '已完成', '已结算'],
};

export type OrderKind = 'own' | 'lucky' | 'fans';

export const statusText = (status: number, kind: OrderKind) => statusTexts[status]?.[kind === 'own' ? 0 : kind === 'lucky' ? 1 : 2] ?? '';

const entryTexts: Record<number, string> = { 1: '待付款', 3: '已取消', 2: '已完成', 8: '已完成' };

/** What stands on an own order's cell. What is handed on is `statusText` for all of them. */
export const ownStatusText = (order: Pick<MallOrder, 'type' | 'status'>) =>
  isEntryOrder(order) ? (entryTexts[order.status] ?? '') : statusText(order.status, 'own');

/** Goods in after-sale keep an order from being received. */
export const isInAfterSale = (lines: readonly MallOrderGoodsLine[]) => lines.some(line => line.status === 4);

export const afterSaleNotice = '当前订单有商品正在售后中,暂时不能确认收货';
