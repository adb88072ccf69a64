/*
 * Checks the sub-category store against a mocked request: when it asks, which answer it keeps, and
 * how a failure passes from `load` to `complete`. Each test makes its own store, and the mock is
 * reset before each test so that queued answers and call counts don't carry over.
 */
import { getCategoryList } from '~/services/otoSearchApi';
import { SubCategories } from './SubCategories';

jest.mock('~/services/otoSearchApi', () => ({ getCategoryList: jest.fn() }));
const ask = getCategoryList as jest.Mock;
const noodles = [{ id: 12, title: '小吃粉面', parent_id: 1 }];

beforeEach(() => ask.mockReset());

test('without a category nothing is asked', async () => {
  const categories = new SubCategories();
  // '0' is a truthy string, so only the `Number` conversion in `load` catches it.
  for (const none of ['0', 0, '']) await categories.load(none);
  await categories.complete();
  expect(ask).not.toHaveBeenCalled();
});

test('the answer of an earlier category is dropped', async () => {
  let answer = (_: unknown) => {};
  ask.mockReturnValueOnce(
    new Promise(done => {
      answer = done;
    }),
  );
  ask.mockResolvedValueOnce(noodles);
  const categories = new SubCategories();
  const first = categories.load(2);
  await categories.load(1);
  answer([{ id: 21, title: '咖啡', parent_id: 2 }]);
  await first;
  expect(categories.list).toEqual(noodles);
});

test('a failed list is asked again, and says when it fails once more', async () => {
  // The first rejection is swallowed by `load`, the second comes out of `complete`, and the third
  // reply fills the list.
  ask.mockRejectedValueOnce({ message: '' }).mockRejectedValueOnce({ message: '网络不佳' }).mockResolvedValueOnce(noodles);
  const categories = new SubCategories();
  await categories.load(1);
  expect(categories.isMissing).toBe(true);
  await expect(categories.complete()).rejects.toEqual({ message: '网络不佳' });
  await categories.complete();
  expect(categories).toMatchObject({ list: noodles, isMissing: false });
});
