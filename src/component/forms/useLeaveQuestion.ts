import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useBackKey } from '~/feedback/useBackKey';

/**
 * Asks before the screen is left: by the phone's back key, and by the header's arrow with what this returns. A swipe back
 * would ask nothing: it works only while `asks` is false, when `ask` just closes the screen.
 */
export function useLeaveQuestion(ask: () => void, asks = true) {
  const navigation = useNavigation();
  useEffect(() => navigation.setOptions({ gestureEnabled: !asks }), [navigation, asks]);
  useBackKey(() => {
    ask();
    return true;
  });
  return ask;
}
