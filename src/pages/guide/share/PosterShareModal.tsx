import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import { Toast } from '~/feedback/Toast';
import type { ApiError } from '~/http/types';
import { shareApi } from '~/services/shareApi';
import { PosterShareView } from './PosterShareView';
import { type MaterialShareType, posterOptions } from './posterOptions';

interface PosterShareOptions {
  show?: boolean;
  shareType: MaterialShareType;
  shareParams: { material_id?: number; id?: number };
}

let turn = 0;
let shown: OverlayHandle | undefined;

/** The posters of a material of local life or the mall, to be sent and saved together. */
export const PosterShareModal = {
  async show({ shareType, shareParams }: PosterShareOptions = { shareType: 1, shareParams: { id: 0 } }) {
    if (shareType !== 1 && shareType !== 2) return;
    turn += 1;
    const own = turn;
    try {
      const shareOptions = posterOptions(shareType, await shareApi.sucaiShare(shareParams));
      if (own !== turn) return; // another material has been chosen meanwhile
      if (shareOptions.length === 0) return Toast.show('分享失败，暂无商品可分享');
      PosterShareModal.hide(shown);
      const handle: OverlayHandle = overlay.mount(
        <PosterShareView shareOptions={shareOptions} modalHide={() => handle.destroy()} isOpen={() => handle.isOpen} />,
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
