import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { underLoading } from '~/feedback/underLoading';
import { newest } from '~/utils/newest';

/**
 * Reads a balance each time its screen is shown. A withdrawal whose answer was lost may have gone through: after each one
 * nothing more is sent before the balance was really read. `read` keeps its identity, tells the user of a failure and fulfils
 * with whether it succeeded.
 */
export function useSureBalance(read: () => Promise<boolean>) {
  const [isUnsure, setUnsure] = useState(false);
  const [turn] = useState(newest);
  const refresh = useCallback(async () => {
    const isNewest = turn();
    if ((await read()) && isNewest()) setUnsure(false);
  }, [read, turn]);
  useFocusEffect(useCallback(() => void refresh(), [refresh]));

  return {
    isUnsure,
    /** After a withdrawal, however it ended. */
    readAgain: () => {
      setUnsure(true);
      return refresh();
    },
    /** For the button: reads the balance in place of sending, as long as it isn't known. */
    whenSure: (send: () => unknown) => void (isUnsure ? underLoading(refresh()) : send()),
  };
}
