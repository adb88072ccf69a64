/*
 * Checks that a new filter clears the rows of the one before, even if its request fails.
 */
import { Toast } from '~/feedback/Toast';
import { FollowedLists } from './FollowedLists';

jest.spyOn(Toast, 'errorHandle').mockImplementation();

test('orders of one filter never stand under another, also when its answer fails', async () => {
  const load = jest.fn(async () => ({ rows: [{ id: 1 }], total_count: 1 }));
  const store = new FollowedLists<{ id: number }, string>(1, load, 'RefreshOrderList');
  store.ask(['hot']);
  // setImmediate fires after the pending promise callbacks, so the mocked answer has arrived by
  // then.
  await new Promise(setImmediate);
  expect(store.lists[0]?.rows).toHaveLength(1);
  load.mockRejectedValueOnce({ message: '忙' });
  store.ask(['lucky']);
  await new Promise(setImmediate);
  expect(store.lists[0]).toMatchObject({ rows: [], state: 'failed' });
});
