/*
 * Runs the pull-down refresh against mocked server answers and checks the route it returns to, the
 * version offer, what it stores and how it fails. The stores are real and shared, so the fields
 * that the refresh depends on are set back before each test.
 */
import { takeInitialTab } from '~/app/AppTabs';
import { Dialog } from '~/component/dialog';
import { appStore } from '~/core/appStore';
import type { AppConfigAnswer } from '~/core/appTypes';
import { navigationRef } from '~/core/navigationRef';
import { navigationService } from '~/core/navigationService';
import { tabState } from '~/core/tabState';
import { configApi, type FetchedPage, type UpdateAnswer } from '~/services/configApi';
import { fetchPage } from './fetchPage';

const day = 24 * 3600 * 1000;
/**
 * The pages differ only in business_id, which equals their index.
 */
const pages = (count: number): FetchedPage[] =>
  Array.from({ length: count }, (_, index) => ({ headComponent: [], bodyComponent: [], business_id: index, page_name: 'Template' }));
/**
 * Holds a commission label of "new", so that a test can tell whether the refresh overwrote the
 * earlier one.
 */
const config = {
  login: {},
  loading: { ad: {} },
  map: {},
  search: {},
  payment: {},
  main_page: 2,
  commission_name: { discount_share_commission: 'new' },
} as AppConfigAnswer;

const integral = jest.spyOn(configApi, 'IntegralConfig');
const tabs = jest.spyOn(configApi, 'getTabsConfig');
const checkUpdate = jest.spyOn(configApi, 'checkUpdate');
/**
 * The offer ends in this dialog, so its calls count the offers made.
 */
const offer = jest.spyOn(Dialog, 'checkUpdate').mockReturnValue(undefined);
const goToRoute = jest.spyOn(navigationService, 'goToRoute').mockImplementation();
jest.spyOn(configApi, 'getAppConfig').mockResolvedValue(config);

/**
 * Tabs and pages are equally many, because the refresh measures the tab's index against the number
 * of pages.
 */
const answerTabs = (count: number) => tabs.mockResolvedValue({ tabs: pages(count), pages: pages(count) });

beforeEach(() => {
  jest.clearAllMocks();
  integral.mockResolvedValue({ app_config_credit: { rebate_mode: 2 } });
  checkUpdate.mockResolvedValue({ is_enable: 0 } as UpdateAnswer);
  answerTabs(5);
  // An updateTime of 0 means that no version was refused, so the offer depends on the server's
  // answer alone.
  Object.assign(appStore, { updateTime: 0, isFirstRoute: false, tabIndex: 0 });
  Object.assign(tabState, { nowTabIndex: undefined, refreshStatus: '' });
});

// The last tab has the route "Mine": index 4 is that one among five tabs but "tab4" among seven.
// Index 5 of five lies outside, so no route is opened, yet the version is still checked.
it.each([
  [0, 5, 'Home'],
  [2, 5, 'tab2'],
  [4, 5, 'Mine'],
  [4, 7, 'tab4'],
  ['Mine', 5, undefined],
  [5, 5, undefined],
  [undefined, 5, undefined],
] as const)('a refresh of tab %s of %s returns to %s', async (tab, count, route) => {
  answerTabs(count);
  await fetchPage(tab);
  expect(goToRoute.mock.calls).toEqual(route ? [[route]] : []);
  expect(checkUpdate).toHaveBeenCalledTimes(tab === 'Mine' ? 0 : 1);
  expect(appStore.rebate_mode).toBe(2);
  expect(appStore.pageAt(count - 1).page?.headColor.status_bar).toEqual(['black']);
});

// The refresh names no tab here. The remembered tab 3 is handed out to the first frame; a second
// later the usual 1 applies again.
it('lets the frame built next reopen on the current tab, and only that one', async () => {
  jest.useFakeTimers();
  tabState.nowTabIndex = 3;
  await fetchPage();
  expect(takeInitialTab(appStore)).toBe(3);
  jest.advanceTimersByTime(1000);
  expect(takeInitialTab(appStore)).toBe(1);
  jest.useRealTimers();
});

it.each([
  ['the server has one', 1, 0, 1],
  ['the server says so in a text', '1', 0, 1],
  ['there is none', 0, 0, 0],
  ['the last one was refused two days ago', 0, 2 * day, 0],
  ['the last one was refused four days ago', 0, 4 * day, 1],
])('hands the version on when %s', async (_, is_enable, refusedAgo, offers) => {
  // Zero stays zero, for "never refused"; otherwise it becomes the moment of the refusal. Two days
  // lie within the pause and four beyond it.
  appStore.updateTime = refusedAgo && Date.now() - refusedAgo;
  checkUpdate.mockResolvedValue({ is_enable } as unknown as UpdateAnswer);
  await fetchPage(0);
  expect(offer).toHaveBeenCalledTimes(offers);
});

it('leaves the sign-in that has taken the place of the tabs', async () => {
  const { tabs } = appStore;
  // The sign-in is the only route, so the refresh must stop after fetching and before it replaces
  // the tabs.
  navigationRef.current = { isReady: () => true, getRootState: () => ({ routes: [{ name: 'phoneLogin' }] }) } as never;
  await fetchPage(0);
  // Put back before the expectations, so that a failing one leaves nothing to later tests.
  navigationRef.current = null;
  expect(appStore.tabs).toBe(tabs);
  expect(goToRoute).not.toHaveBeenCalled();
});

it('takes an empty answer for no new version', async () => {
  checkUpdate.mockResolvedValue(null as unknown as UpdateAnswer);
  await fetchPage(0);
  expect(offer).not.toHaveBeenCalled();
});

it('keeps the commission labels of the start', async () => {
  appStore.appConfig.commission_name.discount_share_commission = 'old';
  await fetchPage(0);
  expect(appStore.appConfig.commission_name.discount_share_commission).toBe('old');
});

// The points are fetched before the try block, so their error passes unchanged; a later one is
// replaced by the step code. Each rejection holds for one call, so the second refresh gets past
// the points.
it('hands on a failure of the points configuration, and marks any other as a failed tab fetch', async () => {
  integral.mockRejectedValueOnce({ message: 'points' });
  await expect(fetchPage(0)).rejects.toEqual({ message: 'points' });
  tabs.mockRejectedValueOnce({ message: 'tabs' });
  await expect(fetchPage(0)).rejects.toEqual({ stepCode: 4 });
});
