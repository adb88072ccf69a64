/*
 * Draws one coupon with a time line and a button, both fed from the same `data`. One clock reading
 * decides between the countdown and the validity text, and also whether the button says that
 * taking has yet to begin. The card changes nothing itself: presses go up through `onReceive` and
 * `onUse`.
 */
import { clockDigits, type SaleReading, wholeDays } from '~/component/goodsList/saleClock';
import { useSaleClock } from '~/component/goodsList/useSaleClock';
import { TimeBoxes } from '~/component/views/TimeBoxes';
import type { MallCoupon } from '~/services/makerCouponApi';
import { CouponButton, CouponCard, scopeOf } from './CouponCard';
import { CouponExpiryTimer } from './CouponExpiryTimer';
import { receiveRules } from './couponTimes';

interface ReceivableCouponCardProps {
  data: MallCoupon;
  onReceive: (coupon: MallCoupon) => void;
  /** Of one that the user holds. */
  onUse: (coupon: MallCoupon) => void;
}

/** A coupon to take. Key it by the coupon: its clock runs for one alone. */
export function ReceivableCouponCard({ data, onReceive, onUse }: ReceivableCouponCardProps) {
  // `receiveRules` puts the limit at one day: the reading tells days before that and a running
  // clock within it.
  const reading = useSaleClock({ begin: data.receive_start_time, end: data.receive_end_time }, receiveRules);
  // Covers 'before-days' and 'before-clock' alike. It is asked last below: a coupon already
  // received shows its use button, and one with `can_receive` other than 1 shows '升级领取', even
  // ahead of the start.
  const isAhead = reading.phase.startsWith('before');
  const receive = () => onReceive(data);
  return (
    <CouponCard coupon={data} time={<CouponReceiveCountdown data={data} reading={reading} />}>
      {Number(data.received) === 1 ? (
        <CouponButton label={scopeOf(data).action} onPress={() => onUse(data)} />
      ) : Number(data.can_receive) !== 1 ? (
        <CouponButton label="升级领取" look="dark" onPress={receive} />
      ) : isAhead ? (
        <CouponButton label="等待开始" look="idle" onPress={receive} />
      ) : (
        <CouponButton label="领取" look="outlined" onPress={receive} />
      )}
    </CouponCard>
  );
}

/** Until it can be taken; from then on, how long it is valid. */
function CouponReceiveCountdown({ data, reading: { phase, seconds } }: { data: MallCoupon; reading: SaleReading }) {
  // The same reading drives this and the button, so the two change together when the phase does.
  switch (phase) {
    case 'before-days':
      return <TimeBoxes label="领取倒计时" left={String(wholeDays(seconds))} />;
    case 'before-clock':
      return <TimeBoxes label="领取倒计时" left={clockDigits(seconds).join(':')} />;
    case 'over':
      return null;
    // The remaining phases have no countdown, so the validity of the coupon takes its place.
    default:
      return <CouponExpiryTimer data={data} />;
  }
}
