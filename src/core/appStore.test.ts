/*
 * Exercises the store's own methods on fresh instances, then saves and restores instances through
 * `hydrate`. Saving happens in the background, so a case changes a field, waits with `settle` and
 * only then looks at storage. State lies under the key given to `hydrate`, but the session lies
 * under the one secure key `token`, whichever store wrote it, so cases that leave a session behind
 * sign out at their end.
 */
import { keyValue } from '~/host/keyValue';
import { secureStore } from '~/host/secureStore';
import { AppStore, hydrate } from './appStore';
import type { TabPageConfig } from './appTypes';

/**
 * Builds new objects on every call, so two equal pages match by content and not by identity.
 */
const page = (over: Partial<TabPageConfig> = {}): TabPageConfig => ({
  headComponent: [],
  bodyComponent: [],
  business_id: 1,
  page_name: 'Template',
  headColor: { colors: [['#fff', '#fff', '#fff']], status_bar: ['black'], index: 0, headerHeight: '300', bannerColor: false },
  ...over,
});

/**
 * A zero timeout runs after the promise callbacks already queued, which gives a pending save time
 * to finish.
 */
const settle = () => new Promise(resolve => setTimeout(resolve, 0));
/**
 * A key without a value reads as null instead of failing in the parser.
 */
const stored = async (key: string) => JSON.parse((await keyValue.get(key)) ?? 'null');

describe('the search histories', () => {
  // The repeated "a" moves to the front instead of appearing twice. Eleven words, 0 to 10, push
  // out "word 0".
  it('list the newest word first, each word once, ten at most', () => {
    const store = new AppStore();
    for (const word of ['a', 'b', 'a']) store.addSearchRecord(word);
    expect(store.hisSearchKeys).toEqual(['a', 'b']);
    for (let i = 0; i < 11; i++) store.appendHistory(`word ${i}`);
    expect(store.historyRecord).toHaveLength(10);
    expect(store.historyRecord[0]).toBe('word 10');
  });
});

// Each choice finds a list of one, which gives way, so the list stays at one entry.
it('remembers only the last chosen city', () => {
  const store = new AppStore();
  for (const id of [1, 2, 3]) store.selectCity({ id, name: `city ${id}` });
  expect(store.hisPositionKey).toEqual([{ id: 3, name: 'city 3', type: 'location' }]);
});

describe('a saved tab page', () => {
  it('keeps its render key while only the banner slide differs', () => {
    // A fixed clock tells a kept render key, 1000, from a new one, 2000.
    const now = jest.spyOn(Date, 'now').mockReturnValue(1000);
    const store = new AppStore();
    store.savePage(2, page());
    // Slide 3 is left out of the comparison, so the second save counts as unchanged: it sets the
    // slide back to 0 and leaves `time` alone.
    store.changeTopColor(2, 3);
    now.mockReturnValue(2000);
    store.savePage(2, page());
    expect(store.page2.time).toBe(1000);
    expect(store.page2.page?.headColor.index).toBe(0);
    store.savePage(2, page({ business_alias: '本地' }));
    expect(store.page2.time).toBe(2000);
    now.mockRestore();
  });

  it('needs a slot', () => {
    // Slots run from 0 to 7, so 8 is the first index without one.
    expect(() => new AppStore().savePage(8, page())).toThrow();
  });
});

it('keeps the tabs when a refresh brings none', () => {
  const store = new AppStore();
  // Reading this empty answer would throw, so the call passes only because an empty tab list
  // returns first.
  store.changeTabsAndConfig([], {} as never);
  expect(store.isConfigRefresh).toBe(true);
  expect(store.tabs).toHaveLength(1);
});

describe('persistence', () => {
  it('restores what it saved, with the session apart from the rest', async () => {
    const first = new AppStore();
    await hydrate('round trip', first);
    first.saveToken('session-1');
    first.addSearchRecord('茶叶');
    first.savePage(0, page());
    first.appConfig.service = { rong_token: 'rong-1', nickname: '客服' };
    await settle();
    expect(await keyValue.get('round trip')).not.toMatch(/session-1|rong-1/);

    // The same key makes the second store read what the first one wrote.
    const second = new AppStore();
    await hydrate('round trip', second);
    expect(second.isLogin).toBe(true);
    expect(second.hisSearchKeys).toEqual(['茶叶']);
    expect(second.page0.page?.page_name).toBe('Template');
    expect(second.appConfig.service).toEqual({ nickname: '客服' });
    second.clearLocal();
    await settle();
    expect(await secureStore.get('token')).toBeNull();
  });

  it('counts the seconds of browsing without writing the rest again', async () => {
    const store = new AppStore();
    await hydrate('seconds', store);
    const write = jest.spyOn(keyValue, 'set');
    // Must be saved under its own key alone; a second write in the list would mean that the large
    // record went along.
    store.browseTime = 7;
    await settle();
    expect(write.mock.calls).toEqual([['seconds.browseTime', '{"browseTime":7}']]);
    write.mockRestore();
    const later = new AppStore();
    await hydrate('seconds', later);
    expect(later.browseTime).toBe(7);
  });

  it('takes over a session that an earlier version kept in the clear', async () => {
    await keyValue.set('older', JSON.stringify({ token: 'old-session', updateTime: 5 }));
    const store = new AppStore();
    await hydrate('older', store);
    await settle();
    expect(store.token).toBe('old-session');
    expect(await secureStore.get('token')).toBe('old-session');
    expect(await stored('older')).not.toHaveProperty('token');
    store.clearLocal();
    await settle();
  });

  it('keeps a session only beside the state: a keychain outlives the deleted app', async () => {
    await secureStore.set('token', 'last-owner');
    // A failed read doesn't prove a new installation, so the session found in the keychain stays.
    const read = jest.spyOn(keyValue, 'get').mockRejectedValue(new Error('locked'));
    const locked = new AppStore();
    await hydrate('unreadable', locked);
    expect(locked.token).toBe('last-owner');
    read.mockRestore();

    // Here the read succeeds and finds no state, so the leftover session is dropped from the
    // keychain too.
    const store = new AppStore();
    await hydrate('installed anew', store);
    expect([store.token, await secureStore.get('token')]).toEqual(['', null]);
  });

  // The first text breaks off; the others parse, but not to a record.
  it.each(['{"updateTime": 7', '[1]', 'null', '"text"'])('starts from the defaults when %s is stored', async text => {
    await keyValue.set('damaged', text);
    const store = new AppStore();
    await hydrate('damaged', store);
    expect(store.updateTime).toBe(0);
    expect(store.token).toBe('');
  });

  it('never overwrites the stored state with the defaults of a starting app', async () => {
    await keyValue.set('slow', JSON.stringify({ hisSearchKeys: ['茶叶'] }));
    const store = new AppStore();
    const restoring = hydrate('slow', store);
    // Falls between the start and the end of restoring, when a save would replace the stored words
    // with an empty list.
    store.changeUserLocalInfo({ name: '长沙市', id: 430100, latitude: 28, longitude: 113 });
    expect(await stored('slow')).toEqual({ hisSearchKeys: ['茶叶'] });
    await restoring;
    expect(store.hisSearchKeys).toEqual(['茶叶']);
  });
});
