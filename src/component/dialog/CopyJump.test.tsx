/*
 * Mounts the copied-text offer in a real overlay host and checks which searches it shows and where
 * each one leads. `open` fills the app store with one tab and one page per business number before
 * the dialog mounts, because the dialog reads them just once. Navigation is replaced by a spy, so
 * a choice shows up as a recorded call.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import type { TabPageConfig } from '~/core/appTypes';
import { navigationService } from '~/core/navigationService';
import { OverlayHost } from '~/feedback/overlay/OverlayHost';
import { overlay } from '~/feedback/overlay/overlay';
import { userCenterApi } from '~/services/userCenterApi';
import { CopyJump } from './CopyJump';

const goToRoute = jest.spyOn(navigationService, 'goToRoute').mockImplementation(() => {});
// The dialog asks for the user center when it mounts; with a rejected answer the offer must still
// appear and work.
jest.spyOn(userCenterApi, 'getUserCenter').mockRejectedValue({ message: '服务器异常' });

async function open(businesses: number[]) {
  runInAction(() => {
    // The tabs carry the id 0, so a kind can only come from the page's own id. A page left by an
    // earlier case does no harm, because a slot without a tab is skipped.
    appStore.tabs = businesses.map(() => ({ business_id: 0 }));
    businesses.forEach((business_id, index) => {
      appStore[`page${index as 0 | 1 | 2 | 3 | 4 | 5}`] = { page: { business_id } as TabPageConfig };
    });
  });
  render(<OverlayHost />);
  await act(async () => void CopyJump({ text: '牛奶\n整箱', id: 3, lat: 28.2, lon: 112.9 }));
}

afterEach(() => {
  act(() => {
    for (const { id } of overlay.entries()) overlay.remove(id);
  });
  goToRoute.mockClear();
});

// How many: guide buttons, separators, local-life icons, mall icons.
test.each([
  [
    [1, 2, 3, 4, 1],
    [1, 1, 1, 1],
  ],
  [
    [2, 3],
    [0, 0, 1, 1],
  ],
  [[1], [1, 0, 0, 0]],
  [
    [4, 4, 4, 4, 4, 1],
    [0, 0, 0, 0],
  ],
])('tabs of the businesses %j', async (businesses, counts) => {
  await open(businesses);
  // Exact matches: "搜索" doesn't count "其他搜索".
  const found = ['搜索', '其他搜索'].map(text => screen.queryAllByText(text).length);
  expect([...found, ...['搜索本地生活', '搜索商城'].map(label => screen.queryAllByLabelText(label).length)]).toEqual(counts);
});

test.each([
  [() => screen.getByText('搜索'), ['search_result', { keyword: '牛奶\n整箱', searchType: 0 }]],
  [() => screen.getByLabelText('搜索本地生活'), ['SearchResult', { cityId: 3, lat: 28.2, lon: 112.9, keywords: '牛奶\n整箱' }]],
  [() => screen.getByLabelText('搜索商城'), ['GoodSearchPage', { keyword: '牛奶\n整箱' }]],
  [() => screen.getByLabelText('关闭'), undefined],
])('a choice opens its search once and closes the offer', async (button, route) => {
  await open([1, 2, 3]);
  const chosen = button();
  fireEvent.press(chosen);
  // The second tap hits the same element while the dialog is closing and must not navigate again.
  fireEvent.press(chosen);
  expect(goToRoute.mock.calls).toEqual(route ? [route] : []);
  // A closing entry may still be listed, so the flag is checked and not its absence.
  expect(overlay.entries().every(entry => entry.closing)).toBe(true);
});

test('the back key closes the offer', async () => {
  await open([1]);
  act(() => void overlay.handleBack());
  expect(goToRoute).not.toHaveBeenCalled();
  expect(overlay.entries().every(entry => entry.closing)).toBe(true);
});
