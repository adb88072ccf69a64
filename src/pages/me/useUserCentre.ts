import { useEffect } from 'react';
import { noop } from '~/config/constants';
import { ifSignedIn } from '~/core/ifSignedIn';
import { userStore } from '~/stores/userStore';

/** For screens that notifications and links open too, before anything has asked who the user is. */
export function useUserCentre() {
  useEffect(() => {
    if (!userStore.userinfo.user.mobile) ifSignedIn(() => userStore.getUserCenter()).catch(noop);
  }, []);
}
