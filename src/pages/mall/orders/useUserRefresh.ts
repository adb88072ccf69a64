import { useState } from 'react';
import { noop } from '~/config/constants';
import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';

/** For screens that refresh nothing but the user when they are pulled down. */
export function useUserRefresh() {
  const [refreshing, setRefreshing] = useState(false);
  useKnownUser();
  const onRefresh = async () => {
    setRefreshing(true);
    await userStore.getUserCenter().catch(noop);
    setRefreshing(false);
  };
  return { refreshing, onRefresh };
}
