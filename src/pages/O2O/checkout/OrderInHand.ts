import { navigationService } from '~/core/navigationService';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import { makeOnce } from '~/http/makeOnce';
import { tellOfChange } from '~/http/tellOfChange';
import { type OtoOrderRequest, type OtoPayConfirmResult, orderCreate, orderDetail, orderPayConfirm } from '~/services/otoOrderApi';
import { OtoOrderStatus, OtoPayOrderType, OtoSourceType } from '~/services/otoOrderCodes';
import { otoOrderListService } from '~/services/otoOrderService';
import { appEvents, localOrdersChanged } from '~/utils/appEvents';
import { isRecord } from '~/utils/checks';
import { serverFault } from '~/utils/failureText';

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
  /** Where it goes: an address may be edited. */
  place?: string;
  /** Fulfils with the order's number. */
  create?: () => Promise<string>;
  /** See `Creation`. */
  beforeRepeat: () => Promise<unknown>;
}

const readUnpaid = async () =>
  (await otoOrderListService.fetchOrders({ status: Number(OtoOrderStatus.unpaid), keyword: '', page: 1, page_size: 20 })).list;

/** Whether one of its shops waits for the payment of an order like this. */
async function mayExist({ category, shop_id, goods_list = [] }: Partial<OtoOrderRequest>) {
  const shops = [shop_id, ...goods_list.map(line => line.shop_id)].map(String);
  return (await readUnpaid()).some(order => order.category === String(category) && shops.includes(String(order.shop_id)));
}

/** The goods of an order leave the cart. */
function tellOfOrder() {
  appEvents.emit('RefreshOtoCar');
  localOrdersChanged();
}

/** Takes what is ordered on one screen to its payment, each order once. */
export class OrderInHand {
  /** The newest one, with what it was created for. */
  private created?: KeyedOrder;

  /** The same request again goes on with the order that it created, as long as that can be paid. */
  async payment(wanted: OrderToPlace, earlier?: EarlierOrder): Promise<OrderPayment> {
    const { order: created, state } = earlier ?? (await this.earlier(wanted));
    const known = state === 'unpaid' ? created : undefined;
    const order = known ?? { ...(await this.place(wanted)), key: keyOf(wanted) };
    this.created = order;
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
    const send = async (): Promise<PlacedOrder> => ({ order_no: await create(), order_type: OtoPayOrderType.placedTogether });
    const isHot = request.source_type === OtoSourceType.hot;
    const order = isHot
      ? send() // their sale lasts seconds: a second order lapses unpaid
      : makeOnce({
          name: `local order ${request.category}`,
          request: keyOf(wanted),
          send,
          mayExist: () => mayExist(request),
          showAll: () => navigationService.goToRoute('MyOTOOrderPage', { tag: 1 }),
          beforeRepeat,
        });
    return tellOfChange(order, tellOfOrder);
  }
}

const keyOf = ({ request, place }: OrderToPlace) => JSON.stringify([request, place]);
