import { appStore } from '~/core/appStore';
import { Storage } from '~/utils/storage';
import { searchStore } from './searchStore';

/** Who signs out leaves no searches behind for the phone's next user. */
export function forgetSearches() {
  appStore.clearHistory();
  appStore.clearOTOSearchHistory();
  appStore.clearZySearchHistory();
  void searchStore.clearHistory();
  for (const orders of ['zy', 'oto']) void Storage.delete(`${orders}_order_search`);
}
