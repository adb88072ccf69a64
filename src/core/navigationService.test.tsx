/*
 * Checks the choice of the first route, then the navigation service without a container and on a
 * real native stack of empty screens. Both read the shared `appStore`, `tabState` and
 * `navigationRef`, so the setup puts the store and tab fields back before each test. A test that
 * navigates calls `showStack` first, because the service opens only names that the mounted stack
 * has registered. The results are read back from the container's root state.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { appStore } from './appStore';
import { navigationRef } from './navigationRef';
import { navigationService } from './navigationService';
import { DefaultRoute, InitRoute, IsTabPage } from './routeChoice';
import { tabState } from './tabState';

const Stack = createNativeStackNavigator();
const Empty = () => null;
/**
 * Five tabs are named Home, tab1, tab2, tab3 and Mine; the count matters, since the last one is
 * always Mine.
 */
const tabs = [1, 2, 3, 0, 0].map(business_id => ({ business_id }));

/** A live navigator with these routes, the first one showing. */
function showStack(...names: string[]) {
  // The ref sets `navigationRef` on mounting and empties it on unmounting.
  return render(
    <NavigationContainer ref={navigationService.setTopLevelNavigator}>
      <Stack.Navigator>
        {names.map(name => (
          <Stack.Screen key={name} name={name} component={Empty} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

/**
 * Leaves out the route keys, which are generated and can't be compared.
 */
const stack = () => navigationRef.current?.getRootState()?.routes.map(({ name, params }) => [name, params]);
const frame = (screen: string) => ['App', { screen }];

function setConfig(config: Partial<typeof appStore.appConfig>) {
  // `main_page` counts from 1, so 3 gives index 2, the tab named tab2.
  appStore.appConfig = { ...appStore.appConfig, isFirst: false, needShanyan: false, adConf: {}, main_page: 3, ...config };
}

beforeEach(() => {
  appStore.token = '';
  appStore.isLoadAd = false;
  appStore.tabs = tabs;
  appStore.tabIndex = 0;
  tabState.nowTabIndex = undefined;
  setConfig({});
});

describe('the first route', () => {
  it.each([
    ['on the first run', { isFirst: true }, 'session', 'yindao', 'yindao'],
    ['signed in', {}, 'session', 'App', 'App'],
    ['signed out', {}, '', 'phoneLogin', 'App'],
    ['signed out, with one-tap login', { needShanyan: true }, '', 'sxLogin', 'App'],
  ])('%s', (_, config, token, init, standard) => {
    setConfig(config);
    appStore.token = token;
    expect([InitRoute(), DefaultRoute()]).toEqual([init, standard]);
  });

  it('is the splash ad once', () => {
    setConfig({ adConf: { isOn: true } });
    // The first choice uses up the ad, so the second call finds none and falls through to the
    // tabs.
    expect([DefaultRoute(), DefaultRoute()]).toEqual(['ad', 'App']);
  });
});

describe('without a live navigator', () => {
  it('navigates nowhere, and a reset does its part in the store without spending the splash ad', () => {
    setConfig({ isFirst: true, adConf: { isOn: true } });
    navigationService.goToRoute('search');
    navigationService.goBack();
    // The reset ends the first run and selects the tab, then stops before choosing a route;
    // choosing would have used up the ad.
    navigationService.resetDefault();
    expect(appStore.appConfig.isFirst).toBe(false);
    expect([appStore.tabIndex, tabState.nowTabIndex]).toEqual([2, 2]);
    expect(appStore.needAd).toBe(true);
    expect(navigationService.getNavigation()).toEqual({});
  });

  it('counts an unmounted one as none', () => {
    showStack('App').unmount();
    expect(() => navigationService.payRoute()).not.toThrow();
    expect(navigationService.getNavigation()).toEqual({});
  });
});

describe('with a live navigator', () => {
  it('pushes routes, returns to a tab by its name and ignores unknown names', () => {
    showStack('App', 'search');
    expect(IsTabPage()).toBe(true);
    act(() => navigationService.goToRoute('search'));
    // Comes within 500 ms of the last push, yet counts as a new one because the parameters differ.
    act(() => navigationService.goToRoute('search', { word: '茶' }));
    act(() => navigationService.goToRoute('search', { word: '茶' })); // a double tap
    act(() => navigationService.openLink('noSuchRoute'));
    expect(stack()).toEqual([
      ['App', undefined],
      ['search', {}],
      ['search', { word: '茶' }],
    ]);
    expect(IsTabPage()).toBe(false);
    act(() => navigationService.goBack());
    expect(stack()).toHaveLength(2);
    // Navigating to the frame with `pop` drops the search above it instead of adding a second
    // frame.
    act(() => navigationService.goToRoute('tab2'));
    expect(stack()).toEqual([['App', { screen: 'tab2', params: {} }]]);
  });

  it('returns to an open screen and gives it the new parameters, but never to that of another record', () => {
    showStack('App', 'ShopIndex', 'search');
    const open = (shop_id: number | string, tab?: number) =>
      act(() => navigationService.openScreen('ShopIndex', { shop_id, ...(tab && { tab }) }, 'shop_id'));
    // The id stays the number 1 although "1" is asked for below: ids are compared as text, and the
    // open screen keeps its own.
    const shopA = ['ShopIndex', { shop_id: 1, tab: 2 }];
    open(1);
    open(2);
    expect(stack()?.slice(1)).toEqual([
      ['ShopIndex', { shop_id: 1 }],
      ['ShopIndex', { shop_id: 2 }],
    ]);
    // Shop 1 is found at index 1 of three routes, so one screen, shop 2, is popped off it.
    open('1', 2);
    expect(stack()?.slice(1)).toEqual([shopA]);
    act(() => navigationService.openScreen('search'));
    // Without `sameBy` the name alone decides. The parameters are merged into those the screen
    // has, and the search above it goes.
    act(() => navigationService.openScreen('ShopIndex', { from: 'search' }));
    expect(stack()?.slice(1)).toEqual([['ShopIndex', { shop_id: 1, tab: 2, from: 'search' }]]);
    act(() => navigationService.openScreen('tab2'));
    expect(stack()).toEqual([['App', { screen: 'tab2', params: {} }]]);
  });

  // The first two resets select the main tab and so end on tab2. The order resets leave the tab
  // index at 0, hence Home below the order pages.
  it.each([
    ['sign-in', () => navigationService.resetMain(), [['phoneLogin', undefined]]],
    ['the main tab', () => navigationService.resetDefault(), [frame('tab2')]],
    ['the paid order', () => navigationService.payRoute(), [frame('Home'), ['MyZYOrderPage', { tag: 0 }], ['OrderResultPages', undefined]]],
    ['the unpaid order', () => navigationService.payfail(), [frame('Home'), ['MyZYOrderPage', { tag: 0 }], ['MyZYOrderDetail', {}]]],
    [
      'the lucky order',
      () => navigationService.luckorderRouter('LuckyLogdetails', { id: 7 }),
      [frame('Home'), ['MyOTOOrderPage', { tag: 0 }], ['LuckyLogdetails', { id: 7 }]],
    ],
  ])('resets the stack to %s', (_, reset, expected) => {
    // Every expected name has to be registered here, or the reset would leave it out. Starting on
    // the search shows that the old stack is replaced.
    showStack('search', 'App', 'phoneLogin', 'MyZYOrderPage', 'OrderResultPages', 'MyZYOrderDetail', 'MyOTOOrderPage', 'LuckyLogdetails');
    act(reset);
    expect(stack()).toEqual(expected);
  });

  it('leaves out what is not registered, and shows the tabs when nothing is left', () => {
    showStack('search', 'App', 'OrderResultPages');
    // The order list isn't registered, so the result page lies directly on the tabs.
    act(() => navigationService.payRoute());
    expect(stack()).toEqual([frame('Home'), ['OrderResultPages', undefined]]);
    // Signed out, this chooses phoneLogin, which is missing too. The list is then empty and the
    // tab frame takes its place, on the tab just selected.
    act(() => navigationService.resetMain());
    expect(stack()).toEqual([frame('tab2')]);
  });
});
