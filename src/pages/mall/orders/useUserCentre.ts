import { useCallback, useEffect, useState } from 'react';
import { noop } from '~/config/constants';
import { userStore } from '~/stores/userStore';

/** Reads the user centre when the screen opens and when it is pulled down. */
export function useUserCentre() {
  const [refreshing, setRefreshing] = useState(false);
  const read = useCallback(() => userStore.getUserCenter().catch(noop), []);
  useEffect(() => void read(), [read]);
  const onRefresh = async () => {
    setRefreshing(true);
    await read();
    setRefreshing(false);
  };
  return { refreshing, onRefresh };
}
