import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import { Toast } from '~/feedback/Toast';
import type { ApiError } from '~/http/types';
import type { ShareShowOptions, ShareType } from './shareTypes';

export type { ShareParams, ShareShowOptions, ShareType } from './shareTypes';

let turn = 0;
let shown: OverlayHandle | undefined;

/** The app's share sheet over a poster of goods, a shop, a page or a lucky group-buy. Its code loads at the first share. */
export const ShareModal = {
  async show<T extends ShareType>(options?: ShareShowOptions<T>) {
    const own = ++turn;
    try {
      const { prepareShare } = await import('./prepareShare');
      const sheet = await prepareShare(options ?? { shareType: 1, shareParams: {} });
      // The user has asked for another share meanwhile.
      if (own !== turn || !sheet) return;
      shown?.destroy();
      const handle: OverlayHandle = overlay.mount(
        sheet(
          () => handle.destroy(),
          () => handle.isOpen,
        ),
        'sheet',
        { onBack: () => handle.destroy(), animated: true },
      );
      shown = handle;
    } catch (error) {
      // Servers send records; an `Error` comes of an answer that lacks a part, and its text is for developers.
      const reason = error instanceof Error ? '' : `\n${(error as ApiError).message}`;
      if (own === turn) Toast.show(`分享失败，资源错误${reason}`);
    }
  },

  hide(handle?: OverlayHandle) {
    handle?.destroy();
  },
};
