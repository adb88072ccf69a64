/*
 * Tests the paging and sorting of the fan stores, and the shortening of names. The API methods are
 * replaced by spies, so what counts is how often the stores ask and with which query. Page sizes
 * and totals are chosen around the points where a list should end.
 */
import { userCenterApi } from '~/services/userCenterApi';
import type { FanRecord } from '~/services/userCenterTypes';
import { shortName } from './FanCell';
import { createFollowers, createTeam, newestFirst, sortAfterTap } from './fansStores';

/**
 * Only `id` is filled in, and it starts from 0 in each batch, so ids repeat between pages.
 */
const fans = (count: number) => Array.from({ length: count }, (_, id) => ({ id }) as FanRecord);
// Takes the spies off again, so that calls counted in one case don't leak into the next.
afterEach(() => jest.restoreAllMocks());

// At 20 a page, 40 fans fill two pages and the 41st needs a third. Four further loads are more
// than either case needs, which shows that the surplus ones send nothing.
it.each([
  [40, 2],
  [41, 3],
])('of %s fans asks %s pages', async (totalCount, pages) => {
  const getFans = jest.spyOn(userCenterApi, 'getFans').mockResolvedValue({ data: fans(20), page: { totalCount } });
  const team = createTeam('all');
  await team.reset(newestFirst);
  for (let turn = 0; turn < 4; turn++) await team.loadMore();
  expect(getFans).toHaveBeenCalledTimes(pages);
  expect(getFans).toHaveBeenLastCalledWith({ page: pages, sort: 'time_desc', page_size: 20, type: 'all', is_real: 1 });
});

it('keeps the numbers of fans that later pages leave out', async () => {
  // Page 2 reports a total of 0 and no directFansNumber; the 50 of page 1 must survive both.
  jest
    .spyOn(userCenterApi, 'getFans')
    .mockImplementation(async ({ page = 1 } = {}) =>
      page === 1 ? { data: fans(20), page: { totalCount: 50 }, directFansNumber: 50 } : { data: fans(20), page: { totalCount: 0 } },
    );
  const team = createTeam('direct');
  await team.reset(newestFirst);
  await team.loadMore();
  expect(team.page?.summary.directFansNumber).toBe(50);
  // 40 of 50 rows are loaded, so there is still more.
  expect(team.hasMore).toBe(true);
});

it('sorts downwards first, and the other way round on the next tap', async () => {
  const getFans = jest.spyOn(userCenterApi, 'getFans').mockResolvedValue({ data: [], page: { totalCount: 0 } });
  const team = createTeam('direct');
  let sort = newestFirst;
  // Moving to another column starts downwards, and a second tap on it turns the order round;
  // returning to column 0 starts downwards again.
  for (const column of [1, 1, 0, 0]) {
    sort = sortAfterTap(sort, column);
    await team.reset(sort);
  }
  expect(getFans.mock.calls.map(([query]) => query?.sort)).toEqual(['fans_num_desc', 'fans_num_asc', 'time_desc', 'time_asc']);
});

// The count may mean records or pages: 25 and 2 both describe pages of 20 and 5. With 60 announced
// but an empty second page, the store has to stop all the same.
it.each([
  ['records', 25, [20, 5], 2],
  ['pages', 2, [20, 5], 2],
  ['records, on one page', 7, [7], 1],
  ['records that are no longer there', 60, [20, 0], 2],
])('ends the followers when the count is that of the %s', async (_, count, sizes, pages) => {
  const ask = jest
    .spyOn(userCenterApi, 'getFansFollower')
    .mockImplementation(async ({ page = 1 }) => ({ data: fans(sizes[page - 1] ?? 0), page: { count } }));
  const followers = createFollowers(7);
  await followers.refresh();
  // Relies on hasMore turning false; a store that never did so would keep this loop running.
  while (followers.hasMore) await followers.loadMore();
  expect(ask).toHaveBeenCalledTimes(pages);
});

// Ten characters stay, eleven are cut. The last name has eleven characters but twelve UTF-16
// units, so cutting by units would split the emoji.
it.each([
  ['一二三四五六七八九十', '一二三四五六七八九十'],
  ['一二三四五六七八九十多', '一二三四五六七八九十...'],
  ['一二三四五六七八九😀多', '一二三四五六七八九😀...'],
])('shortens %s to %s', (name, short) => {
  expect(shortName(name)).toBe(short);
});
