import type { CenterCoupon } from '~/services/makerCouponApi';

export type CouponState = 'receive' | 'use' | 'upgrade' | 'wait';

/** What its button offers. `now` in Unix seconds; `isOpen` once the wait for the start has ended. */
export function couponState(
  { receive_start_time, received, can_receive }: Pick<CenterCoupon, 'receive_start_time' | 'received' | 'can_receive'>,
  now: number,
  isOpen = false,
): CouponState {
  const start = Number(receive_start_time) || Number.POSITIVE_INFINITY;
  if (!isOpen && start >= now) return 'wait';
  if (Number(received) === 1) return 'use';
  return Number(can_receive) === 1 ? 'receive' : 'upgrade';
}
