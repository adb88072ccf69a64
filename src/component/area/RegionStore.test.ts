/*
 * Drives the region store through taps, stored choices, late answers and failures, against a
 * server whose answers the test releases by hand. A test opens a store with its own list of
 * requests, starts a choice, answers or rejects the request for that parent, then lets the fake
 * clock run before it reads the slots and the page. Toast, loading overlay and address service are
 * mocked, so a failure can be seen as a call and no real request goes out.
 */
import { Toast } from '~/feedback/Toast';
import { type AreaOption, RegionStore } from './RegionStore';

// One mock serves the whole run of tests. Unless the Jest configuration clears mocks, the count of
// one in the failure test holds only while no test before it lets a list fail.
jest.mock('~/feedback/Toast', () => ({ Toast: { errorHandle: jest.fn() } }));
jest.mock('~/feedback/Loading', () => ({ Loading: { show: jest.fn(), hide: jest.fn() } }));
jest.mock('~/services/addressApi', () => ({ userAddressService: {} }));

type Answer = { id: number; name: string; level: number }[];

/** A server that answers when told. */
function openStore(depth: 3 | 4 = 4) {
  // Keeps both ends of every promise in the order of asking, so that a test can settle requests in
  // another order than they were made.
  const requests: { parent: number | string; answer: (areas: Answer) => void; fail: (error: unknown) => void }[] = [];
  const fetchAreaList = ({ parent_id }: { parent_id: number | string }) =>
    new Promise<Answer>((answer, fail) => requests.push({ parent: parent_id, answer, fail }));
  const store = new RegionStore(depth, { fetchAreaList });
  const request = (parent: number | string) => {
    // The last match counts because a parent can be asked for twice, as when Beijing is tapped
    // again after a failure. Both sides become strings since a stored choice yields the code
    // "110000" where a tap yields 110000.
    const found = requests.findLast(entry => String(entry.parent) === String(parent));
    if (!found) throw new Error(`nobody asked for ${parent}`);
    return found;
  };
  return { store, requests, request };
}

/**
 * Pending promises run before the clock moves, so an answer first reaches the slots and `turnPage`
 * sets its timer; that timer is due after exactly these 100 ms.
 */
const settle = () => jest.advanceTimersByTimeAsync(100);
const area = (value: number, label: string, level: number): AreaOption => ({ value, label, level });
const labels = (store: RegionStore) => store.selectAddress.map(slot => slot.label);
/**
 * Null means a closed level, which keeps a failed list apart from an empty one.
 */
const lists = (store: RegionStore) => store.selectAddress.map(slot => slot.children?.map(child => child.label) ?? null);

const beijing = area(110000, '北京市', 1);
const hebei = area(130000, '河北省', 1);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a choice down to a district without streets', async () => {
  const { store, request } = openStore();
  // Not awaited, since the promise settles only after the answer below. The request is already
  // recorded when the call returns.
  void store.pressItem(beijing, 0);
  request(110000).answer([{ id: 1, name: '市辖区', level: 2 }]);
  await settle();
  expect(store.page).toBe(1);
  void store.pressItem(area(1, '市辖区', 2), 1);
  request(1).answer([{ id: 2, name: '东城区', level: 3 }]);
  await settle();
  void store.pressItem(area(2, '东城区', 3), 2);
  // An empty street list is replaced by a single entry with value 0 and the district's level, so
  // the fourth level still has something to choose.
  request(2).answer([]);
  await settle();
  expect(lists(store)[3]).toEqual(['暂无街道']);
  expect(store.isComplete).toBe(false);

  void store.pressItem(store.selectAddress[3]?.children?.[0] as AreaOption, 3);
  await settle();
  expect(store.page).toBe(3);
  // The value 0 counts as chosen, because completeness only looks for null.
  expect(store.isComplete).toBe(true);
  expect(store.result[0]).toEqual({ label: '北京市', value: 110000, level: 1 });
  expect(store.result[3]).toEqual({ label: '暂无街道', value: 0, level: 3 });

  // The lower slots close at once, before any list for the new province has come.
  void store.pressItem(hebei, 0);
  expect(labels(store)).toEqual(['河北省', null, null, null]);
});

test('the answer to an earlier tap never lands under the newer choice', async () => {
  const { store, request } = openStore();
  void store.pressItem(beijing, 0);
  void store.pressItem(hebei, 0);
  // The newer request is answered first. The older answer then arrives with turn 1 while the store
  // is at turn 2, and is dropped.
  request(130000).answer([{ id: 3, name: '石家庄市', level: 2 }]);
  await settle();
  request(110000).answer([{ id: 1, name: '市辖区', level: 2 }]);
  await settle();
  expect(labels(store)).toEqual(['河北省', null, null, null]);
  expect(lists(store)[1]).toEqual(['石家庄市']);
});

test('a slow list leaves the level in front to which the user has turned meanwhile', async () => {
  const { store, request } = openStore();
  void store.pressItem(beijing, 0);
  request(110000).answer([{ id: 1, name: '市辖区', level: 2 }]);
  await settle();
  void store.pressItem(area(1, '市辖区', 2), 1);
  // Has to follow the tap, which resets `hasTurned`. The city list still lands in its slot; only
  // the page stays.
  store.showPage(0);
  request(1).answer([{ id: 2, name: '东城区', level: 3 }]);
  await settle();
  expect([store.page, lists(store)[2]]).toEqual([0, ['东城区']]);
});

test('a stored choice opens on the level below its deepest one', async () => {
  const { store, request, requests } = openStore();
  // The last code that isn't zero is at index 2, so three levels count as chosen and the street
  // stays open.
  void store.initAddress({ value: '北京市-市辖区-东城区-暂无街道', addressCode: '110000-1-2-0', level: '1-2-3-3' });
  // Each list is asked for only after the one before has arrived, hence the pause inside the loop.
  for (const [parent, name] of [[110000, '市辖区'] as const, [1, '东城区'] as const, [2, '东华门街道'] as const]) {
    request(parent).answer([{ id: 9, name, level: 2 }]);
    await settle();
  }
  expect(requests).toHaveLength(3);
  expect(labels(store)).toEqual(['北京市', '市辖区', '东城区', null]);
  expect(lists(store).slice(1)).toEqual([['市辖区'], ['东城区'], ['东华门街道']]);
  expect(store.page).toBe(3);
  expect(store.isComplete).toBe(false);
});

test('three levels end with the district; without a stored choice nothing is asked', async () => {
  const { store, request, requests } = openStore(3);
  void store.initAddress({ value: '', addressCode: '110000', level: '1' });
  expect(requests).toHaveLength(0);
  void store.initAddress({ value: '北京市-市辖区-东城区', addressCode: '110000-1-2', level: '1-2-3' });
  request(110000).answer([]);
  await settle();
  request(1).answer([]);
  await settle();
  // Two requests for three codes: the district is the last level here and has no list below it.
  expect(requests).toHaveLength(2);
  expect(store.page).toBe(2);
  expect(store.isComplete).toBe(true);
});

test('a list that fails shows why and leaves its level closed; a closed picker stays quiet', async () => {
  const { store, request } = openStore();
  void store.pressItem(beijing, 0);
  request(110000).fail({ message: '网络错误' });
  await settle();
  expect(Toast.errorHandle).toHaveBeenCalledWith({ message: '网络错误' });
  expect(labels(store)).toEqual(['北京市', null, null, null]);
  expect(lists(store)[1]).toBeNull();
  expect(store.page).toBe(0);

  // Closing raises the turn, so the error of this second request is no longer reported.
  void store.pressItem(beijing, 0);
  store.close();
  request(110000).fail({ message: '网络错误' });
  await settle();
  expect(Toast.errorHandle).toHaveBeenCalledTimes(1);
});

test('another place whose list fails leaves the area chosen before', async () => {
  const { store, request } = openStore();
  void store.pressItem(beijing, 0);
  request(110000).answer([{ id: 1, name: '市辖区', level: 2 }]);
  await settle();
  void store.pressItem(hebei, 0);
  // The store went back to the slots it kept when Hebei was tapped, with Beijing's city list still
  // in them.
  request(130000).fail({ message: '网络错误' });
  await settle();
  expect(labels(store)).toEqual(['北京市', null, null, null]);
  expect(lists(store)[1]).toEqual(['市辖区']);
});
