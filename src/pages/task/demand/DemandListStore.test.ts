/*
 * Checks the task service, the list store and the tab titles, mostly against a fake server that
 * pages through generated tasks. The cases cover which server is called, how statuses follow one
 * another within a tab, and when ticks survive a reload. One case replaces the service by promises
 * resolved by hand, to control the order of the answers.
 */
import { fakeServer, reply } from '~/http/fakeServer';
import { shopStore } from '~/stores/shopStore';
import { DemandListStore } from './DemandListStore';
import { demandCountStore } from './demandCountStore';
import { demandKinds, tabTitle } from './demandKinds';
import { type DemandTask, type DemandTaskSummary, taskOrderService } from './taskOrderService';

/** Answers lists of these lengths by status. */
function serve(counts: Record<string, number>) {
  return fakeServer(({ query }) => {
    const form = new URLSearchParams(query);
    const [status, page, size] = ['status', 'page', 'page_size'].map(name => Number(form.get(name)));
    // Ids follow from the status: three tasks of status 20 get 20000, 20001 and 20002, which the
    // tick test relies on.
    const all = Array.from({ length: counts[String(status)] ?? 0 }, (_, index) => ({
      id: Number(status) * 1000 + index,
      status: String(status),
    }));
    // Page 2 with size 10 starts at index 10; past the end the slice is empty.
    const start = ((page ?? 1) - 1) * (size ?? 0);
    return reply({ list: all.slice(start, start + (size ?? 0)), page: { total_count: all.length }, summary: { wait_pay_count: '3' } });
  });
}

/**
 * Gives pending answers and the store updates after them time to finish.
 */
const settled = () => new Promise(resolve => setTimeout(resolve, 10));

// The flag lives in a shared store and would otherwise leak into the next test.
afterEach(() => shopStore.changeShopTask(false));

test('calls go to the merchant server only while the tasks were opened from the dashboard', async () => {
  const sent = serve({});
  await taskOrderService.demandTaskList({ status: 20, page: 1, page_size: 20 });
  shopStore.changeShopTask(true);
  // Only the request matters here, so a rejected answer is ignored.
  await taskOrderService.demandProcess({ ids: [7], status: 1 }).catch(() => {});
  const [first, second] = sent.map(({ url }) => new URL(url));
  expect(first?.pathname).toBe('/o2oadmin/api/task-order/list');
  expect(second?.pathname).toBe('/api/task-order/process');
  expect(second?.port).not.toBe(first?.port);
  // Decoded first, so the brackets match even if they were sent percent-encoded.
  expect(decodeURIComponent(String(sent[1]?.body))).toContain('ids[0]=7');
});

test('unpaid rewards come before those under review, page by page', async () => {
  serve({ 21: 12, 22: 11 });
  const store = new DemandListStore('platform');
  store.choose(2);
  await settled();
  const list = store.lists[2];
  const shown = () => list?.rows.map(({ status }) => status).join();
  expect(shown()).toBe(Array(10).fill(21).join());
  await list?.loadMore();
  // The second page brings the last 2 of status 21, which completes its 12, so the same call goes
  // on with 10 of status 22: 10 + 2 + 10 = 22.
  expect(list?.rows).toHaveLength(22);
  await list?.loadMore();
  expect(shown()).toBe([...Array(12).fill(21), ...Array(11).fill(22)].join());
  expect(list?.hasMore).toBe(false);
  // The summary's text "3" arrives as a number.
  expect(demandCountStore.status_21).toBe(3);
});

test.each([
  ['own', false],
  ['platform', true],
] as const)('a reload forgets the ticks of %s tasks, and goes on choosing: %s', async (kind, staysManaging) => {
  serve({ 20: 3 });
  const store = new DemandListStore(kind);
  store.choose(0);
  await settled();
  store.toggleManaging();
  // With 0, 1 and 2 of three rows ticked the check is still false; the third tick makes it true.
  for (const id of [20000, 20001, 20002]) {
    expect(store.isAllTicked).toBe(false);
    store.toggle(id);
  }
  expect(store.isAllTicked).toBe(true);
  store.refresh();
  await settled();
  // Ticks go for both kinds, but only "own" leaves managing, as `reloadEndsManaging` decides.
  expect(store).toMatchObject({ selection: [], isManaging: staysManaging });
});

test('an older answer leaves the choice alone', async () => {
  const answers: (() => void)[] = [];
  const page = { list: [{ id: 1, status: 20 }] as DemandTask[], total_count: 1, summary: {} as DemandTaskSummary };
  jest.spyOn(taskOrderService, 'demandTaskList').mockImplementation(() => new Promise(resolve => answers.push(() => resolve(page))));
  const store = new DemandListStore('own');
  store.choose(0);
  // Leaves two requests open: `answers[0]` from `choose` and `answers[1]` from this reload.
  store.refresh();
  answers[1]?.();
  await settled();
  store.toggleManaging();
  store.toggle(1);
  // The overtaken first request answers last; as it isn't the newest, it must not clear the tick
  // made meanwhile.
  answers[0]?.();
  await settled();
  expect(store).toMatchObject({ selection: [1], isManaging: true });
  jest.restoreAllMocks();
});

test('tabs tell their counts', () => {
  const [toConfirm, , inReview] = demandKinds.platform.tabs;
  // A count of 0 shows no brackets and 100 is capped at 99+, whereas the tab under review shows
  // 150 in full.
  expect([0, 5, 100].map(count => toConfirm && tabTitle(toConfirm, count))).toEqual(['待确认', '待确认(5)', '待确认(99+)']);
  expect(inReview && tabTitle(inReview, 150)).toBe('待审核(150)');
});
