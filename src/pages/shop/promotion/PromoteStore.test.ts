/*
 * Checks how PromoteStore shares filters between its tabs, retries a failed tab and deletes a
 * task. The real store and its paged lists run against spies on promoteService, so the assertions
 * look at the queries sent and the rows left.
 */
import { PromoteStore } from './PromoteStore';
import { type PromoteTask, promoteService } from './promoteService';

jest.mock('~/feedback/Toast', () => ({ Toast: { errorHandle: jest.fn() } }));

/**
 * Waits on a real timer, which lets the promise chains of the mocked calls finish first.
 */
const settled = () => new Promise(resolve => setTimeout(resolve, 5));
const page = (...ids: number[]) => ({ list: ids.map(id => ({ id }) as PromoteTask), total_count: ids.length });
const asked = jest.spyOn(promoteService, 'getPromoteList');
const last = () => asked.mock.calls.at(-1)?.[0];

async function openStore() {
  jest.spyOn(promoteService, 'getLevleList').mockResolvedValue([{ name: '金牌会员', id: 8 }]);
  // Rows tell which tab they came from: publish_status 1 yields ids 10 and 11, and 2 yields 20 and
  // 21.
  asked.mockReset().mockImplementation(async ({ publish_status }) => page(publish_status * 10, publish_status * 10 + 1));
  const store = new PromoteStore();
  store.open();
  await settled();
  return store;
}

test('the filters hold for all tabs: one that was asked with others is asked again when it is shown', async () => {
  const store = await openStore();
  expect(last()).toEqual({ status: -1, publish_status: 1, level_id: -1, keyword: '', page: 1 });
  store.updateTabIndex(1);
  await settled();
  store.filter({ checkedStatus: '已停用任务', checkedLevel: '金牌会员' });
  await settled();
  expect(last()).toEqual({ status: 0, publish_status: 2, level_id: 8, keyword: '', page: 1 });

  store.updateTabIndex(0);
  expect(store.list.rows).toEqual([]);
  await settled();
  expect(last()).toMatchObject({ status: 0, publish_status: 1 });
  store.updateTabIndex(1);
  await settled();
  // The four are the opening, the second tab, the filter change and the return to the first tab.
  // Going back to the second tab adds none, as its list was already asked with these filters.
  expect(asked).toHaveBeenCalledTimes(4);
});

test('a tab whose first load failed is asked again', async () => {
  const store = await openStore();
  asked.mockRejectedValueOnce({ message: '失败' });
  store.updateTabIndex(2);
  await settled();
  expect(store.list.state).toBe('failed');
  store.updateTabIndex(0);
  store.updateTabIndex(2);
  await settled();
  expect(store.list.rows).toHaveLength(2);
});

test('a deletion takes away its own task only, even when the list has changed meanwhile', async () => {
  const store = await openStore();
  const remove = jest.spyOn(promoteService, 'deleteTask').mockImplementation(async () => {
    // The list changes while the deletion is under way, and the reload after it fails. The rows
    // must then come from the refresh and not from a copy saved earlier.
    asked.mockResolvedValue(page(5, 11));
    await store.list.refresh();
    asked.mockRejectedValue({ message: '失败' });
  });
  await store.delPromoteTask(10);
  expect(store.list.rows.map(({ id }) => id)).toEqual([5, 11]);

  remove.mockRejectedValue({ message: '任务已被领取，无法删除' });
  await store.delPromoteTask(5);
  expect(store.list.rows).toHaveLength(2);
});
