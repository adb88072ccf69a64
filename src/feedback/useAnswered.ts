import { useCallback, useEffect, useState } from 'react';

/**
 * How the first load of a screen stands, and `load` for another try. `ask` keeps its identity, and fulfils with whether the
 * server answered at all.
 */
export function useAnswered(ask: () => Promise<boolean>) {
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading');
  const load = useCallback(async () => setState((await ask()) ? 'ready' : 'failed'), [ask]);
  useEffect(() => void load(), [load]);
  return { state, load };
}
