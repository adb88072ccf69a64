import { useCallback } from 'react';
import { noop } from '~/config/constants';
import { ifSignedIn } from '~/core/ifSignedIn';
import { useWhileShown } from '~/core/useWhileShown';
import { userStore } from './userStore';

/**
 * For observers of the user's record, which notifications and links may open before anything has asked who the user is.
 * After a failure the screen asks again when it is shown next. What sends a part of the record awaits `userStore.known()`.
 */
export function useKnownUser(isNeeded = true) {
  useWhileShown(
    useCallback(() => {
      if (isNeeded) ifSignedIn(userStore.known).catch(noop);
      return undefined;
    }, [isNeeded]),
  );
}
