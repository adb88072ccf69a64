import { CommonActions, type NavigationState, StackActions } from '@react-navigation/native';
import { compareStructural } from 'mobx';
import { appStore } from './appStore';
import { navigationRef, type TopLevelNavigator } from './navigationRef';
import { DefaultRoute, InitRoute, mainTabIndex, selectTab } from './routeChoice';
import type { RouteName } from './routeTypes';
import { tabRouteName } from './tabState';

type Params = object | undefined;
type StackEntry = { name: RouteName; params?: Params };

const container = () => (navigationRef.current?.isReady() ? navigationRef.current : null);

function resetStack(...routes: StackEntry[]) {
  const navigator = container();
  if (!navigator) return;
  // An entry whose feature isn't registered would break the whole stack.
  const known = navigator.getRootState()?.routeNames ?? [];
  const valid = routes.filter(route => known.includes(route.name));
  if (valid.length === 0) valid.push(tabFrame());
  navigator.dispatch(CommonActions.reset({ index: valid.length - 1, routes: valid } as unknown as NavigationState));
}

/** The tab frame on the current tab: the frame itself only knows where it first opened. */
const tabFrame = (): StackEntry => ({ name: 'App', params: { screen: tabRouteName(appStore.tabIndex, appStore.tabs.length) } });

function resetTo(chooseRoute: () => RouteName) {
  appStore.firstDone();
  selectTab(mainTabIndex());
  // Choosing may use up the splash ad, which nobody would see.
  if (!container()) return;
  const route = chooseRoute();
  resetStack(route === 'App' ? tabFrame() : { name: route });
}

function resetAfterOrder(...above: StackEntry[]) {
  appStore.firstDone();
  resetStack(tabFrame(), ...above);
}

let pushedAt = 0;

/** A second tap may come before the new screen covers what was tapped, and would open it twice. */
function isSecondTap(navigator: TopLevelNavigator, name: string, params: Params) {
  const top = navigator.getRootState()?.routes.at(-1);
  return Date.now() - pushedAt < 500 && top?.name === name && compareStructural(top.params, params);
}

function push(navigator: TopLevelNavigator, name: string, params: Params) {
  if (isSecondTap(navigator, name, params)) return;
  pushedAt = Date.now();
  navigator.dispatch(StackActions.push(name, params));
}

/** Navigation for code outside the screens. Without a live navigator only the state part of an operation runs. */
export const navigationService = {
  setTopLevelNavigator(navigator: TopLevelNavigator | null) {
    navigationRef.current = navigator;
  },

  /** Pushes a route. A tab's name returns to the tab frame with that tab selected. */
  goToRoute(name: RouteName, params?: Params) {
    navigationService.openLink(name, params);
  },

  /** `goToRoute` for a name that the server gives: one that this version lacks does nothing. */
  openLink(name: string, params: Params = {}) {
    const navigator = container();
    if (!navigator) return;
    const isTab = appStore.tabs.some((_, index) => tabRouteName(index, appStore.tabs.length) === name);
    if (isTab) navigator.dispatch(CommonActions.navigate('App', { screen: name, params }, { pop: true }));
    else if (navigator.getRootState()?.routeNames.includes(name)) push(navigator, name, params);
  },

  /**
   * Returns to an open screen of that name, which gets the new parameters besides its own; without one it pushes.
   * With `sameBy` only a screen with the same value of that parameter counts: goods B never open as goods A.
   */
  openScreen<P extends object>(name: RouteName, params?: P, sameBy?: keyof P & string) {
    const navigator = container();
    const stack = navigator?.getRootState()?.routes ?? [];
    const valueIn = (from?: object) => sameBy && (from as Record<string, unknown> | undefined)?.[sameBy];
    const index = stack.findLastIndex(route => route.name === name && String(valueIn(route.params)) === String(valueIn(params)));
    const open = stack[index];
    if (!navigator || !open) return navigationService.goToRoute(name, params);
    // Ids come as numbers or texts: its own stays, or the screen would take it for a change.
    const own = sameBy && { [sameBy]: valueIn(open.params) };
    if (params) navigator.dispatch({ ...CommonActions.setParams({ ...params, ...own }), source: open.key });
    const above = stack.length - 1 - index;
    if (above > 0) navigator.dispatch(StackActions.pop(above));
  },

  goBack() {
    const navigator = container();
    if (navigator?.canGoBack()) navigator.dispatch(CommonActions.goBack());
  },

  /** The container's navigation object, or an empty record while there is none. */
  getNavigation(): TopLevelNavigator | Record<string, never> {
    return container() ?? {};
  },

  /** After sign-in and sign-out. */
  resetMain() {
    resetTo(InitRoute);
  },

  /** After the guide pages, or when the user backs out of signing in. */
  resetDefault() {
    resetTo(DefaultRoute);
  },

  /** Replaces the stack by the tab frame alone. */
  showTabs() {
    resetStack(tabFrame());
  },

  /** After a successful mall payment. */
  payRoute() {
    resetAfterOrder({ name: 'MyZYOrderPage', params: { tag: 0 } }, { name: 'OrderResultPages' });
  },

  /** After a failed mall payment. */
  payfail(params: Params = {}) {
    resetAfterOrder({ name: 'MyZYOrderPage', params: { tag: 0 } }, { name: 'MyZYOrderDetail', params });
  },

  /** After a lucky group-buy order of local life. */
  luckorderRouter(route: RouteName, params?: Params) {
    resetAfterOrder({ name: 'MyOTOOrderPage', params: { tag: 0 } }, { name: route, params });
  },
};
