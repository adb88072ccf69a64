import { appStore } from '~/core/appStore';
import { Storage } from '~/utils/storage';
import { searchHistoryKeys } from './SearchHistory';
import { searchStore } from './searchStore';

/** When a session ends, neither searches nor the cities looked at stay behind for the phone's next user. */
export function forgetSearches() {
  appStore.clearHistory();
  appStore.clearOTOSearchHistory();
  appStore.clearZySearchHistory();
  appStore.hisPositionKey = [];
  for (const key of searchHistoryKeys) void Storage.delete(key);
  void searchStore.clearHistory(); // it outlives its screens, and holds the words itself
}
