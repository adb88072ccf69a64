import { navigationService } from '~/core/navigationService';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import { type Creation, makeOnce, sinceNow } from '~/http/makeOnce';
import { makerOrderApi } from '~/services/makerOrderApi';
import { type CreatedOrder, type MallOrder, ZyOrderStatus } from '~/services/mallOrderTypes';
import { zyOrderListService } from '~/services/zyOrderService';
import { mallOrdersChanged } from '~/utils/appEvents';
import { serverFault } from '~/utils/failureText';
import { zyOrderConfirmStore } from './zyOrderConfirmStore';

interface OrderToPlace extends Pick<Creation<CreatedOrder>, 'send' | 'beforeRepeat'> {
  /** All that tells this order from another one. */
  request: unknown;
  /** Whether an order holds what was asked for. */
  isWanted: (order: MallOrder) => boolean;
}

const readUnpaid = async () =>
  (await zyOrderListService.fetchOrders({ type: 1, is_business: 0, status: ZyOrderStatus.unpaid, keyword: '', page: 1, size: 20 })).list;

/** Nothing when the order was deleted. */
const readState = (order_id: number) =>
  makerOrderApi.fetchOrderDetail({ order_id }).catch(error => {
    if (hasNoAnswer(error)) throw error;
    return undefined;
  });

const created = ({ id, order_sn_no, payment }: MallOrder): CreatedOrder => ({
  order_id: id,
  order_no: order_sn_no,
  order_type: 2, // one that exists
  pay_money: payment,
});

function showPaid({ order_no, order_type, order_id }: CreatedOrder) {
  zyOrderConfirmStore.saveOneOrderItemData({ order_no, order_type, id: order_id });
  navigationService.payRoute();
  return undefined;
}

/** Places what is ordered on one screen, each order once. Made while the screen opens. */
export class MallOrderInHand {
  private readonly newOrders = sinceNow(readUnpaid);
  /** The newest one, with what it was created for. */
  private last?: { key: string; order: CreatedOrder };

  constructor(private readonly name: string) {}

  /**
   * The same request again goes on with the order that it created, as long as that can be paid. Fulfils with nothing when
   * it is paid, though the answer to that got lost: the buyer then sees the result.
   */
  async place({ request, isWanted, send, beforeRepeat }: OrderToPlace): Promise<CreatedOrder | undefined> {
    const key = JSON.stringify(request);
    if (this.last?.key === key) {
      const { order } = this.last;
      const state = await readState(order.order_id);
      if (state?.pay_status) return showPaid(order);
      if (state?.status === ZyOrderStatus.unpaid) return order;
    }
    const order = await makeOnce<CreatedOrder>({
      beforeRepeat,
      async send() {
        const answer = await send();
        // Without its number nobody knows whether there is an order.
        if (!answer?.order_no) throw { code: 500, message: serverFault };
        return answer;
      },
      name: this.name,
      request: key,
      find: async () => (await this.newOrders(row => row.id !== this.last?.order.order_id && isWanted(row)))?.map(created),
      showAll: () => navigationService.goToRoute('MyZYOrderPage', { tag: 1 }),
      tell: mallOrdersChanged,
    });
    this.last = { key, order };
    return order;
  }
}
