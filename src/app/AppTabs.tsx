import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScreenBoundary } from '~/component/CatchError';
import type { AppStore } from '~/core/appStore';
import type { TabConfig } from '~/core/appTypes';
import { mainTabIndex, selectTab } from '~/core/routeChoice';
import { tabRouteName, tabState } from '~/core/tabState';
import { TabPage } from '~/pages/decoration/TabPage';
import { TabBar } from './TabBar';

const Tab = createBottomTabNavigator();
/** The tab on which a newly built frame opens: the refreshed one after a pull-down, else the configured one. */
export function takeInitialTab(store: AppStore): number {
  const { nowTabIndex, refreshStatus } = tabState;
  let index = mainTabIndex();
  if (nowTabIndex !== undefined && refreshStatus === 'pagePullDownRefresh' && nowTabIndex < store.tabs.length) {
    index = nowTabIndex;
    setTimeout(() => {
      tabState.refreshStatus = '';
    }, 1000);
  }
  if (store.isFirstRoute) {
    store.changeTab(index);
    store.changeIsFirstRoute();
  }
  return index;
}

/** The server's bottom tabs. */
export function AppTabs({ tabs, initialTab }: { tabs: TabConfig[]; initialTab: number }) {
  return (
    <Tab.Navigator
      initialRouteName={tabRouteName(initialTab, tabs.length)}
      backBehavior="none"
      screenOptions={{ headerShown: false }}
      tabBar={props => <TabBar {...props} tabs={tabs} />}
    >
      {tabs.map((_, index) => {
        const name = tabRouteName(index, tabs.length);
        return (
          <Tab.Screen key={name} name={name}>
            {() => <TabScreen index={index} />}
          </Tab.Screen>
        );
      })}
    </Tab.Navigator>
  );
}

/** A tab is also reached without a press: by its name, or when the frame is built again. */
function TabScreen({ index }: { index: number }) {
  useFocusEffect(useCallback(() => selectTab(index), [index]));
  return (
    <ScreenBoundary name={`Tab${index}`} isTab>
      <TabPage index={index} />
    </ScreenBoundary>
  );
}
