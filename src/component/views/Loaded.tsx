import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { LoadingView } from '~/feedback/LoadingView';
import { NetError } from './NetError';

interface LoadedProps<T> {
  /** Read at the first drawing, and again when the user tries again. */
  load: () => Promise<T>;
  children: (answer: T) => ReactNode;
  /** Stands around the wait and the retry, where the answer brings a page of its own. */
  frame?: (content: ReactNode) => ReactNode;
}

/** What can only be drawn with a record of the server: the wait for it, and a retry when it is refused. */
export function Loaded<T>({ load, children, frame = content => content }: LoadedProps<T>) {
  const [state, setState] = useState<{ answer: T } | 'loading' | 'failed'>('loading');
  const latest = useRef(load);
  latest.current = load;
  const ask = useCallback(
    () =>
      latest.current().then(
        answer => setState({ answer }),
        () => setState('failed'),
      ),
    [],
  );
  useEffect(() => void ask(), [ask]);
  if (state === 'loading') return frame(<LoadingView.Default />);
  return state === 'failed' ? frame(<NetError doRefresh={ask} />) : children(state.answer);
}
