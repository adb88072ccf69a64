import type { OverlayHandle } from '~/feedback/overlay/overlay';
import { shareSheetOpener } from './shareSheetOpener';
import type { ShareShowOptions, ShareType } from './shareTypes';

export type { ShareParams, ShareShowOptions, ShareType } from './shareTypes';

const open = shareSheetOpener();

/** The app's share sheet over a poster of goods, a shop, a page or a lucky group-buy. Its code loads at the first share. */
export const ShareModal = {
  show: <T extends ShareType>(options?: ShareShowOptions<T>) =>
    open(async () => {
      const { prepareShare } = await import('./prepareShare');
      return prepareShare(options ?? { shareType: 1, shareParams: {} });
    }),

  hide(handle?: OverlayHandle) {
    handle?.destroy();
  },
};
