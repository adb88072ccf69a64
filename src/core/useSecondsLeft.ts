import { useCallback, useEffect, useState } from 'react';
import { noop } from '~/config/constants';
import { useStable } from '~/utils/useStable';
import { useWhileShown } from './useWhileShown';

/**
 * Whole seconds left of those that there were when the caller was first drawn. `onEnd` is called once, a second after they
 * are over: the server's clock may be a little behind.
 */
export function useSecondsLeft(seconds: number, onEnd: () => void = noop) {
  // By the clock: timers stand still while the app is in the background.
  const [deadline] = useState(() => Date.now() + seconds * 1000);
  const [left, setLeft] = useState(() => Math.max(0, Math.ceil(seconds)));
  const isOver = left === 0;
  useWhileShown(
    useCallback(() => {
      if (isOver) return undefined;
      const tick = () => setLeft(Math.max(0, Math.ceil((deadline - Date.now()) / 1000)));
      tick();
      const timer = setInterval(tick, 1000);
      return () => clearInterval(timer);
    }, [deadline, isOver]),
  );
  const end = useStable(onEnd);
  useEffect(() => {
    if (!isOver) return;
    const timer = setTimeout(end, 1000);
    return () => clearTimeout(timer);
  }, [isOver]);
  return left;
}
