/*
 * Fetches the material, turns it into poster options and shows them in a sheet. The loader given
 * to `open` ends in one of two ways: a text when there is nothing to share, or a function that
 * builds the view from the sheet's own `close` and `isOpen`.
 */
import { shareSheetOpener } from '~/component/share/shareSheetOpener';
import type { OverlayHandle } from '~/feedback/overlay/overlay';
import { shareApi } from '~/services/shareApi';
import { PosterShareView } from './PosterShareView';
import { type MaterialShareType, posterOptions } from './posterOptions';

interface PosterShareOptions {
  show?: boolean;
  shareType: MaterialShareType;
  shareParams: { material_id?: number; id?: number };
}

const open = shareSheetOpener();

/** The posters of a material of local life or the mall, to be sent and saved together. */
export const PosterShareModal = {
  async show({ shareType, shareParams }: PosterShareOptions = { shareType: 1, shareParams: { id: 0 } }) {
    // Other types end here, before a request is made.
    if (shareType !== 1 && shareType !== 2) return;
    await open(async () => {
      const shareOptions = posterOptions(shareType, await shareApi.sucaiShare(shareParams));
      if (shareOptions.length === 0) return '分享失败，暂无商品可分享';
      return (close, isOpen) => <PosterShareView shareOptions={shareOptions} modalHide={close} isOpen={isOpen} />;
    });
  },

  hide(handle?: OverlayHandle) {
    handle?.destroy();
  },
};
