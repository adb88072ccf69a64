import { useCallback, useRef } from 'react';
import { useWhileShown } from './useWhileShown';

/** Runs `act` whenever the user comes back to the caller's screen, not when it opens. `act` must keep its identity. */
export function useComeBack(act: () => void) {
  const isOpened = useRef(false);
  useWhileShown(
    useCallback(() => {
      if (isOpened.current) act();
      isOpened.current = true;
      return undefined;
    }, [act]),
  );
}
