import { otoLocationStore } from '~/stores/otoLocationStore';
import { startRequestLocation } from '~/stores/position';
import { withAsyncLock } from '~/utils/asyncLock';

/** Phones with positioning switched off report neither a position nor that there is none. */
const longestSearch = 10_000;

/** Looks for the user; what local-life pages show follows the new position. */
export const locate = withAsyncLock(() => {
  otoLocationStore.otoLoading = true;
  const goOn = () => {
    clearTimeout(timer);
    otoLocationStore.otoLoading = false;
    // Without a position no district has loaded its shops.
    if (otoLocationStore.mainShop.list.length === 0) void otoLocationStore.loadingMore();
  };
  const timer = setTimeout(goOn, longestSearch);
  startRequestLocation(goOn);
});
