import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { compareShallow, reaction } from 'mobx';
import { type ComponentProps, type ComponentType, lazy, type ReactNode, Suspense, useEffect, useState } from 'react';
import { ScreenBoundary } from '~/component/CatchError';
import { openWaiting } from '~/core/afterStart';
import type { AppStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { DefaultRoute } from '~/core/routeChoice';
import type { RouteEntry } from '~/core/routeTypes';
import { merchantLoginWatch, signInWatch } from '~/core/signInWatch';
import { LoadingView } from '~/feedback/LoadingView';
import { upright } from '~/host/orientation';
import { colors } from '~/theme/colors';
import { AppTabs, takeInitialTab } from './AppTabs';
import { BaseRouteMap } from './routes';
import { useAppDuties } from './useAppDuties';

const Stack = createNativeStackNavigator();

/** Options of the stack; a route's own options come on top. */
export const StackConfig: NativeStackNavigationOptions = {
  headerTitleAlign: 'center',
  headerShown: false,
  gestureEnabled: true,
  ...upright,
  contentStyle: { backgroundColor: colors.viewBackgroundColor },
};

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.viewBackgroundColor } };

/** Screens load on demand, whatever their number. */
const screens = Object.entries<RouteEntry>(BaseRouteMap).map(([name, entry]) => ({
  name,
  ...entry,
  component: lazy(entry.load) as ComponentType,
}));

/** A screen that is there at once shall not flash an animation first. */
function LateLoadingView() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), 200);
    return () => clearTimeout(timer);
  }, []);
  return isLate && <LoadingView.Default />;
}

const ScreenFrame = ({ route, children }: { route: { name: string }; children: ReactNode }) => (
  <ScreenBoundary name={route.name}>
    <Suspense fallback={<LateLoadingView />}>{children}</Suspense>
  </ScreenBoundary>
);

interface Build {
  id: number;
  firstRoute: string;
  initialTab: number;
}

/**
 * The whole navigator is built anew when the tabs or a stored tab page are replaced, and only then. Choosing the first
 * route uses up the splash ad, so it is done once for each build and not while rendering.
 */
function useBuild(store: AppStore) {
  const [build, setBuild] = useState<Build>();
  useEffect(
    () =>
      reaction(
        () => [store.tabs, ...store.tabs.map((_, index) => store.pageAt(index).time)],
        () => setBuild(last => ({ id: (last?.id ?? 0) + 1, firstRoute: DefaultRoute(), initialTab: takeInitialTab(store) })),
        { fireImmediately: true, equals: compareShallow },
      ),
    [store],
  );
  return build;
}

/** The app's single navigator: one stack over the routes of all features, with the tab frame as `App`. */
export function AppRoute({ store, ...rest }: { store: AppStore } & Omit<ComponentProps<typeof NavigationContainer>, 'children'>) {
  useAppDuties();
  const build = useBuild(store);
  if (!build) return null;
  return (
    <NavigationContainer
      key={build.id}
      theme={theme}
      documentTitle={{ enabled: false }}
      onUnhandledAction={ignoreUnknownRoute}
      onReady={noteScreens}
      onStateChange={noteScreens}
      {...rest}
      ref={navigationService.setTopLevelNavigator}
    >
      <Stack.Navigator initialRouteName={build.firstRoute} screenOptions={StackConfig} screenLayout={ScreenFrame}>
        <Stack.Screen name="App">{() => <AppTabs tabs={store.tabs} initialTab={build.initialTab} />}</Stack.Screen>
        {/* Links may name a screen without parameters: it finds none set rather than no record. */}
        {screens.map(({ name, component, options, initialParams = {} }) => (
          <Stack.Screen key={name} name={name} component={component} options={options} initialParams={initialParams} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

function noteScreens() {
  signInWatch.turn();
  merchantLoginWatch.turn();
  openWaiting();
}

/** Link records may name routes that this version lacks. */
function ignoreUnknownRoute() {}
