import type { ReactNode } from 'react';
import { type Animated, Platform, type ViewStyle } from 'react-native';
import { type Route, TabView } from 'react-native-tab-view';
import { Diment } from '~/host/metrics';

/** What the pager tells a tab bar. */
export interface PagerTabBarProps {
  tabs: readonly string[];
  activeTab: number;
  goToPage: (index: number) => void;
  /** The animated position: 0 on the first page, fractional while pages are dragged. */
  scrollValue: Animated.AnimatedInterpolation<number>;
  containerWidth: number;
}

export interface TabPagerProps {
  tabs: readonly string[];
  page: number;
  onPage: (index: number) => void;
  renderTabBar: (props: PagerTabBarProps) => ReactNode;
  renderPage: (index: number) => ReactNode;
  swipeEnabled?: boolean;
  /** Draws a page when it is first opened. */
  lazy?: boolean;
  width?: number;
}

// A browser scrolls a merely hidden overflow when something in another page takes the focus.
const clipped = Platform.OS === 'web' ? ({ overflow: 'clip' } as object as ViewStyle) : undefined;

/** Swipeable pages under a tab bar of the owner's choice. */
export function TabPager({ tabs, page, onPage, renderTabBar, renderPage, swipeEnabled, lazy, width = Diment.size.width }: TabPagerProps) {
  const routes: Route[] = tabs.map((title, index) => ({ key: String(index), title }));
  return (
    <TabView
      navigationState={{ index: Math.max(0, Math.min(page, tabs.length - 1)), routes }}
      onIndexChange={onPage}
      initialLayout={{ width }}
      swipeEnabled={swipeEnabled}
      lazy={lazy}
      style={clipped}
      renderTabBar={({ position, layout, navigationState }) =>
        renderTabBar({ tabs, activeTab: navigationState.index, goToPage: onPage, scrollValue: position, containerWidth: layout.width })
      }
      renderScene={({ route }) => renderPage(Number(route.key))}
    />
  );
}
