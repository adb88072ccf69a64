import { useCallback, useRef } from 'react';
import { useStable } from '~/utils/useStable';
import { useWhileShown } from './useWhileShown';

/** Runs `act` whenever the user comes back to the caller's screen, not when it opens. */
export function useComeBack(act: () => void) {
  const isOpened = useRef(false);
  const comeBack = useStable(act);
  useWhileShown(
    useCallback(() => {
      if (isOpened.current) comeBack();
      isOpened.current = true;
      return undefined;
    }, []),
  );
}
