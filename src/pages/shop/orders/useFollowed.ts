import { useCallback, useEffect, useState } from 'react';
import { failureTeller } from '~/feedback/failureTeller';
import { appEvents } from '~/utils/appEvents';
import { newest } from '~/utils/newest';

/**
 * A record of the server that reloads whenever `event` tells of a change. The newest answer counts, and a failure keeps the
 * record held. `ask` keeps its identity while it asks for the same record.
 */
export function useFollowed<T>(ask: () => Promise<T>, event: 'RefreshOrderDetail' | 'RefreshShopSaleDetail') {
  const [answer, setAnswer] = useState<{ ask: typeof ask; record?: T }>();
  const [turn] = useState(newest);
  const load = useCallback(async () => {
    const isNewest = turn();
    const tell = failureTeller();
    try {
      const record = await ask();
      if (isNewest()) setAnswer({ ask, record });
    } catch (error) {
      if (!isNewest()) return;
      setAnswer(held => (held?.ask === ask ? held : { ask }));
      tell(error);
    }
  }, [turn, ask]);
  useEffect(() => {
    void load();
    const stop = appEvents.on(event, () => void load());
    return () => {
      stop();
      turn();
    };
  }, [load, event, turn]);
  const own = answer?.ask === ask ? answer : undefined;
  return { record: own?.record, hasFailed: own !== undefined && own.record === undefined, load };
}
