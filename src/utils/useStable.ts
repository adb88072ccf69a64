import { useInsertionEffect, useRef, useState } from 'react';

/**
 * One function for the whole life of a component that always runs the newest render's `action`, for effects and listeners
 * that must not start anew. React's own `useEffectEvent` keeps the first render's inside `memo` and `observer`.
 */
export function useStable<Args extends unknown[], Result>(action: (...args: Args) => Result) {
  const newest = useRef(action);
  // Before all layout effects, those of children too.
  useInsertionEffect(() => {
    newest.current = action;
  });
  const [stable] = useState(
    () =>
      (...args: Args) =>
        newest.current(...args),
  );
  return stable;
}
