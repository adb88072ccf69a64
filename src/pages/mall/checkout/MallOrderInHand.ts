import { navigationService } from '~/core/navigationService';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import { type Creation, makeOnce } from '~/http/makeOnce';
import { tellOfChange } from '~/http/tellOfChange';
import { makerOrderApi } from '~/services/makerOrderApi';
import { type CreatedOrder, type MallOrder, ZyOrderStatus } from '~/services/mallOrderTypes';
import { zyOrderListService } from '~/services/zyOrderService';
import { mallOrdersChanged } from '~/utils/appEvents';
import { serverFault } from '~/utils/failureText';
import { zyOrderConfirmStore } from './zyOrderConfirmStore';

interface OrderToPlace extends Pick<Creation<CreatedOrder>, 'send' | 'beforeRepeat'> {
  /** All that tells this order from another one. */
  request: unknown;
  /** Whether an unpaid order may be this one. */
  isLike: (order: MallOrder) => boolean;
}

const readUnpaid = async () =>
  (await zyOrderListService.fetchOrders({ type: 1, is_business: 0, status: ZyOrderStatus.unpaid, keyword: '', page: 1, size: 20 })).list;

/** Nothing when the order was deleted. */
const readState = (order_id: number) =>
  makerOrderApi.fetchOrderDetail({ order_id }).catch(error => {
    if (hasNoAnswer(error)) throw error;
    return undefined;
  });

function showPaid({ order_no, order_type, order_id }: CreatedOrder) {
  zyOrderConfirmStore.saveOneOrderItemData({ order_no, order_type, id: order_id });
  navigationService.payRoute();
  return undefined;
}

/** Places what is ordered on one screen, each order once. */
export class MallOrderInHand {
  /** The newest one, with what it was created for. */
  private last?: { key: string; order: CreatedOrder };

  constructor(private readonly name: string) {}

  /**
   * The same request again goes on with the order that it created, as long as that can be paid. Fulfils with nothing when
   * it is paid, though the answer to that got lost: the buyer then sees the result.
   */
  async place({ request, isLike, send, beforeRepeat }: OrderToPlace): Promise<CreatedOrder | undefined> {
    const key = JSON.stringify(request);
    if (this.last?.key === key) {
      const { order } = this.last;
      const state = await readState(order.order_id);
      if (state?.pay_status) return showPaid(order);
      if (state?.status === ZyOrderStatus.unpaid) return order;
    }
    const creation = makeOnce({
      name: this.name,
      request,
      async send() {
        const answer = await send();
        // Without its number nobody knows whether there is an order.
        if (!answer?.order_no) throw { code: 500, message: serverFault };
        return answer;
      },
      mayExist: async () => (await readUnpaid()).some(isLike),
      showAll: () => navigationService.goToRoute('MyZYOrderPage', { tag: 1 }),
      beforeRepeat,
    });
    const order = await tellOfChange(creation, mallOrdersChanged);
    this.last = { key, order };
    return order;
  }
}
