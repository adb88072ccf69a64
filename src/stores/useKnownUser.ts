import { useEffect } from 'react';
import { noop } from '~/config/constants';
import { ifSignedIn } from '~/core/ifSignedIn';
import { userStore } from './userStore';

/** For observers of the user's record, which notifications and links may open before anything has asked who the user is. */
export function useKnownUser(isNeeded = true) {
  useEffect(() => {
    if (isNeeded) ifSignedIn(userStore.known).catch(noop);
  }, [isNeeded]);
}
