/*
 * Drives `doSearchThink` against a fake server: one test releases the answers by hand and out of
 * order, the other lets the request fail.
 */
import { fakeServer, reply } from '~/http/fakeServer';
import { SearchPageStore } from './SearchPageStore';

test('only the answer to the newest text shows, and an emptied field asks nothing', async () => {
  // Holds the release of each answer by its keyword, so the test decides which one arrives first.
  const answers: Record<string, () => void> = {};
  const sent = fakeServer(({ query }) => {
    const word = new URLSearchParams(query).get('keywords') ?? '';
    return new Promise(resolve => {
      answers[word] = () => resolve(reply([`${word}叶`]));
    });
  });
  const store = new SearchPageStore();
  const [first, second] = [store.doSearchThink('绿'), store.doSearchThink('绿茶')];
  // Lets both requests reach the fake server. Before that `answers` is empty, the optional call
  // would do nothing and the await after it would never end.
  await new Promise(setImmediate);
  answers.绿茶?.();
  await second;
  answers.绿?.();
  await first;
  expect(store.thinkData).toEqual({ list: ['绿茶叶'], wordKey: '绿茶' });

  const late = store.doSearchThink('红茶');
  await new Promise(setImmediate);
  await store.doSearchThink('');
  answers.红茶?.();
  await late;
  expect(store.thinkData).toEqual({ list: [], wordKey: '' });
  // One request each for 绿, 绿茶 and 红茶; the empty text adds none.
  expect(sent).toHaveLength(3);
});

test('a failed request leaves the words before', async () => {
  fakeServer(() => ({ status: 500 }));
  const store = new SearchPageStore();
  const { thinkData } = store;
  await store.doSearchThink('茶');
  expect(store.thinkData).toEqual(thinkData);
});
