/*
 * Carries out what a press on an order card asks for. useListActions looks up the function by the
 * button's text and runs it through a lock. Some actions send a change through changeOrder, some
 * open a screen at once, and payment and logistics first fetch data and then open one. Those two
 * check after the wait that the list is still on top, so a late answer doesn't pull the user away
 * from another screen.
 */
import { useState } from 'react';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { orderPayConfirm } from '~/services/otoOrderApi';
import { isServiceOrder, OtoOrderCategory, OtoSourceType } from '~/services/otoOrderCodes';
import { otoOrderService } from '~/services/otoOrderService';
import type { OtoOrder, ProjectOrder } from '~/services/otoOrderTypes';
import { withAsyncLock } from '~/utils/asyncLock';
import { amountDue } from '../../project/projectRules';
import { changeOrder } from '../changeOrder';
import { openLogistics, openReviewForm, openReviews, orderAgain, unpaidOrder } from '../openOrderScreens';
import type { OrderButton } from '../orderButtons';
import { orderDetailRoute } from '../orderDetailRoute';
import { hasOpenRefund, openRefundNotice, type ProjectButton } from './cellRules';

/**
 * Needs only id and category, which own orders and projects both have, so one function serves both
 * tables of actions. The same holds for `remove`.
 */
const cancel = ({ id: order_id, category }: Pick<OtoOrder, 'id' | 'category'>) =>
  changeOrder({ title: '是否取消订单？', send: () => otoOrderService.cancelOrder({ order_id, category }), done: '取消成功' });

const remove = ({ id: order_id, category }: Pick<OtoOrder, 'id' | 'category'>) =>
  changeOrder({ title: '是否删除订单？', send: () => otoOrderService.deleteOrder({ order_id, category }), done: '删除成功' });

/**
 * The check for open refunds comes first, so that such an order ends with a notice and no request
 * is made. Services pass a question to changeOrder, whereas goods pass no title.
 */
function confirm(order: OtoOrder) {
  if (hasOpenRefund(order)) return Toast.show(openRefundNotice(order));
  const send = () => otoOrderService.comfirmOrder({ order_id: order.id });
  return isServiceOrder(order.category)
    ? changeOrder({ title: '是否确认商家已服务？', send, done: '已确认服务结束' })
    : changeOrder({ send, done: '收货成功' });
}

async function pay(order: OtoOrder, isHere: () => boolean) {
  // The request and the payment screen take order type and number from the same object, so both
  // speak of the same order.
  const unpaid = unpaidOrder(order);
  try {
    const { pay_amount, remain_time, balance_amount, set_pay_password } = await underLoading(
      orderPayConfirm({ order_type: unpaid.order_type, order_no: order.sn }),
    );
    // Asked after the wait, because the user may have left meanwhile; the answer is then dropped
    // without a message.
    if (isHere()) navigationService.goToRoute('PaymentOptions', { ...unpaid, pay_amount, remain_time, balance_amount, set_pay_password });
  } catch (error) {
    Toast.errorHandle(error);
  }
}

/** The list doesn't know how the order travels. */
async function showLogistics({ id: order_id }: OtoOrder, isHere: () => boolean) {
  try {
    const order = await underLoading(otoOrderService.fetchOrderDetails({ order_id }));
    // The fetched order is passed on and not the list's row, since openLogistics chooses the
    // screen by its delivery type.
    if (isHere()) openLogistics(order);
  } catch (error) {
    Toast.errorHandle(error);
  }
}

/** An order that is open already shows again; another one of its kind gets a screen of its own. */
export function openOrder({ id, category, source_type }: Pick<OtoOrder, 'id' | 'category' | 'source_type'>) {
  // For a combination without a route the press does nothing. The route's own parameters come last
  // and so win over `id` and `category`.
  const route = orderDetailRoute(category, source_type);
  if (route) navigationService.openScreen(route.name, { id, category, ...route.params }, 'id');
}

/** The vouchers of a lucky group-buy show on the same screen as those of regular goods. */
const openVouchers = (order: OtoOrder) =>
  openOrder({ ...order, source_type: order.source_type === OtoSourceType.hot ? order.source_type : OtoSourceType.regular });

export const openProject = ({ id }: ProjectOrder) => openOrder({ id, category: OtoOrderCategory.project, source_type: '' });

function payProject(order: ProjectOrder) {
  const { id: order_id, order_no } = order;
  navigationService.goToRoute('PaymentShareOroject', { order_no, price: amountDue(order), order_id });
}

/**
 * A full Record makes the compiler ask for an action when ProjectButton gains a text. The table
 * for own orders is Partial and gives no such warning.
 */
const projectActions: Record<ProjectButton, (order: ProjectOrder) => unknown> = {
  取消订单: cancel,
  删除订单: remove,
  去付款: payProject,
  查看项目: ({ id: order_id }) => navigationService.goToRoute('ProjectPushPage', { pageType: 'userView', order_id }),
};

/** What the buttons of the list's cells do, one at a time. */
export function useListActions() {
  const { isOnTop } = useScreen();
  // Created once, so that the callbacks keep their identity for the memoised cells and the lock
  // outlives a render. A lock made anew at each render would know nothing of an action still under
  // way.
  const [actions] = useState(() => {
    const logistics = (order: OtoOrder) => showLogistics(order, isOnTop);
    const ownActions: Partial<Record<OrderButton, (order: OtoOrder) => unknown>> = {
      取消订单: cancel,
      删除订单: remove,
      查看物流: logistics,
      商家配送信息: logistics,
      去付款: order => pay(order, isOnTop),
      去核销: openVouchers,
      确认收货: confirm,
      确认服务: confirm,
      去评价: openReviewForm,
      查看评价: openReviews,
      再来一单: orderAgain,
    };
    // Both callbacks share this lock. It sees an action's duration only through the returned
    // promise, so an action that waits for something must return it.
    const run = withAsyncLock((action: () => unknown) => action());
    return {
      // "修改地址" and "付款" have no entry, as only an order's own screen shows them; the optional call
      // turns a text without an entry into no action.
      act: (order: OtoOrder, button: OrderButton) => void run(() => ownActions[button]?.(order)),
      actOnProject: (order: ProjectOrder, button: ProjectButton) => void run(() => projectActions[button](order)),
    };
  });
  return actions;
}
