import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { noop } from '~/config/constants';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { useStable } from '~/utils/useStable';
import { NetError } from './NetError';

interface LoadedProps<T> {
  /** Read at the first drawing, and again when the user tries again. */
  load: () => Promise<T>;
  children: (answer: T) => ReactNode;
  /** Stands around the wait and the retry, where the answer brings a page of its own. */
  frame?: (content: ReactNode) => ReactNode;
  /** Also shows why the server refused, as a toast. */
  tellsFailure?: boolean;
}

/** What can only be drawn with a record of the server: the wait for it, and a retry when it is refused. */
export function Loaded<T>({ load, children, frame = content => content, tellsFailure = false }: LoadedProps<T>) {
  const [state, setState] = useState<{ answer: T } | 'loading' | 'failed'>('loading');
  const read = useStable(load);
  const ask = useCallback(() => {
    const tell = tellsFailure ? failureTeller() : noop;
    return read().then(
      answer => setState({ answer }),
      error => {
        setState('failed');
        tell(error);
      },
    );
  }, [tellsFailure]);
  useEffect(() => void ask(), [ask]);
  if (state === 'loading') return frame(<LoadingView.Default />);
  return state === 'failed' ? frame(<NetError doRefresh={ask} />) : children(state.answer);
}
