import { navigationService } from '~/core/navigationService';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import { letUserDecide, makeOnce, sinceNow } from '~/http/makeOnce';
import { type OtoOrderRequest, type OtoPayConfirmResult, orderCreate, orderDetail, orderPayConfirm } from '~/services/otoOrderApi';
import { OtoOrderCategory, OtoOrderStatus, OtoPayOrderType, OtoSourceType } from '~/services/otoOrderCodes';
import { otoOrderListService } from '~/services/otoOrderService';
import type { OtoOrder } from '~/services/otoOrderTypes';
import type { Amount } from '~/services/userCenterTypes';
import { appEvents, localOrdersChanged } from '~/utils/appEvents';
import { isRecord } from '~/utils/checks';
import { serverFault } from '~/utils/failureText';
import { goodsText } from '~/utils/goodsText';
import { money } from '~/utils/money';

/** Of the order that an answer tells of. Without one nobody knows whether there is an order. */
export function orderNumber(answer: unknown) {
  const order_sn = isRecord(answer) ? answer.order_sn : undefined;
  if (!order_sn) throw { code: 500, message: serverFault };
  return String(order_sn);
}

/** Whether an order from an earlier press still waits for its payment. "over": it has lapsed, or was deleted. */
async function orderState(order_id: number): Promise<'unpaid' | 'paid' | 'over'> {
  try {
    const { status, pay_status } = await orderDetail({ order_id });
    return pay_status ? 'paid' : String(status) === OtoOrderStatus.unpaid ? 'unpaid' : 'over';
  } catch (error) {
    if (hasNoAnswer(error)) throw error;
    return 'over';
  }
}

export interface PlacedOrder {
  order_no: string;
  /** What that number stands for, of `OtoPayOrderType`. */
  order_type: number;
  /** Known once its payment was confirmed. */
  order_id?: number;
}

type KeyedOrder = PlacedOrder & { key: string };

interface EarlierOrder {
  order?: KeyedOrder;
  state?: Awaited<ReturnType<typeof orderState>>;
}

export type OrderPayment = OtoPayConfirmResult & PlacedOrder;

interface OrderToPlace {
  request: Partial<OtoOrderRequest>;
  /** What the buyer sees to pay. */
  total: Amount;
  /** Where it goes: an address may be edited. */
  place?: string;
  /** Fulfils with the order's number. */
  create?: () => Promise<string>;
  /** See `Creation`. */
  beforeRepeat: () => Promise<unknown>;
}

const readUnpaid = async () =>
  (await otoOrderListService.fetchOrders({ status: Number(OtoOrderStatus.unpaid), keyword: '', page: 1, page_size: 20 })).list;

/** Whether an order is what was asked for, or one shop's part of it. */
const isOf =
  ({ request: { category, shop_id, goods_list = [] }, total }: OrderToPlace) =>
  (order: OtoOrder) => {
    if (order.category !== String(category)) return false;
    if (order.category === OtoOrderCategory.bill) return String(order.shop_id) === String(shop_id) && money(order.amount).eq(money(total));
    const asked = goods_list.filter(line => String(line.shop_id ?? shop_id) === String(order.shop_id));
    return (
      asked.length > 0 &&
      goodsText(asked) ===
        goodsText(order.orderGoods.map(({ goods_id, goods_sku_id, goods_num }) => ({ goods_id, sku_id: goods_sku_id, num: goods_num })))
    );
  };

const showUnpaid = () => navigationService.goToRoute('MyOTOOrderPage', { tag: 1 });

/** The goods of an order leave the cart. */
function tellOfOrder() {
  appEvents.emit('RefreshOtoCar');
  localOrdersChanged();
}

/** Takes what is ordered on one screen to its payment, each order once. Made while the screen opens. */
export class OrderInHand {
  private readonly newOrders = sinceNow(readUnpaid);
  /** The newest one, with what it was created for. */
  private created?: KeyedOrder;
  /** A request got lost and was sent again: the server may still come to the first one. */
  private isRepeated = false;

  /** The same request again goes on with the order that it created, as long as that can be paid. */
  async payment(wanted: OrderToPlace, earlier?: EarlierOrder): Promise<OrderPayment> {
    const { order: created, state } = earlier ?? (await this.earlier(wanted));
    const known = state === 'unpaid' ? created : undefined;
    const order = known ?? { ...(await this.place(wanted)), key: keyOf(wanted) };
    this.created = order;
    if (this.isRepeated && wanted.request.source_type === OtoSourceType.hot) {
      const found = await this.find(wanted);
      this.isRepeated = false;
      if (found && found.length > 1) letUserDecide(showUnpaid);
    }
    const { order_no, order_type } = order;
    try {
      const payment = await orderPayConfirm({ order_type, order_no });
      order.order_id = payment.order_id;
      return { ...payment, order_no, order_type };
    } catch (error) {
      // It may have lapsed: then the next press begins anew.
      if (known && !hasNoAnswer(error)) this.created = undefined;
      throw error;
    }
  }

  /** The order that the same request created, if there is one. */
  async earlier(wanted: OrderToPlace): Promise<EarlierOrder> {
    const { created } = this;
    if (created?.key !== keyOf(wanted)) return {};
    return { order: created, state: created.order_id === undefined ? 'unpaid' : await orderState(created.order_id) };
  }

  private place(wanted: OrderToPlace) {
    const { request, create = async () => orderNumber(await orderCreate(request)), beforeRepeat } = wanted;
    return makeOnce<PlacedOrder>({
      name: `local order ${request.category}`,
      request: keyOf(wanted),
      send: async () => ({ order_no: await create(), order_type: OtoPayOrderType.placedTogether }),
      find: () => this.find(wanted),
      showAll: showUnpaid,
      tell: tellOfOrder,
      beforeRepeat: () => {
        this.isRepeated = true;
        return beforeRepeat();
      },
    });
  }

  private async find(wanted: OrderToPlace): Promise<PlacedOrder[] | undefined> {
    const isWanted = isOf(wanted);
    const found = await this.newOrders(order => order.id !== this.created?.order_id && isWanted(order));
    return found?.map(({ sn, id }) => ({ order_no: sn, order_type: OtoPayOrderType.single, order_id: id }));
  }
}

const keyOf = ({ request, place }: OrderToPlace) => JSON.stringify([request, place]);
