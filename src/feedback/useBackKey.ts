import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { hostApp } from '~/host/app';
import { useStable } from '~/utils/useStable';
import { overlay } from './overlay/overlay';

/**
 * The phone's back key while the screen that calls it has the focus; what lies over the screens comes first. Return true
 * to keep the key, false to leave it to whoever comes next: in the end the screen closes.
 */
export function useBackKey(onBack: () => boolean) {
  const navigation = useNavigation();
  const handle = useStable(() => overlay.handleBack() || (navigation.isFocused() && onBack()));
  useEffect(() => hostApp.onBackKey(() => handle()), []);
}
