import { navigationService } from '~/core/navigationService';
import { LoadingView } from '~/feedback/LoadingView';
import { overlay } from '~/feedback/overlay/overlay';

/** Tells over all screens what the user waits for. The back key gives it up and leaves the screen. */
export function openProgress(text: string, onBack = navigationService.goBack) {
  const handle = overlay.mount(<LoadingView text={text} />, 'busy', {
    onBack() {
      handle.destroy();
      onBack();
    },
  });
  return handle;
}
