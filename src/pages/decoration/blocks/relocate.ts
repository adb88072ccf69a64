import { runInAction } from 'mobx';
import { startRequestLocation } from '~/native/position';
import { otoLocationStore } from '~/stores/otoLocationStore';

const setLoading = (loading: boolean) =>
  runInAction(() => {
    otoLocationStore.otoLoading = loading;
  });

/** Looks for the user again; what local-life pages show follows the new position. */
export function relocate() {
  setLoading(true);
  startRequestLocation(() => setLoading(false));
}
