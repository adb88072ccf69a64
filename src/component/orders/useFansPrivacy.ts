import { useEffect } from 'react';
import { noop } from '~/config/constants';
import { userStore } from '~/stores/userStore';

/** Whether fans' orders are shown without their numbers and goods. For observers; asks when nobody has done so yet. */
export function useFansPrivacy(isNeeded: boolean) {
  useEffect(() => {
    if (isNeeded && !userStore.userinfo.nickname) userStore.getUserCenter().catch(noop);
  }, [isNeeded]);
  return Boolean(Number(userStore.userinfo.myConfig?.fans_order_privacy_mode));
}
