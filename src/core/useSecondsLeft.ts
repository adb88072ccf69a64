import { useEffect, useState } from 'react';

/** Seconds left of those that there were when the caller was first drawn. */
export function useSecondsLeft(seconds: number) {
  // By the clock: timers stand still while the app is in the background.
  const [deadline] = useState(() => Date.now() + seconds * 1000);
  const [left, setLeft] = useState(seconds);
  const isOver = left <= 0;
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setLeft(Math.max(0, Math.round((deadline - Date.now()) / 1000))), 1000);
    return () => clearInterval(timer);
  }, [deadline, isOver]);
  return left;
}
