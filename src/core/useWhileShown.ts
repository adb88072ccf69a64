import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

/**
 * Runs `start` whenever the caller's screen comes to the top, and what that returns when another screen covers it: timers
 * have nothing to do there. Outside a navigator, as in dialogs, it runs all the time. `start` must keep its identity.
 */
export function useWhileShown(start: () => (() => void) | undefined) {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    let isShown = false;
    let stop: (() => void) | undefined;
    const cover = () => {
      stop?.();
      stop = undefined;
      isShown = false;
    };
    const uncover = () => {
      // The navigator tells a new screen of its focus once more.
      if (isShown) return;
      isShown = true;
      stop = start();
    };
    if (navigation?.isFocused() !== false) uncover();
    const ends = [cover, navigation?.addListener('blur', cover), navigation?.addListener('focus', uncover)];
    return () => {
      for (const end of ends) end?.();
    };
  }, [navigation, start]);
}
