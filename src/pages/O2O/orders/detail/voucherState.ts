import { OtoGoodsRefundStatus, OtoOrderStatus } from '~/services/otoOrderCodes';
import type { OtoOrder, OtoOrderGoodsItem } from '~/services/otoOrderTypes';

export type VoucherState = 'usable' | 'invalid' | 'used' | 'refunding';

/** Paid once, if only to be refunded later. */
export const hasVouchers = ({ status, payment_at }: Pick<OtoOrder, 'status' | 'payment_at'>) =>
  status !== OtoOrderStatus.unpaid && (status !== OtoOrderStatus.invalid || payment_at > 0);

const { requested, refunded } = OtoGoodsRefundStatus;

/**
 * Whether the voucher of a goods line can be used. Of hot goods and lucky group-buys (`followsOrder`) the order's own
 * status tells it.
 */
export function voucherState(line: OtoOrderGoodsItem, status: string, followsOrder = false): VoucherState {
  const { is_service, refund_status, destroyed_num, currentCard } = line;
  const isRefunded = is_service === '1' && refund_status === refunded;
  const isInvalid = followsOrder ? status === OtoOrderStatus.invalid : isRefunded && !destroyed_num;
  const isUsed = followsOrder
    ? status === OtoOrderStatus.received || status === OtoOrderStatus.completed
    : currentCard?.is_use === '1' || isRefunded;
  if (isInvalid) return 'invalid';
  if (isUsed) return 'used';
  return is_service === '1' && refund_status === requested ? 'refunding' : 'usable';
}
