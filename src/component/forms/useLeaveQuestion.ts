import { useBackKey } from '~/feedback/useBackKey';

/** Asks before the screen is left: by the phone's back key, and by the header's arrow with what this returns. */
export function useLeaveQuestion(ask: () => void) {
  useBackKey(() => {
    ask();
    return true;
  });
  return ask;
}
