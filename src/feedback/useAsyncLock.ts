import { useState } from 'react';
import { withAsyncLock } from '~/utils/asyncLock';

/** Runs what it is given, one at a time: `const runOnce = useAsyncLock(); … onPress={() => runOnce(save)}`. */
export function useAsyncLock() {
  const [run] = useState(() => withAsyncLock((task: () => unknown) => task(), { fromStart: true }));
  return run;
}
