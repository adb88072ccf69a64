import { useEffect, useState } from 'react';
import { useScreen } from '~/core/useScreen';
import { useStable } from '~/utils/useStable';
import { Toast } from './Toast';

/**
 * What a screen is about, asked for when it opens, with a way to change it. Where the server refuses it, the user is told
 * why and the screen closes.
 */
export function useRecordOrLeave<T>(ask: () => Promise<T>) {
  const screen = useScreen();
  const [record, setRecord] = useState<T>();
  const load = useStable(ask);
  useEffect(() => {
    let isOpen = true;
    load().then(
      answer => isOpen && setRecord(answer),
      error => {
        if (!isOpen) return;
        if (screen.isOnTop()) Toast.errorHandle(error);
        screen.close();
      },
    );
    return () => {
      isOpen = false;
    };
  }, [screen]);
  return [record, setRecord] as const;
}
