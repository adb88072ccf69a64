import { hasNoAnswer } from '~/http/hasNoAnswer';
import { orderDetail } from '~/services/otoOrderApi';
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
