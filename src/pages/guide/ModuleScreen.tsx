/*
 * Shows one goods block under a header with a title and, where a search exists, a search button.
 * Route parameters choose the block and its line of business, which in turn decides the extra
 * request fields and the search page that opens. `ModuleBody` does the loading and calls back once
 * its first goods are in; until then a tap on search does nothing.
 */
import type { RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { localLife, mall, noop } from '~/config/constants';
import { QdzPageName } from '~/config/pageNames';
import { appStore } from '~/core/appStore';
import { ifSignedIn } from '~/core/ifSignedIn';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { getDiffList } from '~/stores/areaParams';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Touchable } from '~/theme/Touchable';
import { listOf } from '~/utils/replies';
import { ModuleBody } from './ModuleBody';
import type { SearchTypeEntry } from './search/searchTypes';

interface ModuleParams {
  title?: string;
  modId?: number | string;
  /** 1 affiliate guide, 2 local life, 3 mall. */
  businessType?: number | string;
  /** "jd" for goods of JD. */
  source_type?: unknown;
}

/** The kinds of search that the current tab page offers. */
const searchTypes = () =>
  listOf<SearchTypeEntry>(appStore.pageAt(appStore.tabIndex).page?.headComponent[0]?.componentProps.at(-1)?.config.searchType);

/** One goods block on a screen of its own. */
export default observer(function ModuleScreen({ route }: { route: RouteProp<{ moduledetail: ModuleParams | undefined }> }) {
  // The defaults apply to absent parameters, and also when the screen is opened with no parameters
  // at all.
  const { title = '商品板块', modId = 17, businessType = 1, source_type = 'tb' } = route.params ?? {};
  // Parameters may arrive as strings, and the strict comparisons below would fail on "2".
  const business = Number(businessType);
  const screen = useScreen();
  // A ref, because the flag is read on a tap and changes nothing that is drawn.
  const isLoaded = useRef(false);

  const { localData, district } = otoLocationStore;
  const { userLocalInfo } = appStore;
  // Just local life adds area fields. The body uses them for its first load and passes the current
  // ones along with later category and sort changes.
  const area = business === localLife ? getDiffList(district, localData, userLocalInfo) : undefined;

  // Signed-in users have their account data requested before the search opens. If that request
  // rejects, `search` swallows the error and no page opens.
  const searchGuide = async () => {
    const searchList = searchTypes();
    const places = searchList.filter(({ check }) => check === true).map(({ name }) => ['JD', 'tbk'].includes(name));
    // The index counts checked entries alone, and the last match wins. With checked names "tb",
    // "JD", "tbk", `places` is [false, true, true] and the result is 2; with no match
    // `lastIndexOf` gives -1, which `Math.max` lifts to 0.
    const searchType = source_type === 'jd' ? Math.max(0, places.lastIndexOf(true)) : 0;
    await ifSignedIn(() => userStore.getUserCenter());
    // The user may have left during the wait, and a search page must not open over another screen.
    if (screen.isOnTop()) navigationService.goToRoute(QdzPageName.Search, { searchType, searchList, isShow: true });
  };
  const search = () => {
    if (!isLoaded.current) return;
    if (business === localLife) {
      const { id, latitude, longitude } = userLocalInfo;
      // The chosen city goes before the one in `userLocalInfo`; unknown coordinates are sent as 0.
      navigationService.goToRoute('SearchPage', { cityCode: localData.id || id, lat: latitude ?? 0, lon: longitude ?? 0 });
    } else if (business === mall) navigationService.goToRoute('GoodSearchPage');
    else void searchGuide().catch(noop);
  };

  // The guide needs at least one kind of search from the current tab page. A business other than
  // the three known ones gets no button.
  const canSearch = business === localLife || business === mall || (business === 1 && searchTypes().length > 0);
  return (
    <SafeAreaView statusBg={colors.mainColor}>
      <Header
        title={title}
        rightComponent={
          canSearch && (
            <Touchable accessibilityRole="button" accessibilityLabel="搜索" onPress={search} containerStyle={styles.search}>
              <ControlIcon name="search1" size={20} color={colors.title} />
            </Touchable>
          )
        }
      />
      <ModuleBody
        modId={modId}
        businessType={business}
        newReset={area}
        onGetType={() => {
          isLoaded.current = true;
        }}
      />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  // In place of `hitSlop`, which a browser does not know.
  search: { padding: 10, marginRight: -10 },
});
