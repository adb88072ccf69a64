import { useCallback, useEffect, useState } from 'react';
import { TimeBoxes } from '~/component/views/TimeBoxes';
import { useWhileShown } from '~/core/useWhileShown';
import { useStable } from '~/utils/useStable';
import { timeLeft } from './countdown';

const secondsTo = (time: number) => time - Date.now() / 1000;

/** The time left until then, each second anew while the screen is in front; nothing once that has come. */
function useTimeLeft(time: number, onEnd?: () => void) {
  const [left, setLeft] = useState<string | undefined>(() => timeLeft(secondsTo(time)));
  useWhileShown(
    useCallback(() => {
      const timer = setInterval(() => {
        const seconds = secondsTo(time);
        if (seconds <= 0) clearInterval(timer);
        setLeft(seconds > 0 ? timeLeft(seconds) : undefined);
      }, 1000);
      return () => clearInterval(timer);
    }, [time]),
  );
  const report = useStable(() => onEnd?.());
  const hasEnded = left === undefined;
  useEffect(() => {
    if (hasEnded) report();
  }, [hasEnded]);
  return left;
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
