/*
 * Splits the user's orders first into segments and then into status tabs, and shows one
 * OtoOrderList for each tab. The app configuration decides which segments exist, and the segment
 * shown decides which entry of statusTabs gives the titles and filters. Segment and tab are state
 * of this page; the route parameters only give their first values. The event 'RefreshOTOOrderList'
 * has two kinds of listeners: this page, which may move to another tab, and lists inside it, which
 * reload.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { OrderSearchHead } from '~/component/orders/OrderSearchHead';
import { LinedTabBar } from '~/component/tabs/LinedTabBar';
import { SegmentBar } from '~/component/tabs/SegmentBar';
import { TabPager } from '~/component/tabs/TabPager';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { tabRouteName } from '~/core/tabState';
import { useComeBack } from '~/core/useComeBack';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { useStable } from '~/utils/useStable';
import { keptTab, segmentNames, segmentsOf, statusTabs } from './listTabs';
import { OtoOrderList } from './OtoOrderList';

export interface OtoOrderPageParams {
  /** The tab shown first. */
  tag?: number;
  keyword?: string;
  /** Place of the segment shown first. */
  myTabIndex?: number;
}

type Props = Partial<ScreenProps<{ MyOTOOrderPage: OtoOrderPageParams | undefined }, 'MyOTOOrderPage'>> & { isTab?: boolean };

/**
 * The back arrow leads to the last of the app's tabs and not to the previous screen; with five
 * tabs the position passed is 4. The tabs are counted at the press, so a changed tab bar is
 * respected.
 */
const leave = () => navigationService.goToRoute(tabRouteName(appStore.tabs.length - 1, appStore.tabs.length));

/** The user's orders of local life, the projects that shops have set up for the user, and what the fans have ordered. */
export default observer(function MyOTOOrderPage({ route, isTab = false }: Props) {
  const { tag, keyword = '', myTabIndex } = route?.params ?? {};
  const segments = segmentsOf(appStore.appConfig);
  // A missing or unreadable place gives NaN, which becomes 0. The parameter counts at the first
  // render only.
  const [chosen, setChosen] = useState(Number(myTabIndex) || 0);
  // The configuration can change after a choice was made. With `chosen` at 2 and only two segments
  // left, the first one shows instead of an undefined one.
  const place = chosen < segments.length ? chosen : 0;
  const segment = segments[place] ?? 'own';
  const tabs = statusTabs[segment];
  // Tag 5 is kept for 'own', which has seven tabs, but becomes 0 for 'projects', which has four.
  const [tab, setTab] = useState(() => keptTab(Number(tag) || 0, segment));

  const follow = useStable((payload?: { tag?: number | string }) => {
    const wanted = payload?.tag;
    // On an array, `in` tests for an index, so a tag of 9 is ignored and the tab stays. The empty
    // string has to be ruled out first, because Number('') is 0 and would jump to the first tab.
    if (wanted !== undefined && wanted !== '' && Number(wanted) in tabs) setTab(Number(wanted));
  });
  useEffect(() => appEvents.on('RefreshOTOOrderList', payload => follow(payload)), []);
  // The payload has no tag, so the lists that listen reload while the chosen tab stays. Only the
  // page that serves as an app tab does this.
  useComeBack(() => isTab && appEvents.emit('RefreshOTOOrderList', {}));

  // The tab is measured against the new segment, not the old one. Going from 'own' to 'fans', tab
  // 6 falls back to 0, while tab 2 stays 2 although its title changes.
  const choose = (index: number) => {
    setChosen(index);
    setTab(keptTab(tab, segments[index] ?? 'own'));
  };
  const titles = tabs.map(({ title }) => title);
  return (
    <SafeAreaView>
      <OrderSearchHead
        onBack={isTab ? undefined : leave}
        keyword={keyword}
        hint={`输入关键词搜索${segmentNames[segment]}`}
        onPress={() => navigationService.goToRoute('OrderSearchPage', { type: 'oto', myTabIndex: place })}
      />
      {segments.length > 1 && (
        <SegmentBar
          tabs={segments.map(name => segmentNames[name])}
          active={place}
          onChange={choose}
          underline={{ width: 46, height: 3 }}
          isBold
          activeColor={colors.title}
        />
      )}
      <TabPager
        key={segment}
        tabs={titles}
        page={tab}
        onPage={setTab}
        animationEnabled={false}
        renderTabBar={() =>
          segment === 'projects' ? (
            <SegmentBar tabs={titles} active={tab} onChange={setTab} style={styles.tabs} />
          ) : (
            <LinedTabBar tabs={titles} active={tab} onChange={setTab} />
          )
        }
        renderPage={index => <OtoOrderList segment={segment} filter={tabs[index]?.filter ?? {}} keyword={keyword} />}
      />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  tabs: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.divider },
});
