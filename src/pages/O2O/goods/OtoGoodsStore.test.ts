/*
 * Runs the goods store and the timed sale against a fake server that picks its answer by the last
 * part of the path. Before each test the table of answers and the log of asked names are made
 * anew, so a test replaces just the answers it needs, before a load or between two. The cases
 * cover what a visitor's page asks for, which failed loads close the page, and how a group-buy
 * moves on when its countdown ends.
 */
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { LuckyState } from './activityState';
import { OtoGoodsStore } from './OtoGoodsStore';
import { TimedSale } from './TimedSale';

const screen = { isOnTop: jest.fn(() => true), close: jest.fn() };
/**
 * Waits 20 ms of real time, so that requests nobody awaits, such as those begun by open(), can
 * finish before the expectations.
 */
const settle = () => new Promise(done => setTimeout(done, 20));

/**
 * A class of its own, so that instanceof tells a refusal from data: it becomes the response body
 * as it is, while data goes through reply.
 */
class Refusal {
  readonly message = '稍后再试';
  constructor(readonly code: number) {}
}
const refusal = (code: number) => new Refusal(code);

let answers: Record<string, (query: URLSearchParams) => unknown>;
let asked: string[];

beforeEach(() => {
  jest.clearAllMocks();
  // clearAllMocks forgets calls but keeps return values, so a false left by an earlier test has to
  // be set back.
  screen.isOnTop.mockReturnValue(true);
  jest.spyOn(Toast, 'errorHandle').mockImplementation(() => undefined as never);
  asked = [];
  answers = { detail: () => ({ id: 7, title: '虾', task_id: 0 }) };
  fakeServer(async ({ url, query }) => {
    const name = url.split('/').pop() ?? '';
    asked.push(name);
    // A name without an entry is refused with 500, so an empty table refuses everything.
    const answer = answers[name]?.(new URLSearchParams(query)) ?? refusal(500);
    return answer instanceof Refusal ? { body: answer } : reply(answer);
  });
});

test('a visitor is asked for no session', async () => {
  new OtoGoodsStore(7, screen).open();
  await settle();
  expect(asked).toEqual(expect.arrayContaining(['detail', 'recommend-list', 'integral']));
  expect(asked).not.toContain('check-token');
  expect(asked).not.toContain('vp');
});

test.each([
  ['a first load fails', false, true, 422, 1],
  ['it fails below another screen', false, false, 422, 0],
  ['a later load fails', true, true, 422, 0],
  ['the goods are gone', true, true, 4004, 1],
  ['the goods are gone below another screen', true, false, 4004, 0],
])('when %s, the page closes or stays', async (_, isLoaded, isOnTop, code, times) => {
  const store = new OtoGoodsStore(7, screen);
  // Loads with the default answer first, so that goods are on show when the refusal comes.
  if (isLoaded) await store.load();
  answers.detail = () => refusal(code);
  screen.isOnTop.mockReturnValue(isOnTop);
  await store.load();
  expect(store.goods?.title).toBe(isLoaded ? '虾' : undefined);
  expect(screen.close).toHaveBeenCalledTimes(times);
});

test('a group-buy whose countdown ends loads its goods and its participants from the first page on', async () => {
  const now = Date.now() / 1000;
  // Both answers below read this when asked, so changing it moves the server on without replacing
  // them.
  let process_status = 1;
  answers.detail = () => ({
    id: 7,
    publish_start_at: now + (process_status === 1 ? 50 : -50),
    publish_end_at: now + 100,
    lucky_info: { process_status, group_num_total: '10', pay_num: '2' },
  });
  const pages: (string | null)[] = [];
  answers['lucky-users'] = query => {
    pages.push(query.get('page'));
    return process_status === 1 ? { list: [], total_count: 0 } : { list: [{ avatar: 'a' }, { avatar: 'b' }], total_count: '2' };
  };
  const store = new OtoGoodsStore(7, screen);
  const sale = new TimedSale(store);
  await store.load();
  if (store.goods) sale.follow(store.goods);
  await settle();
  expect(sale.state).toBe(LuckyState.before);

  process_status = 2;
  await sale.changed(LuckyState.changing);
  if (store.goods) sale.follow(store.goods);
  await settle();
  expect(sale.state).toBe(LuckyState.running);
  expect(sale.participants.rows).toHaveLength(2);
  // The second request asks for page 1 again, not for page 2.
  expect(pages).toEqual(['1', '1']);

  // Without an answer the old record's times tell the state.
  answers = {};
  screen.isOnTop.mockReturnValue(false);
  await sale.changed(LuckyState.changing);
  expect(sale.state).toBe(LuckyState.running);
});
