import { runInAction } from 'mobx';
import { startRequestLocation } from '~/native/position';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { withAsyncLock } from '~/utils/asyncLock';

const setLoading = (loading: boolean) =>
  runInAction(() => {
    otoLocationStore.otoLoading = loading;
  });

/** Looks for the user again; what local-life pages show follows the new position. */
export const relocate = withAsyncLock(() => {
  setLoading(true);
  startRequestLocation(() => setLoading(false));
});
