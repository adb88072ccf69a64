import { TimeBoxes } from '~/component/views/TimeBoxes';
import { useSecondsLeft } from '~/core/useSecondsLeft';
import { timeLeft } from './countdown';

/** The time left until then; nothing once that has come. */
function useTimeLeft(time: number, onEnd?: () => void) {
  const seconds = useSecondsLeft(time - Date.now() / 1000, onEnd);
  return seconds > 0 ? timeLeft(seconds) : undefined;
}

interface CountdownProps {
  /** Unix seconds. Key it by them. */
  endTimpstamp: number;
  onEnd?: () => void;
}

/** Until a coupon can be taken. */
export function CouponCountdown({ endTimpstamp, onEnd }: CountdownProps) {
  const left = useTimeLeft(endTimpstamp, onEnd);
  return left === undefined ? null : <TimeBoxes label="领取倒计时" left={left} />;
}

/** Until a coupon can't be taken any more, in the last day only. */
export function CouponEndCountdown({ endTimpstamp, onEnd }: CountdownProps) {
  const left = useTimeLeft(endTimpstamp, onEnd);
  return left?.includes(':') ? <TimeBoxes label="距离结束" left={left} color="#fff" /> : null;
}
