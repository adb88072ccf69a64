import { isRecord } from '~/utils/checks';
import { serverFault } from '~/utils/failureText';

/** Of the order that an answer tells of. */
export function orderNumber(answer: unknown) {
  const order_sn = isRecord(answer) ? answer.order_sn : undefined;
  if (!order_sn) throw { message: serverFault };
  return String(order_sn);
}
