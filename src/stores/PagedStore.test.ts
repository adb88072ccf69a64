/*
 * Pins down how PagedStore loads, refreshes, renews and empties a paged list. makeList gives the
 * store a request function whose promises stay open until the test answers or refuses them, so a
 * test decides in which order overlapping requests end. Most checks compare the log of what was
 * asked (page, rows held, query) with the rows and state that the store then shows. Failures are
 * counted through a mocked toast that the tests share.
 */
import { Toast } from '~/feedback/Toast';
import { type Page, PagedStore } from './PagedStore';

const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();
// The mock is shared, so without this the calls of an earlier test would count in later ones.
beforeEach(() => toast.mockClear());

/** A list whose requests wait for the test to answer them. */
function makeList(keyOf?: (row: string) => unknown) {
  const asked: [page: number, held: number, query?: string][] = [];
  // Answered requests stay in here, so a request's index is its place in the order of asking, from
  // 0, for the whole test.
  const waiting: { resolve: (page: Page<string, number>) => void; reject: (error: object) => void }[] = [];
  const ask = (page: number, held: number, query?: string) => {
    asked.push([page, held, query]);
    return new Promise<Page<string, number>>((resolve, reject) => waiting.push({ resolve, reject }));
  };
  const store = new PagedStore(1, ask, undefined, keyOf);
  // setImmediate fires after the pending promise callbacks, so by then the store has taken the
  // answer in and may have asked for the next page.
  const settled = () => new Promise(setImmediate);
  // Goes to the newest request unless an index names an older one. Leaving next out means that the
  // server has no further page.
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
  // Nothing was opened yet, so this sends no request: the first entry in the log is the reset's.
  // The loadMore after the reset is dropped as well, because page 1 is still out.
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
  // Although hasMore is false, the cursor 3 that came with the empty page was kept, and this call
  // asks for it.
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
  // The failure left the cursor where it was, so page 2 is asked for a second time.
  void store.loadMore();
  expect(asked.map(([page]) => page)).toEqual([1, 2, 2]);
});

test('after a failed refresh the list goes on where it was; a failed new query drops the rows and is asked again', async () => {
  const { store, asked, answer, refuse } = makeList();
  void store.reset('茶');
  await answer(['a'], 2);
  void store.refresh();
  await refuse();
  void store.loadMore();
  await answer(['b'], 3);
  void store.reset('酒');
  await refuse();
  expect(store.rows).toEqual([]);
  void store.loadMore();
  await refuse();
  // Back at the query that once had rows.
  void store.reset('茶');
  await refuse();
  void store.loadMore();
  await answer(['a'], 2);
  expect(store.rows).toEqual(['a']);
  // The two entries cut off are the first load and the failed refresh, both page 1 of 茶. The next
  // one asks for page 2 with one row held, which shows that the refresh lost neither rows nor
  // cursor.
  expect(asked.slice(2)).toEqual([
    [2, 1, '茶'],
    [1, 0, '酒'],
    [1, 0, '酒'],
    [1, 0, '茶'],
    [1, 0, '茶'],
  ]);
});

test('answers to superseded requests are dropped, failures too', async () => {
  const { store, answer, refuse } = makeList();
  void store.reset('茶');
  await answer(['a'], 2);
  void store.loadMore();
  void store.reset('酒');
  // Index 1 is the loadMore that the new query overtook; index 2, the query itself, is still open.
  // The old row stays on show until that one is answered.
  await answer(['late'], 3, 1);
  expect(store).toMatchObject({ rows: ['a'], state: 'loading' });
  await answer(['x']);
  expect(store.rows).toEqual(['x']);

  void store.refresh();
  // Emptying the list also disowns the refresh on its way, so its refusal neither changes the
  // state nor raises a toast.
  store.clear();
  await refuse();
  expect(store).toMatchObject({ rows: [], state: 'loading', hasMore: true });
  expect(toast).not.toHaveBeenCalled();
});

describe('a renewal', () => {
  /** Two pages are held, a third one is there. */
  async function makeHeld(keyOf?: (row: string) => unknown) {
    const list = makeList(keyOf);
    void list.store.reset('茶');
    await list.answer(['a', 'b'], 2);
    void list.store.loadMore();
    await list.answer(['c', 'd'], 3);
    // Emptied in place, because the store's request function goes on pushing to this same array.
    // The list of open requests isn't cut, so a test's first own request has index 2.
    list.asked.length = 0;
    return list;
  }

  test('replaces all pages held at once, and the list goes on behind them', async () => {
    const { store, asked, answer } = await makeHeld();
    void store.renew();
    await answer(['b', 'c'], 2);
    // Page 1 has been renewed, but the old rows stay until page 2 is there too, so the list never
    // shrinks in between.
    expect(store.rows).toEqual(['a', 'b', 'c', 'd']);
    await answer(['d', 'e'], 3);
    expect(store).toMatchObject({ rows: ['b', 'c', 'd', 'e'], state: 'ready', query: '茶' });
    void store.loadMore();
    await answer(['f']);
    expect(store).toMatchObject({ rows: ['b', 'c', 'd', 'e', 'f'], hasMore: false });
    expect(asked).toEqual([
      [1, 0, '茶'],
      [2, 2, '茶'],
      [3, 4, '茶'],
    ]);
  });

  test('ends where the list has become shorter', async () => {
    const { store, asked, answer } = await makeHeld();
    void store.renew();
    await answer(['a']);
    expect(store).toMatchObject({ rows: ['a'], hasMore: false });
    // Two pages were held, yet the first answer names no next one, so page 2 isn't asked for.
    expect(asked).toHaveLength(1);
  });

  test('that fails keeps the rows; the next page is asked for only together with the old ones', async () => {
    const { store, asked, answer, refuse } = await makeHeld();
    void store.renew();
    await answer(['x'], 2);
    await refuse();
    expect(store).toMatchObject({ rows: ['a', 'b', 'c', 'd'], state: 'failed' });
    expect(toast).toHaveBeenCalledTimes(1);
    asked.length = 0;
    // One call sets off three requests: the two held pages again, then page 3. Appending page 3 to
    // the old rows could leave gaps or repeats, since the list on the server may have moved.
    void store.loadMore();
    await answer(['b', 'c'], 2);
    await answer(['d', 'e'], 3);
    await answer(['f']);
    expect(asked.map(([page]) => page)).toEqual([1, 2, 3]);
    expect(store.rows).toEqual(['b', 'c', 'd', 'e', 'f']);
  });

  test.each<[string, (store: ReturnType<typeof makeList>['store']) => void]>([
    [
      'before it',
      store => {
        void store.loadMore();
        void store.renew();
      },
    ],
    [
      'during it',
      store => {
        void store.renew();
        void store.loadMore();
        void store.loadMore();
      },
    ],
    [
      'before the first of two',
      store => {
        void store.loadMore();
        void store.renew();
        void store.renew();
      },
    ],
  ])('brings the next page too when the user came to the end %s', async (_, act) => {
    const { store, answer } = await makeHeld();
    // Each case ends with the same three answers: two for the held pages and one for the page that
    // loadMore wanted. In the first and third, the page 3 request sent before the renewal is never
    // answered, as answer() takes the newest.
    act(store);
    await answer(['b', 'c'], 2);
    await answer(['d', 'e'], 3);
    await answer(['f', 'g'], 4);
    expect(store).toMatchObject({ rows: ['b', 'c', 'd', 'e', 'f', 'g'], state: 'ready' });
  });

  test('gives way to a newer query, and asks that one when it is on its way or has failed', async () => {
    const { store, asked, answer, refuse } = await makeHeld();
    void store.renew();
    void store.reset('酒');
    // Index 2 is the renewal and 3 the reset that overtook it. The renewal below becomes 4 and
    // repeats the reset's query, so the answer to 3 is dropped in turn.
    await answer(['late'], 2, 2);
    expect(store.rows).toEqual(['a', 'b', 'c', 'd']);
    void store.renew();
    await answer(['older'], 2, 3);
    expect(store.rows).toEqual(['a', 'b', 'c', 'd']);
    await refuse();
    void store.renew();
    await answer(['x']);
    expect(store).toMatchObject({ rows: ['x'], query: '酒' });
    // The entry cut off is the first renewal, still for 茶. The three left are the reset, the
    // renewal that replaced it and the one after the refusal.
    expect(asked.slice(1)).toEqual(Array(3).fill([1, 0, '酒']));
  });

  test('asks nothing of a list that nobody has opened or that was emptied', async () => {
    const { store, asked } = await makeHeld();
    store.clear();
    void store.renew();
    expect(asked).toEqual([]);
    const unopened = makeList();
    void unopened.store.renew();
    expect(unopened.asked).toEqual([]);
  });

  test('does not bring back what was removed while it was on its way', async () => {
    const { store, answer } = await makeHeld();
    void store.renew();
    // The removal happens while page 1 is out, and the answer still holds b. The store has to
    // apply the removal to the renewed rows as well, or b would return.
    store.edit(rows => rows.filter(row => row !== 'b'));
    await answer(['a', 'b'], 2);
    await answer(['c', 'd']);
    expect(store.rows).toEqual(['a', 'c', 'd']);
  });

  test('and later pages leave out rows already held, and go on when a page holds no others', async () => {
    const { store, answer } = await makeHeld(row => row);
    void store.loadMore();
    // Both rows are held already, so the store asks for page 4 unprompted, and the next answer
    // goes to that request.
    await answer(['c', 'd'], 4);
    expect(store).toMatchObject({ rows: ['a', 'b', 'c', 'd'], state: 'more' });
    await answer(['d', 'e'], 5);
    expect(store.rows).toEqual(['a', 'b', 'c', 'd', 'e']);
    void store.renew();
    await answer(['a', 'b'], 2);
    // Rows are compared within the renewal too: b came with its first page and isn't added twice.
    await answer(['b', 'c']);
    expect(store.rows).toEqual(['a', 'b', 'c']);
  });
});

test('counts rows that came again among those held, and ends where the server begins anew', async () => {
  const { store, asked, answer } = makeList(row => row);
  void store.reset('');
  await answer(['a', 'b'], 2);
  void store.loadMore();
  await answer(['b', 'c'], 3);
  void store.loadMore();
  // The answers go to pages 3 to 6. None brings a new row, so the store asks on by itself until
  // the fourth in a row; then it stops, though a cursor of 7 was given.
  for (let page = 4; page <= 7; page++) await answer(['a', 'b'], page);
  // Held counts the rows received, not those shown: after a, b and b, c it is 4, while the list
  // has three rows.
  expect(asked.map(([, held]) => held)).toEqual([0, 2, 4, 6, 8, 10]);
  expect(store).toMatchObject({ rows: ['a', 'b', 'c'], hasMore: false });
});

test('tells rows by their id unless it is told otherwise, and keeps those without one', async () => {
  const pages = [
    [{ id: 1 }, { name: 'x' }],
    [{ id: 1 }, { name: 'x' }, { id: 2 }],
  ];
  const store = new PagedStore(1, async page => ({ rows: pages[page - 1] ?? [], next: page + 1 }));
  // refresh also opens a list that was never reset, where loadMore and renew ask for nothing.
  await store.refresh();
  await store.loadMore();
  // The second { id: 1 } is left out, but both { name: 'x' } rows stay, as there is no id to
  // compare them by.
  expect(store.rows).toEqual([{ id: 1 }, { name: 'x' }, { name: 'x' }, { id: 2 }]);
});
