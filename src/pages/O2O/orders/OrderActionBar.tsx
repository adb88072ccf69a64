/*
 * Turns the buttons that detailButtons allows for an order into working actions. A press goes
 * through one lock into the table of actions, which is keyed by the button's own label. Actions
 * that change the order run changeOrder, and its result decides whether the screen is left or the
 * order is loaded again. The others lead to further screens and leave the order as it is.
 */
import { FootActions } from '~/component/orders/ActionRow';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { isServiceOrder, OtoCommissionStatus, OtoOrderStatus } from '~/services/otoOrderCodes';
import { otoOrderService } from '~/services/otoOrderService';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { changeOrder } from './changeOrder';
import { leaveOrder } from './leaveOrder';
import { openLogistics, openReviewForm, openReviews, orderAgain, unpaidOrder } from './openOrderScreens';
import { detailButtons, type OrderButton } from './orderButtons';

interface OrderActionBarProps {
  order: OtoOrder;
  /** Loads the order again. */
  refresh: () => unknown;
}

const highlighted: OrderButton[] = ['付款', '确认服务', '确认收货'];
const isHighlighted = (button: OrderButton) => highlighted.includes(button);

/** At the foot of an order's own screen: what can be done with it, one thing at a time. */
export function OrderActionBar({ order, refresh }: OrderActionBarProps) {
  const screen = useScreen();
  const perform = useAsyncLock();
  const { id: order_id, status, category } = order;

  // Serves both confirming buttons. The wording follows the order's category and not the button
  // that was pressed.
  const confirm = async () => {
    const isService = isServiceOrder(category);
    const isDone = await changeOrder({
      title: isService ? '是否确认商家已服务？' : undefined,
      send: () => otoOrderService.comfirmOrder({ order_id }),
      done: isService ? '已确认服务结束' : '收货成功',
    });
    // changeOrder fulfils with false when the user declines and also when the request fails, so in
    // both cases the screen stays open.
    if (isDone) leaveOrder(screen);
  };
  const logistics = () => openLogistics(order);

  const actions: Partial<Record<OrderButton, () => unknown>> = {
    async 删除订单() {
      // Checked before the question, so nobody agrees to a deletion that is then refused. Only a
      // completed order with open commission is held back.
      const isUnsettled = status === OtoOrderStatus.completed && order.commission_status === OtoCommissionStatus.open;
      if (isUnsettled) return Toast.show('收益还没有结算，结算后才能删除');
      const send = () => otoOrderService.deleteOrder({ order_id });
      if (await changeOrder({ title: '是否删除订单？', send, done: '删除成功' })) leaveOrder(screen);
    },
    async 取消订单() {
      const send = () => otoOrderService.cancelOrder({ order_id });
      // A cancelled order can still be shown, so the screen stays and reads its new state; a
      // deleted one is left instead.
      if (await changeOrder({ title: '是否取消订单？', send, done: '订单取消成功' })) await refresh();
    },
    // The spread comes first, so the amount and time given below it win over fields of the same
    // name from unpaidOrder.
    付款: () =>
      navigationService.goToRoute('PaymentOptions', {
        ...unpaidOrder(order),
        pay_amount: order.amount,
        remain_time: order.payable_time,
      }),
    修改地址: () => navigationService.goToRoute('OtoChangeAddress', { receiver_address: order.receiver_address, order_id }),
    商家配送信息: logistics,
    查看物流: logistics,
    确认服务: confirm,
    确认收货: confirm,
    去评价: () => openReviewForm(order),
    查看评价: () => openReviews(order),
    再来一单: () => orderAgain(order),
  };
  // The table is partial: a button without an action does nothing when pressed, because of the
  // optional call.
  return (
    <FootActions actions={detailButtons(order)} isHighlighted={isHighlighted} onPress={button => void perform(() => actions[button]?.())} />
  );
}
