/*
 * Takes a word for a shop search, typed or picked from the history, and opens the results with it.
 * Both ways run through the same search function, which refuses an empty word, records the others
 * and passes on the place that the page was opened with.
 */
import { observer } from 'mobx-react-lite';
import { WordHistory } from '~/component/search/WordHistory';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { OtoSearchBar } from './OtoSearchBar';

interface SearchPageParams {
  /** 0: unknown. */
  lat?: number;
  lon?: number;
  cityCode?: number | string | null;
}

/** Where a search for local shops begins. */
export default observer(function SearchPage({ route }: ScreenProps<{ SearchPage: SearchPageParams | undefined }, 'SearchPage'>) {
  // The route may be opened without params; the place is then undefined and the search goes on
  // without it.
  const { lat, lon, cityCode } = route.params ?? {};
  const search = (keywords: string) => {
    if (keywords === '') return Toast.show('搜索关键词不能为空');
    appStore.appendHistory(keywords);
    // cityCode travels on under the name cityId, which is what the results read.
    navigationService.goToRoute('SearchResult', { keywords, lat, lon, cityId: cityCode });
  };
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <OtoSearchBar onSearchPress={search} />
      <WordHistory words={appStore.historyRecord} onPick={search} onClear={() => appStore.clearOTOSearchHistory()} />
    </SafeAreaView>
  );
});
