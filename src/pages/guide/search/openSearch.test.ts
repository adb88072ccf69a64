/*
 * Checks where `openSearch` leads for the four types and what it leaves in their histories.
 * Navigation and the position request are replaced by mocks, so a test plays the answer of the
 * position by calling the callback that `locate` received. The store is the real one and is shared
 * by the tests.
 */
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { Screen } from '~/core/useScreen';
import { startRequestLocation } from '~/stores/position';
import { openSearch } from './openSearch';

// Jest lifts this above the imports, so `openSearch` already gets the mock.
jest.mock('~/stores/position', () => ({ startRequestLocation: jest.fn() }));
const locate = startRequestLocation as jest.Mock;
const open = jest.spyOn(navigationService, 'goToRoute').mockImplementation(() => {});
const screen = { isOnTop: jest.fn(() => true) };
const search = (type: Parameters<typeof openSearch>[1]) => openSearch('茶', type, screen as unknown as Screen);

const nowhere = { name: '定位失败', id: 0, latitude: null, longitude: null };
const found = { cityId: 430100, latitude: 28.2, longitude: 112.9 };

beforeEach(() => {
  jest.clearAllMocks();
  // A null longitude is what makes a shop search ask for the position instead of opening at once.
  appStore.changeUserLocalInfo(nowhere);
});

// The word already lies second in the history and must move to the front, not appear twice.
test.each([
  ['TB', 'search_result', { keyword: '茶', searchType: 0 }, 'hisSearchKeys'],
  ['JD', 'search_result', { keyword: '茶', searchType: 1 }, 'hisSearchKeys'],
  ['MALL', 'GoodSearchPage', { keyword: '茶' }, 'zyHistoryRecord'],
] as const)('%s opens %s', (type, route, params, history) => {
  appStore[history] = ['米', '茶'];
  search(type);
  expect(open).toHaveBeenCalledWith(route, params);
  expect(appStore[history]).toEqual(['茶', '米']);
});

test('shops are searched where the user is', () => {
  appStore.changeUserLocalInfo({ name: '长沙市', id: 430100, latitude: 28.2, longitude: 112.9 });
  search('O2O');
  expect(open).toHaveBeenCalledWith('SearchResult', { keywords: '茶', cityId: 430100, lat: 28.2, lon: 112.9 });
  expect(locate).not.toHaveBeenCalled();
});

test('without a position the first one found opens the shops, and later ones open nothing', () => {
  search('O2O');
  expect(appStore.historyRecord[0]).toBe('茶');
  const answer = locate.mock.calls[0]?.[0];
  answer(found);
  // The second answer names another city; the expected single call with 430100 shows that it was
  // ignored.
  answer({ ...found, cityId: 430200 });
  expect(open.mock.calls).toEqual([['SearchResult', { keywords: '茶', cityId: 430100, lat: 28.2, lon: 112.9 }]]);
});

test.each([
  ['the permission is refused', undefined, true],
  ['the position is not found', { id: null, name: '定位失败' }, true],
  ['the user has moved on', found, false],
])('nothing opens when %s', (_, answer, isOnTop) => {
  // Clearing the mocks drops their calls but not this return value, so each row sets its own.
  screen.isOnTop.mockReturnValue(isOnTop);
  search('O2O');
  locate.mock.calls[0]?.[0](answer);
  expect(open).not.toHaveBeenCalled();
});
