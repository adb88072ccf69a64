/** The codes of local-life orders. Their records are read so that every code is a text, however the server sent it. */

export const OtoOrderStatus = {
  /** Cancelled, not paid in time or refunded. */
  invalid: '0',
  unpaid: '10',
  /** Paid, and not released for use or shipping. */
  held: '11',
  paid: '20',
  /** Shipped, or the service has begun. */
  underWay: '30',
  /** Received, used or served; not reviewed. */
  received: '40',
  completed: '50',
} as const;

export const OtoOrderCategory = {
  inStore: '1',
  delivered: '2',
  entryFee: '3',
  bill: '4',
  serviceGoods: '6',
  project: '7',
  homeService: '8',
} as const;

export const OtoSourceType = { regular: '0', hot: '1', lucky: '2' } as const;

/** Of a goods line. A bill's line opens nothing and has no count. */
export const OtoGoodsType = { inStore: '1', delivered: '2', service: '3', bill: '4' } as const;

/** Any other value is a parcel. */
export const OtoDeliveryType = { merchant: '2' } as const;

/** Why an order became invalid. */
export const OtoInvalidType = {
  /** The lucky group-buy's screens show no result. */
  withoutResult: '1',
  notShippedInTime: '2',
  groupWasFull: '7',
  refunded: '8',
} as const;

/** Whether the buyer's income of the order is settled. */
export const OtoCommissionStatus = { open: '0', settled: '1' } as const;

/** Points bring money back, or lower the price. */
export const OtoCreditMode = { cashback: '2' } as const;

/** What an order number to pay stands for: all orders placed together, or a single one. */
export const OtoPayOrderType = { placedTogether: 1, single: 2 } as const;

/** Of a goods line with a request; the same values as those of the refund's own record. */
export const OtoGoodsRefundStatus = { requested: '0', refunded: '1', rejected: '2', returning: '3' } as const;

const refundTexts: Record<string, [inList: string, inDetail: string]> = {
  [OtoGoodsRefundStatus.requested]: ['退款中', '退款中'],
  [OtoGoodsRefundStatus.refunded]: ['已退款', '退款成功'],
  [OtoGoodsRefundStatus.rejected]: ['退款驳回', '退款失败'],
  [OtoGoodsRefundStatus.returning]: ['退货中', '退款中'],
};

/** How a goods line's refund stands, as lists and details put it. */
export const refundText = (refund_status: string, place: 'list' | 'detail') => refundTexts[refund_status]?.[place === 'list' ? 0 : 1] ?? '';

const { serviceGoods, homeService } = OtoOrderCategory;
/** Somebody comes to the buyer. */
export const isServiceOrder = (category: string | number = '') => [serviceGoods, homeService].some(code => code === String(category));

const paidTexts: Record<string, string> = { [OtoOrderCategory.inStore]: '待使用', [OtoOrderCategory.entryFee]: '已完成' };

const statusTexts: Record<string, string> = {
  [OtoOrderStatus.invalid]: '已失效',
  [OtoOrderStatus.unpaid]: '待付款',
  [OtoOrderStatus.received]: '待评价',
  [OtoOrderStatus.completed]: '已完成',
};

/** How the buyer's lists name an order's state; a lucky group-buy has a card of its own. */
export function orderStatusText({ status, category }: { status: string; category: string }, card: 'own' | 'lucky') {
  const isService = card === 'own' && isServiceOrder(category);
  if (status === OtoOrderStatus.held) return card === 'lucky' ? '已支付' : '';
  if (status === OtoOrderStatus.paid) return isService ? '待服务' : (paidTexts[category] ?? '待发货');
  if (status === OtoOrderStatus.underWay) return isService ? '服务中' : '待收货';
  return statusTexts[status] ?? '';
}
