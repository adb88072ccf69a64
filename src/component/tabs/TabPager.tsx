import { type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { Animated, Platform, type ViewStyle } from 'react-native';
import { type Route, TabView } from 'react-native-tab-view';
import { Diment } from '~/host/metrics';
import { swallowClick } from '../views/swallowClick';
import { SwipeGuard } from './SwipeGuard';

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
  /** How many neighbours a lazy pager draws along with a page. */
  lazyPreloadDistance?: number;
  /** False: the page changes at once when a tab is tapped. */
  animationEnabled?: boolean;
  width?: number;
  /** Android: "never" keeps the end pages from stretching. */
  overScrollMode?: 'auto' | 'always' | 'never';
}

// A browser scrolls a merely hidden overflow when something in another page takes the focus.
const clipped = Platform.OS === 'web' ? ({ overflow: 'clip' } as object as ViewStyle) : undefined;

interface Swipe {
  position: Animated.AnimatedInterpolation<number>;
  /** The pages move because the user has swiped them. */
  swiped: RefObject<boolean>;
}

/**
 * In a browser the pager tells of a swiped page only when its spring is quite at rest, a second after the page is seen
 * to stand. This tells as soon as the page has all but arrived.
 */
function SwipeWatcher({ position, swiped, page, onPage }: Pick<TabPagerProps, 'page' | 'onPage'> & Swipe) {
  useEffect(() => {
    const listener = position.addListener(({ value }) => {
      const nearest = Math.round(value);
      if (!swiped.current || nearest === page || Math.abs(value - nearest) > 0.05) return;
      swiped.current = false;
      onPage(nearest);
    });
    return () => position.removeListener(listener);
  }, [position, swiped, page, onPage]);
  // An animated value tells its listeners nothing while no view uses it.
  return <Animated.View style={{ opacity: position }} />;
}

/** Swipeable pages under a tab bar of the owner's choice. */
export function TabPager({
  tabs,
  page,
  onPage,
  renderTabBar,
  renderPage,
  width = Diment.size.width,
  swipeEnabled = true,
  ...pager
}: TabPagerProps) {
  const index = Math.max(0, Math.min(page, tabs.length - 1));
  const swiped = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page that was turned by other means ends the swipe
  useEffect(() => {
    swiped.current = false;
  }, [index]);

  const routes: Route[] = tabs.map((title, index) => ({ key: String(index), title }));
  return (
    <SwipeGuard>
      {maySwipe => (
        <TabView
          navigationState={{ index, routes }}
          onIndexChange={onPage}
          initialLayout={{ width }}
          {...pager}
          swipeEnabled={swipeEnabled && maySwipe}
          style={clipped}
          onSwipeEnd={() => {
            swiped.current = true;
            if (Platform.OS === 'web') swallowClick();
          }}
          renderTabBar={({ position, layout }) => (
            <>
              {Platform.OS === 'web' && <SwipeWatcher position={position} swiped={swiped} page={index} onPage={onPage} />}
              {renderTabBar({ tabs, activeTab: index, goToPage: onPage, scrollValue: position, containerWidth: layout.width })}
            </>
          )}
          renderScene={({ route }) => renderPage(Number(route.key))}
        />
      )}
    </SwipeGuard>
  );
}
