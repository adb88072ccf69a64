import { hasNoAnswer } from '~/http/hasNoAnswer';
import { type OtoOrderRequest, type OtoPayConfirmResult, orderCreate, orderDetail, orderPayConfirm } from '~/services/otoOrderApi';
import { OtoPayOrderType } from '~/services/otoOrderCodes';
import { isRecord } from '~/utils/checks';
import { serverFault } from '~/utils/failureText';

/** Of the order that an answer tells of. */
export function orderNumber(answer: unknown) {
  const order_sn = isRecord(answer) ? answer.order_sn : undefined;
  if (!order_sn) throw { message: serverFault };
  return String(order_sn);
}

const unpaid = '10';

/** Whether an order from an earlier press still waits for its payment. "over": it has lapsed, or was deleted. */
export async function orderState(order_id: number): Promise<'unpaid' | 'paid' | 'over'> {
  try {
    const { status, pay_status } = await orderDetail({ order_id });
    return pay_status ? 'paid' : String(status) === unpaid ? 'unpaid' : 'over';
  } catch (error) {
    if (hasNoAnswer(error)) throw error;
    return 'over';
  }
}

export type OrderPayment = OtoPayConfirmResult & { order_no: string };

interface CreatedOrder {
  /** What it was created with, as text. */
  request: string;
  order_no: string;
  order_id?: number;
}

/** Takes requests to their payment. The same one again goes on with the order that it created, as long as that can be paid. */
export class OrderInHand {
  private created?: CreatedOrder;

  async payment(request: Partial<OtoOrderRequest>, create: () => Promise<unknown> = () => orderCreate(request)): Promise<OrderPayment> {
    const text = JSON.stringify(request);
    const known = await this.openOrder(text);
    const order = known ?? { request: text, order_no: orderNumber(await create()) };
    this.created = order;
    try {
      const payment = await orderPayConfirm({ order_type: OtoPayOrderType.placedTogether, order_no: order.order_no });
      order.order_id = payment.order_id;
      return { ...payment, order_no: order.order_no };
    } catch (error) {
      // It may have lapsed: then the next press begins anew.
      if (known && !hasNoAnswer(error)) this.created = undefined;
      throw error;
    }
  }

  private async openOrder(request: string) {
    const { created } = this;
    if (created?.request !== request) return undefined;
    return created.order_id === undefined || (await orderState(created.order_id)) === 'unpaid' ? created : undefined;
  }
}
