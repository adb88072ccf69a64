import { Toast } from '~/feedback/Toast';
import { type Page, PagedStore } from './PagedStore';

const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();
beforeEach(() => toast.mockClear());

/** A list whose requests wait for the test to answer them. */
function makeList() {
  const asked: [page: number, held: number, query?: string][] = [];
  const waiting: { resolve: (page: Page<string, number>) => void; reject: (error: object) => void }[] = [];
  const store = new PagedStore(1, (page: number, held, query?: string) => {
    asked.push([page, held, query]);
    return new Promise<Page<string, number>>((resolve, reject) => waiting.push({ resolve, reject }));
  });
  const settled = () => new Promise(setImmediate);
  const answer = (rows: string[], next?: number, request = waiting.length - 1) => {
    waiting[request]?.resolve({ rows, next });
    return settled();
  };
  const refuse = () => {
    waiting.at(-1)?.reject({ message: '忙' });
    return settled();
  };
  return { store, asked, answer, refuse };
}

test('pages to the end, one request at a time, and keeps the query', async () => {
  const { store, asked, answer } = makeList();
  void store.loadMore();
  void store.reset('茶');
  void store.loadMore();
  await answer(['a', 'b'], 2);
  void store.loadMore();
  void store.loadMore();
  await answer(['c'], 3);
  void store.loadMore();
  await answer([]);
  void store.loadMore();
  expect(asked).toEqual([
    [1, 0, '茶'],
    [2, 2, '茶'],
    [3, 3, '茶'],
  ]);
  expect(store).toMatchObject({ rows: ['a', 'b', 'c'], state: 'ready', hasMore: false });
});

test('an empty page is the end, but its cursor is asked when the user comes back there', async () => {
  const { store, asked, answer } = makeList();
  void store.reset('');
  await answer(['a'], 2);
  const { rows } = store;
  void store.loadMore();
  await answer([], 3);
  expect(store.rows).toBe(rows); // a new list would report its end again at once
  expect(store.hasMore).toBe(false);
  void store.loadMore();
  await answer(['b']);
  expect(asked.map(([page]) => page)).toEqual([1, 2, 3]);
  expect(store.rows).toEqual(['a', 'b']);
});

test('a failed page is told and asked again', async () => {
  const { store, asked, answer, refuse } = makeList();
  void store.reset('');
  await answer(['a'], 2);
  void store.loadMore();
  await refuse();
  expect(store).toMatchObject({ rows: ['a'], state: 'failed', hasMore: true });
  expect(toast).toHaveBeenCalledTimes(1);
  void store.loadMore();
  expect(asked.map(([page]) => page)).toEqual([1, 2, 2]);
});

test('after a failed refresh the list goes on where it was; after a failed new query it asks that first page', async () => {
  const { store, asked, answer, refuse } = makeList();
  void store.reset('茶');
  await answer(['a'], 2);
  void store.refresh();
  await refuse();
  void store.loadMore();
  await answer(['b'], 3);
  void store.reset('酒');
  await refuse();
  expect(store.rows).toEqual(['a', 'b']);
  void store.loadMore();
  await answer(['x'], 2);
  expect(store.rows).toEqual(['x']);
  expect(asked.slice(2)).toEqual([
    [2, 1, '茶'],
    [1, 0, '酒'],
    [1, 0, '酒'],
  ]);
});

test('answers to superseded requests are dropped, failures too', async () => {
  const { store, answer, refuse } = makeList();
  void store.reset('茶');
  await answer(['a'], 2);
  void store.loadMore();
  void store.reset('酒');
  await answer(['late'], 3, 1);
  expect(store).toMatchObject({ rows: ['a'], state: 'loading' });
  await answer(['x']);
  expect(store.rows).toEqual(['x']);

  void store.refresh();
  store.clear();
  await refuse();
  expect(store).toMatchObject({ rows: [], state: 'loading', hasMore: true });
  expect(toast).not.toHaveBeenCalled();
});
