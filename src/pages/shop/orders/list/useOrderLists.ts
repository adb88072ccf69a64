import { useEffect, useState } from 'react';
import { useOrderActions } from '../useOrderActions';
import type { ShopOrderFilter } from './orderKinds';
import { newOrderLists } from './ShopOrderLists';

/** A list for each filter. New filters must come as a new array, and only then. The screen draws `dialogs`. */
export function useOrderLists(filters: readonly ShopOrderFilter[]) {
  const [store] = useState(() => newOrderLists(filters.length));
  useEffect(() => store.follow(), [store]);
  useEffect(() => store.ask(filters), [store, filters]);
  const { run, dialogs } = useOrderActions();
  return { store, run, dialogs };
}
