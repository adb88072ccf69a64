import { otoLocationStore } from '~/stores/otoLocationStore';
import { startRequestLocation } from '~/stores/position';
import { withAsyncLock } from '~/utils/asyncLock';

/** Looks for the user again; what local-life pages show follows the new position. */
export const relocate = withAsyncLock(() => {
  otoLocationStore.otoLoading = true;
  startRequestLocation(() => {
    otoLocationStore.otoLoading = false;
  });
});
