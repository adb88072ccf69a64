/*
 * Turns a stored refund into what the buyer reads: a title for its status, further lines where
 * there is something to add, and a time. The same test for a return decides whether a parcel is
 * still awaited and whether the refunded line appears.
 */
import { type OtoRefundRecord, OtoRefundStatus } from '~/services/o2oRefundService';
import { datefmt } from '~/utils/format';

type Refund = Pick<OtoRefundRecord, 'status' | 'type' | 'goods_type' | 'express_id' | 'refuse_reason' | 'created_at' | 'audit_time'>;

const isReturn = ({ type, goods_type }: Refund) => type === 2 && goods_type === 2;

/** The merchant has agreed to a return, and waits for the buyer to send the goods and say how. */
export const awaitsParcel = (record: Refund) => isReturn(record) && record.status === OtoRefundStatus.returning && record.express_id === 0;

const titles: { [status: number]: string } = {
  [OtoRefundStatus.requested]: '等待商家处理中',
  [OtoRefundStatus.refunded]: '商家审核通过，退款完成',
  [OtoRefundStatus.rejected]: '商家已驳回售后申请',
  [OtoRefundStatus.returning]: '退货中',
};

/**
 * Takes seconds; 0 stands for a time that is not set.
 */
export const refundTime = (seconds: number) => (seconds > 0 ? datefmt(seconds) : '');

/** What the merchant has decided. */
export function refundDecision(record: Refund) {
  const { status, express_id, refuse_reason, created_at, audit_time } = record;
  const lines: string[] = [];
  // A finished return with express_id 0 gets the title alone.
  if (status === OtoRefundStatus.refunded && isReturn(record) && express_id !== 0) lines.push('商家已同意退款，钱款已返还至您的账户余额。');
  if (status === OtoRefundStatus.rejected && refuse_reason) lines.push(`驳回原因：${refuse_reason}`);
  // A status outside titles gives an empty title. Until a decision the time is that of the
  // request.
  return { title: titles[status] ?? '', lines, time: refundTime(status === OtoRefundStatus.requested ? created_at : audit_time) };
}
