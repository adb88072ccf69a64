import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenBoundary } from '~/component/CatchError';
import { Image } from '~/component/image/Image';
import type { AppStore } from '~/core/appStore';
import type { TabConfig } from '~/core/appTypes';
import { mainTabIndex, selectTab } from '~/core/routeChoice';
import { tabRouteName, tabState } from '~/core/tabState';
import { TabPage } from '~/pages/decoration/TabPage';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { pressTab } from './pressTab';

const Tab = createBottomTabNavigator();
const iconSize = px2dp._px2dp(88);
// Icons grow with the window, the navigator's own height doesn't.
const barHeight = Math.max(49, iconSize + 5);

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
  const { bottom } = useSafeAreaInsets();
  return (
    <Tab.Navigator
      initialRouteName={tabRouteName(initialTab, tabs.length)}
      backBehavior="none"
      screenOptions={{
        headerShown: false,
        tabBarShowLabel: false,
        tabBarHideOnKeyboard: true,
        tabBarStyle: [styles.bar, { height: barHeight + bottom }],
        tabBarIconStyle: styles.icon,
      }}
    >
      {tabs.map((tab, index) => {
        const name = tabRouteName(index, tabs.length);
        return (
          <Tab.Screen
            key={name}
            name={name}
            options={{
              tabBarAccessibilityLabel: tab.business_alias,
              tabBarButtonTestID: `tab-${index}`,
              tabBarIcon: ({ focused }) => <TabIcon source={focused ? tab.activeIcon : tab.inactiveIcon} />,
            }}
            listeners={({ navigation }) => ({
              tabPress: event => {
                event.preventDefault();
                void pressTab(index, navigation.isFocused(), () => navigation.navigate(name, { title: name }));
              },
            })}
          >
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

const TabIcon = ({ source }: { source?: string }) => <Image source={source} style={[styles.icon, !source && styles.missingIcon]} />;

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.tabBackgroundColor, borderTopColor: colors.divider },
  icon: { width: iconSize, height: iconSize },
  missingIcon: { backgroundColor: 'gray' },
});
