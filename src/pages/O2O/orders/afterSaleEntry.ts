import { isServiceOrder, OtoInvalidType, OtoOrderCategory, OtoOrderStatus, refundText } from '~/services/otoOrderCodes';
import type { OtoOrder, OtoOrderGoodsItem } from '~/services/otoOrderTypes';
import { money } from '~/utils/money';

/** How an order was bought, where that changes its screen. */
export type SpecialSale = 'hot' | 'lucky';

export interface AfterSaleEntry {
  label: string;
  /** Where a tap leads: a route, or the customer service. Without it the label only says how things stand. */
  screen?: 'AfterSale' | 'ApplicationSelect' | 'RefundsReimburse' | 'customerService';
  params?: object;
}

/** Bills and entry fees have one entry for the whole order, the others one for each line. */
export const hasWholeEntry = ({ category }: Pick<OtoOrder, 'category'>) =>
  category === OtoOrderCategory.bill || category === OtoOrderCategory.entryFee;

/** Orders without anything to ship have no delivery fee, and their refunds count by use. */
export const isUsedUp = ({ category }: Pick<OtoOrder, 'category'>) => category === OtoOrderCategory.inStore || isServiceOrder(category);

const { unpaid, invalid, received, completed, paid, underWay } = OtoOrderStatus;
const openStates: string[] = [paid, underWay];
const closedStates: string[] = [invalid, unpaid, received, completed];

const requestLine = ({ goods_image, goods_title, goods_num, express_amount, goods_sku_spec, id }: OtoOrderGoodsItem) => ({
  goods_image,
  goods_title,
  goods_num,
  express_amount,
  goods_sku_spec,
  id,
});

/** The after-sale button of a goods line, or without one that of the whole order. */
export function afterSaleEntry(order: OtoOrder, line?: OtoOrderGoodsItem, sale?: SpecialSale): AfterSaleEntry | undefined {
  const { category, status, orderGoods } = order;
  const first = line ?? orderGoods[0];
  if (!first || sale === 'hot' || category === OtoOrderCategory.entryFee) return undefined;
  const isHome = category === OtoOrderCategory.homeService;
  const isRefunded = isHome && order.invalid_type === OtoInvalidType.refunded;
  const { is_service } = line ?? order;
  const isOffered = openStates.includes(status) || (closedStates.includes(status) && is_service === '1');
  const isAllowed = sale !== 'lucky' || order.is_after_sale === '1';
  if (!isRefunded && !(isAllowed && is_service && isOffered)) return undefined;
  const isWriteOff = line !== undefined && isUsedUp(order);
  if (isWriteOff && line.currentCard?.remain_goods_num === 0) return undefined;

  const ids = { order_id: first.order_id ?? order.id, goods_id: line?.goods_id ?? 0 };
  if (is_service !== '0' || isRefunded) {
    const label = isRefunded ? '已退款' : refundText(first.refund_status, 'detail');
    if (!label) return undefined;
    if (isHome || (sale === 'lucky' && order.luckyUser?.is_win !== '1')) return { label };
    return { label, screen: 'RefundsReimburse', params: line ? { ...ids, goods_sku_id: line.goods_sku_id, isWriteOff } : ids };
  }
  const label = '申请售后';
  if (isHome) return { label, screen: 'customerService' };
  const request = {
    ...ids,
    list: (line ? [line] : orderGoods).map(requestLine),
    pay_amount: money(line ? line.pay_amount : order.amount).toNumber(),
    goods_sku_id: first.goods_sku_id,
  };
  if (line && !isWriteOff && status !== paid) return { label, screen: 'ApplicationSelect', params: request };
  const isToDelivered = line !== undefined && !isWriteOff;
  return {
    label,
    screen: 'AfterSale',
    params: { ...request, isToUsed: !isToDelivered, isToDelivered, ...(isWriteOff && { isWriteOff }), orderGoods },
  };
}
