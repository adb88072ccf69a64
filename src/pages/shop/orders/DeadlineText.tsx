import { useCallback, useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { useWhileShown } from '~/core/useWhileShown';
import { Text } from '~/theme/Text';
import { useStable } from '~/utils/useStable';
import { durationText, type durationUnits } from './durationText';

interface DeadlineTextProps {
  /** In seconds of the server's clock; 0 for none. */
  time: number;
  /** Of the record that has the deadline. */
  clockLead: number;
  title?: string;
  units?: keyof typeof durationUnits;
  /** Once for each deadline, when it has passed. `deadlineEnds` makes one for lists. */
  onEnd: () => void;
  style?: StyleProp<TextStyle>;
}

/** The time left, by the clock: a phone in the pocket lets no timer run. */
export function DeadlineText({ time, clockLead, title = '还剩:', units = 'card', onEnd, style }: DeadlineTextProps) {
  const secondsLeft = () => Math.floor(time + clockLead - Date.now() / 1000);
  const [, redraw] = useState(0);
  const [endOf, setEndOf] = useState(0);
  const tick = useStable(() => {
    if (time > 0 && secondsLeft() <= 0) setEndOf(time);
    else redraw(count => count + 1);
  });
  const hasEnded = endOf === time;
  useWhileShown(
    useCallback(() => {
      if (time <= 0 || hasEnded) return undefined;
      tick();
      const timer = setInterval(tick, 1000);
      return () => clearInterval(timer);
    }, [time, hasEnded]),
  );
  const end = useStable(onEnd);
  useEffect(() => {
    if (endOf > 0) end();
  }, [endOf]);

  const left = secondsLeft();
  return time > 0 && left > 0 ? <Text style={style}>{`${title}${durationText(left, units)}`}</Text> : null;
}
