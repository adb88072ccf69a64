/*
 * Runs the search, home and materials stores against a fake server and checks what they keep and
 * what they ask for. The cases cover a history shared through storage, answers that arrive out of
 * order, and lists that grow page by page or by cursor.
 */
import { fakeServer, reply } from '~/http/fakeServer';
import { HomeStore } from './homeStore';
import { SearchStore } from './searchStore';
import { SucaiStore } from './sucaiStore';

const goods = (...ids: string[]) => ids.map(item_id => ({ item_id }));

describe('the affiliate search', () => {
  it('keeps its history newest first, without repeats, until cleared', async () => {
    const store = new SearchStore();
    for (const word of ['茶', '米', '茶']) await store.appendHistory(word);
    expect(store.historyRecord).toEqual(['茶', '米']);
    // A second store stands for a later start: it knows the words only from storage.
    const later = new SearchStore();
    await later.getHistory();
    expect(later.historyRecord).toEqual(['茶', '米']);
    await later.clearHistory();
    // The first store still had the old words in memory. That only the new one is left shows that
    // appending starts from what is stored.
    await store.appendHistory('盐');
    expect(store.historyRecord).toEqual(['盐']);
  });

  it('shows the suggestions for the text that stands in the field', async () => {
    const store = new SearchStore();
    const answers: Record<string, (words: string[]) => void> = {};
    // Each answer is held back under its keywords, so the test decides which request finishes
    // first.
    const sent = fakeServer(
      ({ query }) => new Promise(resolve => (answers[new URLSearchParams(query).get('keywords') ?? ''] = words => resolve(reply(words)))),
    );
    const early = store.getGuessWord('a');
    const late = store.getGuessWord('ab');
    // Both requests must have reached the server before their answers can be released.
    await new Promise(setImmediate);
    answers.ab?.(['abc']);
    await late;
    // The answer for the older text comes last and must not replace the suggestions for 'ab'.
    answers.a?.(['aaa']);
    await early;
    expect(store.searchGuess).toEqual(['abc']);
    await store.getGuessWord('  ');
    expect(store.searchGuess).toEqual([]);
    // Still two: blank text empties the suggestions without a request.
    expect(sent).toHaveLength(2);
  });

  it('replaces the goods with page 1 and appends the next', async () => {
    const store = new SearchStore();
    const pages = [goods('1'), goods('2'), goods('3')];
    // Answers go by order of request, not by page_no, so the second request for page 1 gets goods
    // 3.
    fakeServer(() => reply(pages.shift()));
    await store.loadGoodsList({ page_no: 1 });
    await store.loadGoodsList({ page_no: 2 });
    expect(store.goodslist).toEqual(goods('1', '2'));
    await store.loadGoodsList({ page_no: 1 });
    expect(store.goodslist).toEqual(goods('3'));
  });
});

it('pages the selection of the home', async () => {
  const store = new HomeStore();
  const sent = fakeServer(() => reply(goods('1')));
  await store.addTodaySelect();
  await store.addTodaySelect();
  expect(sent.map(({ query }) => new URLSearchParams(query).get('page_no'))).toEqual(['1', '2']);
  expect(store.todaySelect).toHaveLength(2);
});

it('follows the cursor of the materials', async () => {
  const store = new SucaiStore();
  const sent = fakeServer(() => reply({ advise_list: [{ name: 'm' }], min_id: 77 }));
  await store.loadHotList();
  await store.loadHotList();
  // The first request starts at 1; the second sends back the min_id of the answer before it.
  expect(sent.map(({ query }) => new URLSearchParams(query).get('min_id'))).toEqual(['1', '77']);
  expect(store.hotlist).toHaveLength(2);
});
