import { openPictures } from '~/component/pictures/openPictures';
import type { OverlayHandle } from '~/feedback/overlay/overlay';

let shown: OverlayHandle | undefined;

/** The pictures of a share over the whole screen, one set at a time. A tap and the back key close them. */
export const ImageViewer = {
  open(pictures: readonly string[], startIndex = 0) {
    shown?.destroy();
    shown = openPictures(pictures, startIndex, { turnsLate: true });
  },
  close: () => shown?.destroy(),
  isShow: () => shown?.isOpen ?? false,
};
