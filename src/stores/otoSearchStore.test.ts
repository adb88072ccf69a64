/*
 * Checks how the search store joins pages, ends its refresh mark and ignores outdated answers,
 * with the service mocked. A refresh raises the search number, and an answer counts only while its
 * number is still the current one. Timers are faked because the mark falls only after a delay.
 */
import { searchShopByCondition } from '~/services/otoSearchApi';
import { OtoSearchStore } from './otoSearchStore';

jest.mock('~/services/otoSearchApi', () => ({ searchShopByCondition: jest.fn() }));
const service = searchShopByCondition as jest.Mock;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('replaces the results on a refresh and appends later pages', async () => {
  const store = new OtoSearchStore();
  service.mockResolvedValueOnce({ list: [{ id: 1 }], page: { total: 2 } }).mockResolvedValueOnce({ list: [{ id: 2 }] });
  await store.searchShopByCondition(true, { page: 1 });
  await store.searchShopByCondition(false, { page: 2 });
  expect(store.searchResult).toEqual([{ id: 1 }, { id: 2 }]);
});

it.each([
  ['an empty answer', () => Promise.resolve(null)],
  ['a failure', () => Promise.reject({ message: '服务器异常' })],
])('ends the refresh after %s', async (_, answer) => {
  const store = new OtoSearchStore();
  service.mockImplementationOnce(answer);
  const search = store.searchShopByCondition(true, {});
  expect(store.isRefresh).toBe(true);
  await search;
  // The mark is cleared by a timer of exactly 200 ms, which starts for empty answers and failures
  // too.
  jest.advanceTimersByTime(200);
  expect(store.isRefresh).toBe(false);
});

it('drops the answer to an earlier search', async () => {
  const store = new OtoSearchStore();
  let answerFirst: (answer: unknown) => void = () => {};
  // The first promise stays open until `answerFirst`, by which time the second search has raised
  // the number from 1 to 2.
  service.mockReturnValueOnce(new Promise(resolve => (answerFirst = resolve))).mockResolvedValueOnce({ list: [{ id: 'tea' }] });
  const first = store.searchShopByCondition(true, { name: '茶' });
  await store.searchShopByCondition(true, { name: '茶叶' });
  answerFirst({ list: [{ id: 'old' }] });
  await first;
  expect(store.searchResult).toEqual([{ id: 'tea' }]);
});
