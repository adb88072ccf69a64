/*
 * Tests the paging of `LedgerStore` with a loader that cuts its pages out of a list of equal rows.
 * `look` sums up the state after each step in a short text, so a whole run of presses is compared
 * at once.
 */
import { LedgerStore } from './LedgerStore';

const entry = { time: '', name: '', type: '', number: 1 };

const ledgerOf = (count: number) =>
  new LedgerStore(async (size, page) => ({
    list: Array(count)
      .fill(entry)
      .slice((page - 1) * size, page * size),
    page_count: Math.ceil(count / size),
    active_number: count,
  }));

const look = ({ rows, showMore, showClose }: LedgerStore) => `${rows.length}${showMore ? ' more' : ''}${showClose ? ' close' : ''}`;

test.each([
  [0, ['0']],
  [5, ['5']],
  [7, ['5 more', '7 close', '5 more']],
  [25, ['5 more', '10 more', '20 more', '25 close', '5 more']],
])('%i rows open ten at a time and close again', async (count, looks) => {
  const ledger = ledgerOf(count);
  const seen: string[] = [];
  for (const _ of looks) {
    // The first step is `close`, as it loads the closed list. Then `more` follows until
    // `showClose` is set: 25 rows give 5, 10, 20, 25 and 5 again.
    await (seen.length === 0 || ledger.showClose ? ledger.close() : ledger.more());
    seen.push(look(ledger));
  }
  expect(seen).toEqual(looks);
});

test('two quick presses load one page, and a failure leaves the total unknown', async () => {
  const ledger = ledgerOf(25);
  await ledger.close();
  // `isLoading` is set before the first await, so the second call returns at once.
  await Promise.all([ledger.more(), ledger.more()]);
  expect(ledger.rows).toHaveLength(10);

  const broken = new LedgerStore(() => Promise.reject(new Error('late')));
  await broken.close();
  expect(broken).toMatchObject({ total: undefined, isLoading: false });
});
