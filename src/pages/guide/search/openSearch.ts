import { QdzPageName } from '~/config/pageNames';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { Screen } from '~/core/useScreen';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { startRequestLocation } from '~/stores/position';
import type { SearchTypeName } from './searchTypes';

interface Place {
  cityId: number | null;
  lat: number;
  lon: number;
}

/** Opens the shops that match, as soon as it is known where the user is. */
function searchShops(keywords: string, screen: Screen) {
  const open = (place: Place) => navigationService.goToRoute('SearchResult', { keywords, ...place });
  const { id, latitude, longitude } = appStore.userLocalInfo;
  if (longitude !== null) {
    open({ cityId: otoLocationStore.localData.id || id, lat: latitude ?? 0, lon: longitude });
    return;
  }
  let isAnswered = false; // later positions come here too
  startRequestLocation(found => {
    if (isAnswered) return;
    isAnswered = true;
    if (!found || !('cityId' in found) || !found.cityId || !screen.isOnTop()) return;
    open({ cityId: found.cityId, lat: found.latitude ?? 0, lon: found.longitude ?? 0 });
  });
}

/** Opens the results of a search and keeps its word in the history of its type. */
export function openSearch(word: string, type: SearchTypeName, screen: Screen) {
  switch (type) {
    case 'O2O':
      appStore.appendHistory(word);
      searchShops(word, screen);
      break;
    case 'MALL':
      appStore.addZySearchRecord(word);
      navigationService.goToRoute('GoodSearchPage', { keyword: word });
      break;
    default:
      appStore.addSearchRecord(word);
      navigationService.goToRoute(QdzPageName.SearchList, { keyword: word, searchType: type === 'JD' ? 1 : 0 });
  }
}
