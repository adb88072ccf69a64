import { LoadingView } from './LoadingView';
import { type OverlayHandle, overlay } from './overlay/overlay';

let users = 0;
let shown: OverlayHandle | undefined;

/** The busy overlay. It stays until every `show` has had its `hide`. */
export const Loading = {
  show() {
    users += 1;
    if (users === 1) shown = overlay.mount(<LoadingView.Default />, 'busy');
  },

  hide() {
    if (users === 0) return;
    users -= 1;
    if (users === 0) shown?.destroy();
  },
};
