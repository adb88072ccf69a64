import { navigationService } from '~/core/navigationService';
import { type Creation, makeOnce, sinceNow } from '~/http/makeOnce';
import { makerOrderApi } from '~/services/makerOrderApi';
import { type CreatedOrder, type MallOrder, ZyOrderStatus } from '~/services/mallOrderTypes';
import { zyOrderListService } from '~/services/zyOrderService';
import { mallOrdersChanged } from '~/utils/appEvents';

interface OrderToPlace extends Pick<Creation<CreatedOrder>, 'send' | 'beforeRepeat'> {
  /** All that tells this order from another one. */
  request: unknown;
  /** Whether an order holds what was asked for. */
  isWanted: (order: MallOrder) => boolean;
}

const readUnpaid = async () =>
  (await zyOrderListService.fetchOrders({ type: 1, is_business: 0, status: ZyOrderStatus.unpaid, keyword: '', page: 1, size: 20 })).list;

const created = ({ id, order_sn_no, payment }: MallOrder): CreatedOrder => ({
  order_id: id,
  order_no: order_sn_no,
  order_type: 2, // one that exists
  pay_money: payment,
});

/** Places what is ordered on one screen, each order once. Made while the screen opens. */
export class MallOrderInHand {
  private readonly newOrders = sinceNow(readUnpaid, ({ id }) => id);
  /** The newest one, with what it was created for. */
  private last?: { key: string; order: CreatedOrder };

  constructor(private readonly name: string) {}

  /** The same request again goes on with the order that it created, as long as that can be paid. */
  async place({ request, isWanted, ...ways }: OrderToPlace): Promise<CreatedOrder | undefined> {
    const key = JSON.stringify(request);
    if (this.last?.key === key) {
      const { order } = this.last;
      if ((await makerOrderApi.fetchOrderDetail({ order_id: order.order_id })).status === ZyOrderStatus.unpaid) return order;
    }
    const order = await makeOnce<CreatedOrder>({
      ...ways,
      name: this.name,
      request: key,
      find: async () => (await this.newOrders(row => row.id !== this.last?.order.order_id && isWanted(row)))?.map(created),
      showAll: () => navigationService.goToRoute('MyZYOrderPage', { tag: 1 }),
      tell: mallOrdersChanged,
    });
    if (!order?.order_no) return undefined;
    this.last = { key, order };
    return order;
  }
}
