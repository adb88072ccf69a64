import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { MessageFeed, MessageStore } from './messageStore';

const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();
const messages = (count: number) => Array.from({ length: count }, (_, index) => ({ title: String(index) }));
const pageOf = ({ query }: { query: string }) => Number(new URLSearchParams(query).get('page'));
const lengths = [20, 20, 7, 0];
const serve = () => fakeServer(request => reply({ list: messages(lengths[pageOf(request) - 1] ?? 0), unread_num: 0 }));

test('pages to the end, and again after reopening', async () => {
  const sent = serve();
  const feed = new MessageFeed(1);
  for (const _ of [1, 2]) {
    await feed.reload();
    for (let turn = 0; turn < 5; turn++) {
      const loading = feed.loadMore();
      if (turn < 3) expect(feed.showFoot).toBe(2);
      await loading;
    }
    expect(feed.list).toHaveLength(47);
    expect(feed.showFoot).toBe(1);
  }
  expect(sent.map(pageOf)).toEqual([1, 2, 3, 4, 1, 2, 3, 4]);
});

test('a failed page is shown and asked again; a failed reload keeps the place', async () => {
  serve();
  const feed = new MessageFeed(1);
  await feed.reload();
  fakeServer(() => ({ body: { code: 500, message: '忙' } }));
  await feed.loadMore();
  await feed.reload();
  expect(toast).toHaveBeenCalledTimes(2);
  expect(feed).toMatchObject({ page: 1, showFoot: 0, state: 'failed' });
  expect(feed.list).toHaveLength(20);
  const sent = serve();
  await feed.reload();
  await feed.loadMore();
  expect(sent.map(pageOf)).toEqual([1, 2]);
});

test('a page that arrives after a reload is dropped', async () => {
  serve();
  const feed = new MessageFeed(2);
  await feed.reload();
  let answerLate = () => {};
  fakeServer(request =>
    pageOf(request) === 1
      ? reply({ list: messages(20), unread_num: 3 })
      : new Promise(resolve => (answerLate = () => resolve(reply({ list: messages(20), unread_num: 9 })))),
  );
  const late = feed.loadMore();
  await new Promise(setImmediate);
  await feed.reload();
  answerLate();
  await late;
  expect(feed).toMatchObject({ page: 1, showFoot: 0, unread_num: 3 });
  expect(feed.list).toHaveLength(20);
});

test('the next user does not see the messages of the last one', async () => {
  appStore.saveToken('first');
  serve();
  const { sys } = new MessageStore();
  await sys.reload();
  const late = sys.reload();
  appStore.clearLocal();
  await late;
  expect(sys).toMatchObject({ list: [], state: 'loading' });
});
