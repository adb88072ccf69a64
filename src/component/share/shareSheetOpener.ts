import type { ReactElement } from 'react';
import { topScreen } from '~/core/useScreen';
import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import type { ApiError } from '~/http/types';
import { newest } from '~/utils/newest';

/** Draws a sheet that can close itself, and can ask whether it is still open. */
export type ShareSheet = (close: () => void, isOpen: () => boolean) => ReactElement;

/** Opens a share sheet in place of the last one as soon as it is prepared, unless the user has gone on or asked for another meanwhile. */
export function shareSheetOpener() {
  const turn = newest();
  let shown: OverlayHandle | undefined;
  return async (prepare: () => Promise<ShareSheet | string | undefined>) => {
    const isNewest = turn();
    const screen = topScreen();
    const isWanted = () => isNewest() && screen.isOnTop();
    try {
      const sheet = await underLoading(prepare());
      if (!isWanted() || !sheet) return;
      // In place of a sheet: why there is none.
      if (typeof sheet === 'string') return Toast.show(sheet);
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
      if (isWanted()) Toast.show(`分享失败，资源错误${reason}`);
    }
  };
}
