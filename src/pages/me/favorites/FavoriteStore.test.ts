/*
 * Runs FavoriteStore against a small server kept in memory, to check that paging and removals
 * don't get in each other's way. The setUp function replaces the two requests and the toasts with
 * spies, and its server really drops what is deleted, so later pages shift as they would in use.
 * The tests then compare the ids in the list with those that should be left.
 */
import { Toast } from '~/feedback/Toast';
import type { ApiError } from '~/http/types';
import { type Favorite, favoriteApi } from '~/services/favoriteApi';
import { userCenterApi } from '~/services/userCenterApi';
import { FavoriteStore } from './FavoriteStore';

/** A server with favourites 1 to 25. */
function setUp() {
  // Replaced by each deletion, so a later page is cut from the shorter list.
  let held = Array.from({ length: 25 }, (_, index) => ({ user_id: 1, item_id: index + 1, type: 'ZY' }) as Favorite);
  // With 10 to a page, page 3 holds 21 to 25 and page 4 is empty.
  const collectList = jest.spyOn(favoriteApi, 'collectList').mockImplementation(async ({ page_no, page_size }) => ({
    list: held.slice((page_no - 1) * page_size, page_no * page_size),
    total_count: held.length,
  }));
  const favoriteDelete = jest.spyOn(userCenterApi, 'favoriteDelete').mockImplementation(async ({ item_id }) => {
    held = held.filter(row => row.item_id !== item_id);
    return { [item_id]: true };
  });
  // Both ways to report a failure end in this one spy, so a test can expect the text without
  // knowing which was taken.
  const toasts = jest.spyOn(Toast, 'show').mockImplementation();
  jest.spyOn(Toast, 'errorHandle').mockImplementation(error => Toast.show((error as ApiError).message));
  const store = new FavoriteStore('ZY');
  const ids = () => store.list.rows.map(({ item_id }) => item_id);
  return {
    store,
    ids,
    collectList,
    favoriteDelete,
    toasts,
    // The cast hides that find gives undefined for an id that isn't loaded, so load its page
    // first.
    row: (id: number) => store.list.rows.find(({ item_id }) => item_id === id) as Favorite,
  };
}

const upTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1);

afterEach(() => jest.restoreAllMocks());

// After the three removals the server holds 22 rows, and its third page would start at 24. Asking
// just for that page would lose 21 to 23.
it('skips nothing after removals, and ends with an empty page', async () => {
  const { store, ids, row, collectList } = setUp();
  await store.list.refresh();
  await store.list.loadMore();
  await Promise.all([2, 3, 4].map(id => store.remove(row(id))));
  expect(ids()).toEqual(upTo(20).filter(id => ![2, 3, 4].includes(id)));
  await store.list.loadMore();
  expect(ids()).toEqual(upTo(25).filter(id => ![2, 3, 4].includes(id)));
  // The last rows don't tell the end by themselves; this load meets the empty page, and the one
  // after it must send no request.
  await store.list.loadMore();
  expect(store.list.hasMore).toBe(false);
  collectList.mockClear();
  await store.list.loadMore();
  expect(collectList).not.toHaveBeenCalled();
});

it.each([
  ['an answer without it', async () => ({ 3: false }), '删除失败'],
  ['a refusal', async () => Promise.reject({ code: 422, message: '操作太频繁' }), '操作太频繁'],
])('puts the row back after %s', async (_, answer, text) => {
  const { store, ids, row, favoriteDelete, toasts } = setUp();
  await store.list.refresh();
  favoriteDelete.mockImplementation(answer as never);
  // Not awaited yet, so the next line sees the list before the server has answered.
  const removal = store.remove(row(3));
  expect(ids()).not.toContain(3);
  await removal;
  expect(ids()).toEqual(upTo(10));
  expect(toasts).toHaveBeenCalledWith(text);
});

it('keeps a row away that a refresh meets on its way out', async () => {
  const { store, ids, row } = setUp();
  await store.list.refresh();
  const removal = store.remove(row(1));
  // The refresh starts while the deletion is still under way. It has to wait for it, or its answer
  // could bring row 1 back.
  await Promise.all([store.list.refresh(), removal]);
  expect(ids()[0]).toBe(2);
});
