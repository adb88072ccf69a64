/*
 * Drives a fresh store through city changes, district choices and shop paging, while each test
 * decides when and in which order the services reply. `changeLocal` first waits for the districts;
 * their answer selects a district or the whole city, which in turn asks for the first page of
 * shops. `selectDis` and `changeOtOTabIndex` ask for shops directly. The numbers given to
 * `answerDistricts` and `answerShops` count the calls to that service within one test, from 0.
 * Requests that a test leaves unanswered simply stay pending.
 */
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { fetchDistrict } from '~/services/areaApi';
import { fetchMainShop } from '~/services/otoSearchApi';
import { appEvents } from '~/utils/appEvents';
import { OtoLocationStore } from './otoLocationStore';

jest.mock('~/feedback/Toast', () => ({ Toast: { errorHandle: jest.fn() } }));
jest.mock('~/services/areaApi', () => ({ fetchDistrict: jest.fn() }));
jest.mock('~/services/otoSearchApi', () => ({ fetchMainShop: jest.fn() }));

/** A service whose answers the test gives in an order of its own. */
function heldBack(service: unknown) {
  // One entry per call, in call order, so `answers[1]` settles the second request even while the
  // first is still open.
  const answers: { resolve: (value: unknown) => void; reject: (reason: unknown) => void }[] = [];
  (service as jest.Mock).mockImplementation(() => new Promise((resolve, reject) => answers.push({ resolve, reject })));
  return async (call: number, how: 'resolve' | 'reject', value: unknown) => {
    // A number without a matching call is passed over, so a request that was never sent shows up
    // only in the expectations that follow.
    answers[call]?.[how](value);
    // Gives the code that awaits the answer its turn before the test looks at the store.
    await new Promise(process.nextTick);
  };
}

const none = { id: null, name: '定位失败' };
/**
 * `districtName` is what marks this city as located rather than picked.
 */
const changsha = { id: 430100, name: '长沙市', latitude: 28.2, longitude: 112.9, districtName: '岳麓区' };
const yuelu = { id: 430104, name: '岳麓区' };
/**
 * Five rows fill a page, fewer end the list. The prefix shows in the ids which answer the rows
 * came from.
 */
const shops = (count: number, prefix = 'shop') => ({
  list: Array.from({ length: count }, (_, index) => ({ id: `${prefix}${index}` })),
  credit_name: '禾珠',
});
const ids = (store: OtoLocationStore) => store.mainShop.list.map(({ id }) => id);

let store: OtoLocationStore;
let answerShops: ReturnType<typeof heldBack>;
let answerDistricts: ReturnType<typeof heldBack>;

beforeEach(() => {
  jest.clearAllMocks();
  // Clearing the mocks drops recorded calls but not implementations, so new ones with empty answer
  // lists are installed and call 0 is this test's first.
  answerShops = heldBack(fetchMainShop);
  answerDistricts = heldBack(fetchDistrict);
  store = new OtoLocationStore();
});

describe('the city', () => {
  it('chooses the district that the user stands in and reports it', async () => {
    const done = jest.fn();
    void store.changeLocal(changsha, done);
    // The matching district comes second, so simply taking the first one would fail.
    await answerDistricts(0, 'resolve', [{ id: 430102, name: '芙蓉区' }, yuelu]);

    expect(store.district).toEqual(yuelu);
    expect(store.localDistrict).toEqual(yuelu);
    expect(store.districtList.at(-1)).toMatchObject({ id: 430100, name: '长沙市全城' });
    expect(done).toHaveBeenCalledWith({
      districtId: 430104,
      districtName: '岳麓区',
      latitude: 28.2,
      longitude: 112.9,
      cityName: '长沙市',
      cityId: 430100,
    });
    // The district's id 430104 takes precedence over the city's 430100.
    expect(fetchMainShop).toHaveBeenLastCalledWith(expect.objectContaining({ area_id: 430104, page: 1, order: 'composite' }));
  });

  // Neither city finds its district in the answer, but only the first has a `districtName`. That
  // name shows that the user was located elsewhere, so the old `localDistrict` goes; a picked city
  // says nothing about where the user is.
  it.each([
    ['forgets the old city’s located district after a move', { ...changsha, districtName: '高新区' }, none],
    ['keeps the located district when a city is only picked', { id: 110100, name: '北京市' }, yuelu],
  ])('%s', async (_, city, localDistrict) => {
    store.localDistrict = yuelu;
    const done = jest.fn();
    void store.changeLocal(city, done);
    await answerDistricts(0, 'resolve', [{ id: 1, name: '东城区' }]);

    expect(store.localDistrict).toEqual(localDistrict);
    expect(store.district).toEqual(none);
    expect(done).toHaveBeenCalledWith(none);
    // Without a chosen district its id is null, and the query falls back to the city's.
    expect(fetchMainShop).toHaveBeenLastCalledWith(expect.objectContaining({ area_id: city.id }));
  });

  it('is the last one chosen, whichever answer comes first', async () => {
    const [first, second] = [jest.fn(), jest.fn()];
    void store.changeLocal({ id: 110100, name: '北京市' }, first);
    void store.changeLocal(changsha, second);
    // Load 2 is the newest and serves both waiting callers. The answer to load 1 then finds a
    // higher number and returns without touching the store.
    await answerDistricts(1, 'resolve', [yuelu]);
    await answerDistricts(0, 'resolve', [{ id: 1, name: '东城区' }]);

    expect(store.district).toEqual(yuelu);
    expect(store.districtList).toHaveLength(2);
    // Both callers may be showing a spinner.
    for (const done of [first, second]) expect(done).toHaveBeenCalledWith(expect.objectContaining({ cityId: 430100 }));
    expect(first).toHaveBeenCalledTimes(1);
  });

  it('is chosen as a whole when its districts cannot be loaded', async () => {
    const done = jest.fn();
    // Chosen beforehand so that the last expectation proves a reset and not just the initial
    // value.
    store.selectDis({ id: 110101, name: '东城区' });
    void store.changeLocal(changsha, done);
    await answerDistricts(0, 'reject', { message: '服务器异常' });
    expect(Toast.errorHandle).toHaveBeenCalledWith({ message: '服务器异常' });
    expect(done).toHaveBeenCalledWith(none);
    expect(store.localData).toEqual(changsha);
    expect(store.districtList).toEqual([{ ...changsha, name: '长沙市全城' }]);
    expect(store.district).toEqual(none);
  });

  // `localData` has no id yet, so the city passed in serves. Unlike `changeLocal`, this path
  // leaves the chosen district and the shops alone.
  it('gets its districts when they are missing, and keeps the chosen one', async () => {
    store.district = yuelu;
    void store.findDistricts(changsha);
    await answerDistricts(0, 'resolve', [yuelu]);
    expect(store).toMatchObject({ localData: changsha, district: yuelu });
    expect(store.districtList.map(({ name }) => name)).toEqual(['岳麓区', '长沙市全城']);
    // The list now holds two entries, more than the whole city alone, so this call returns before
    // any request.
    void store.findDistricts(changsha);
    expect(fetchDistrict).toHaveBeenCalledTimes(1);
  });

  it('is left alone by a failed position', async () => {
    const done = jest.fn();
    // Can be awaited without an answer, because the name ends the call before any request.
    await store.changeLocal({ name: '定位失败', id: 0, latitude: null, longitude: null }, done);
    expect(done).toHaveBeenCalledWith(none);
    expect(store.localData.name).toBeNull();
    expect(fetchDistrict).not.toHaveBeenCalled();
  });
});

describe('the main shops', () => {
  it('load page by page until a page comes back short', async () => {
    appStore.userLocalInfo = { ...changsha, latitude: 28.2, longitude: null };
    store.selectDis(yuelu);
    await answerShops(0, 'resolve', shops(5));
    void store.loadingMore();
    // The call before has set `isLoading` before its first wait, so this one returns at once and
    // page 2 is requested a single time.
    void store.loadingMore();
    expect(fetchMainShop).toHaveBeenLastCalledWith({
      lat: 28.2,
      lon: 0,
      area_id: 430104,
      distance: 0,
      order: 'composite',
      page: 2,
      page_size: 5,
    });
    // 4 rows are fewer than the page size of 5, so the list ends at 5 + 4 = 9 and the next call
    // sends nothing.
    await answerShops(1, 'resolve', shops(4, 'more'));
    void store.loadingMore();

    expect(fetchMainShop).toHaveBeenCalledTimes(2);
    expect(ids(store)).toHaveLength(9);
    expect(store.mainShop).toMatchObject({ isPageEnd: true, isLoading: false, credit_name: '禾珠' });
  });

  it('belong to the order chosen last, though the page before is still on its way', async () => {
    store.selectDis(yuelu);
    // Starting a new load clears `isLoading`; otherwise the request still open would block this
    // one.
    store.changeOtOTabIndex(1);
    expect(fetchMainShop).toHaveBeenLastCalledWith(expect.objectContaining({ order: 'hot', page: 1 }));
    await answerShops(1, 'resolve', shops(5, 'hot'));
    await answerShops(0, 'resolve', shops(5, 'composite'));
    expect(ids(store)[0]).toBe('hot0');
    expect(store.mainShop.page).toBe(2);
  });

  it('take no late page or failure of the district before', async () => {
    store.selectDis(yuelu);
    await answerShops(0, 'resolve', shops(5, 'old'));
    void store.loadingMore();
    store.selectDis({ id: 430102, name: '芙蓉区' });
    // Call 0 was the old district's first page, 1 its second and 2 the new district's first. This
    // late failure must not end the loading state, which now belongs to call 2.
    await answerShops(1, 'reject', { message: '网络不佳，请稍后再试' });
    expect(store.mainShop.isLoading).toBe(true);
    expect(Toast.errorHandle).not.toHaveBeenCalled();
    await answerShops(2, 'resolve', shops(1, 'new'));
    expect(ids(store)).toEqual(['new0']);
  });

  it('can be asked for again after a failure', async () => {
    store.selectDis(yuelu);
    await answerShops(0, 'reject', { message: '服务器异常' });
    // The failure left `page` at 1 and the list open, so this asks for the first page again.
    void store.loadingMore();
    await answerShops(1, 'resolve', shops(2));
    expect(ids(store)).toHaveLength(2);
  });

  it('stay after a failed refresh, but not under another order', async () => {
    store.selectDis(yuelu);
    await answerShops(0, 'resolve', shops(5));
    // Index 0 is the order in which the rows already came, so they still fit after the failure.
    store.changeOtOTabIndex(0);
    await answerShops(1, 'reject', { message: '服务器异常' });
    expect(ids(store)).toHaveLength(5);
    store.changeOtOTabIndex(1);
    // The rows came as `composite` but `hot` was asked for, so they are removed.
    await answerShops(2, 'reject', { message: '服务器异常' });
    expect(store.mainShop).toMatchObject({ list: [], hasFailed: true, isPageEnd: false });
    const { list } = store.mainShop;
    void store.loadingMore();
    await answerShops(3, 'reject', { message: '服务器异常' });
    expect(store.mainShop.list).toBe(list); // new rows would report the list's end again
  });

  it('announce a new district before they arrive', () => {
    // The load starts before the event is emitted, so a listener that reads the store finds it
    // loading and not merely empty.
    const listener = jest.fn(() => expect(store.mainShop.isLoading).toBe(true));
    const stop = appEvents.on('otoLocalInfoChange', listener);
    store.selectDis(yuelu);
    stop();
    expect(listener).toHaveBeenCalledTimes(1);
  });
});
