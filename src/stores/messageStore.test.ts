/*
 * Checks the paging of a message feed and that its contents go when the session ends, using a
 * server whose pages hold 20, 7 and 0 messages.
 */
import { appStore } from '~/core/appStore';
import { fakeServer, reply } from '~/http/fakeServer';
import { MessageFeed, MessageStore } from './messageStore';

const pages = [20, 7, 0];
const serve = () =>
  fakeServer(({ query }) => {
    const page = Number(new URLSearchParams(query).get('page'));
    // The unread number falls with the page, 3, 2, 1, which shows whose answer the feed reports.
    return reply({ list: Array.from({ length: pages[page - 1] ?? 0 }, () => ({ title: '通知' })), unread_num: 4 - page });
  });

test('a short page does not end the messages, an empty one does; each tells the unread ones', async () => {
  const sent = serve();
  const feed = new MessageFeed(1);
  await feed.refresh();
  expect(feed.unread_num).toBe(3);
  // Pages 2 and 3 are loaded; the third call finds hasMore false and sends nothing.
  for (const _ of pages) await feed.loadMore();
  expect(feed).toMatchObject({ hasMore: false, unread_num: 1 });
  expect(feed.rows).toHaveLength(27);
  expect(sent).toHaveLength(3);
});

test('the next user does not see the messages of the last one', async () => {
  appStore.saveToken('first');
  serve();
  const { sys } = new MessageStore();
  await sys.refresh();
  // This refresh is still under way when the token goes, so its answer must not bring rows back.
  const late = sys.refresh();
  appStore.clearLocal();
  await late;
  expect(sys).toMatchObject({ rows: [], unread_num: 0, state: 'loading' });
});
