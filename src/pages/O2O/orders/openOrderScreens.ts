/** Where the buttons of a local-life order lead, in lists and on its own screen. */
import { navigationService } from '~/core/navigationService';
import { OtoCreditMode, OtoDeliveryType, OtoOrderCategory, OtoOrderStatus, OtoPayOrderType, OtoSourceType } from '~/services/otoOrderCodes';
import { waybillQuery } from '~/services/otoOrderService';
import type { OtoOrder } from '~/services/otoOrderTypes';

/** Lists tell it by the order, details by its lines. */
const sourceOf = ({ source_type, orderGoods }: Pick<OtoOrder, 'source_type' | 'orderGoods'>) => source_type || orderGoods[0]?.source_type;

export function openLogistics(order: OtoOrder) {
  const { status, delivery_type, express_id } = order;
  const hasArrived = status === OtoOrderStatus.received || status === OtoOrderStatus.completed;
  if (delivery_type === OtoDeliveryType.merchant) navigationService.goToRoute('BusinessLogistcs', { type: hasArrived ? 2 : 1 });
  else navigationService.goToRoute('OtoAddressDetails', { express_id, express_no: waybillQuery(order) });
}

function reviewParams(order: OtoOrder) {
  const isHome = order.category === OtoOrderCategory.homeService;
  return { order_id: order.id, isHot: isHome || sourceOf(order) === OtoSourceType.hot, title: isHome ? '服务机构评价' : '' };
}

export const openReviewForm = (order: OtoOrder) => navigationService.goToRoute('PublishEvaluate', { type: 'oto', ...reviewParams(order) });
export const openReviews = (order: OtoOrder) => navigationService.goToRoute('LookComments', reviewParams(order));

/** The same service once more. */
export function orderAgain({ orderGoods }: OtoOrder) {
  const id = orderGoods[0]?.goods_id;
  if (id) navigationService.openScreen('ServiceGoods', { id }, 'id');
}

/** What the cashier needs to know of an unpaid order. */
export const unpaidOrder = (order: OtoOrder) => ({
  order_id: order.id,
  order_no: order.sn,
  order_type: OtoPayOrderType.single,
  TYPES: Number(order.category),
  category: order.category,
  shopLen: 1,
  isHot: sourceOf(order) === OtoSourceType.hot,
  isLuck: sourceOf(order) === OtoSourceType.lucky,
  credit_amount: order.credit_amount,
  // Otherwise the points have lowered the price already.
  has_red_bag: order.has_red_bag && order.credit_mode === OtoCreditMode.cashback,
  shopId: order.shop_id,
  isDetails: true,
});
