/*
 * Runs positioning from the permission request to the caller's callback, with a controllable host
 * and mocked services. A fix leads to a city look-up, the city goes to `otoLocationStore`, and the
 * district found there reaches `done`. The stores are the shared instances, so places and
 * followers carry over from one test to the next. Each start resets the user's coordinates to
 * null, which count as 0, so the next fix in China is far enough away to be looked up again.
 */
import { appStore } from '~/core/appStore';
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import { fetchCityCode, fetchDistrict } from '~/services/areaApi';
import { fetchMainShop } from '~/services/otoSearchApi';
import { otoLocationStore } from './otoLocationStore';
import { distanceBetween, startRequestLocation } from './position';

jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn(), errorHandle: jest.fn() } }));
jest.mock('~/services/areaApi', () => ({ fetchCityCode: jest.fn(), fetchDistrict: jest.fn() }));
jest.mock('~/services/otoSearchApi', () => ({ fetchMainShop: jest.fn() }));
const cityCode = fetchCityCode as jest.Mock;

/**
 * A timer runs after all promise steps that are already queued, so the whole chain of look-ups is
 * through.
 */
const settled = () => new Promise(resolve => setTimeout(resolve));
const here = { latitude: 28.2, longitude: 112.9 };
const fix = { ...here, cityCode: '0731', district: '岳麓区', address: '麓山南路', errorCode: 0 };
const failed = { name: '定位失败', id: 0, latitude: null, longitude: null };
const noDistrict = { id: null, name: '定位失败' };

beforeEach(() => {
  jest.clearAllMocks();
  hostControl.reset();
  hostApp.os = 'android';
  hostControl.answer('positioning.start', fix);
  // Set anew for each test, since clearing the mocks would leave a rejection from an earlier table
  // row in place.
  cityCode.mockResolvedValue([{ id: 430100, name: '长沙市' }]);
  (fetchDistrict as jest.Mock).mockResolvedValue([{ id: 430104, name: '岳麓区' }]);
  (fetchMainShop as jest.Mock).mockResolvedValue({ list: [] });
  // Reset so that a later `true` can only come from the start under test.
  appStore.isLocalInit = false;
});

async function locate() {
  const done = jest.fn();
  startRequestLocation(done);
  // This state is written before any answer about access or position, so it must be visible
  // without waiting.
  expect(appStore.userLocalInfo).toEqual({ ...failed, name: '定位中' });
  await settled();
  return done;
}

it('finds the city and the district', async () => {
  const done = await locate();
  expect(appStore.userLocalInfo).toEqual({ name: '长沙市', id: 430100, ...here });
  expect(appStore.nearByLocation).toEqual({ address: '麓山南路', ...here });
  expect(otoLocationStore.localDistrict).toEqual({ id: 430104, name: '岳麓区' });
  expect(done).toHaveBeenCalledWith(expect.objectContaining({ cityId: 430100, districtId: 430104 }));
  expect(appStore.isLocalInit).toBe(true);
});

it('asks for the city again only after more than 500 m', async () => {
  await locate();
  jest.clearAllMocks();
  // The object itself is kept, to tell an equal copy from the same instance.
  const before = appStore.userLocalInfo;
  // One degree of latitude is 111.3 km.
  hostControl.emit('positioning.fix', { ...fix, latitude: here.latitude + 0.499 / 111.3195 });
  // 499 m is under the threshold of 500, so there is no look-up. The info is still replaced by an
  // equal new object, which observers can notice.
  expect(cityCode).not.toHaveBeenCalled();
  expect(appStore.userLocalInfo).toEqual(before);
  expect(appStore.userLocalInfo).not.toBe(before);
  // The distance counts from the place last looked up, because the small move did not change the
  // stored coordinates. So this is 501 m and not 2 m.
  hostControl.emit('positioning.fix', { ...fix, latitude: here.latitude + 0.501 / 111.3195 });
  expect(cityCode).toHaveBeenCalledWith({ city_code: '0731' });
  // Lets the look-up finish here, or it would write to the shared stores during the next test.
  await settled();
});

// Each row gives the arrangement, the user info left behind and the arguments of the one call to
// `done`. Refused access calls it with none. A failed or empty look-up keeps the coordinates of
// the fix, while a failed position drops them even though the fix carries some.
it.each([
  ['refused access', () => hostControl.answer('permissions.ACCESS_COARSE_LOCATION', 'denied'), failed, []],
  ['a failed position', () => hostControl.answer('positioning.start', { errorCode: 1, ...here }), failed, [noDistrict]],
  ['a failed look-up', () => cityCode.mockRejectedValue({ message: '' }), { ...failed, ...here }, [noDistrict]],
  ['an unknown city', () => cityCode.mockResolvedValue([]), { ...failed, ...here }, [noDistrict]],
  [
    'a missing map service',
    () =>
      hostControl.answer('positioning.init', () => {
        throw new Error('no map service');
      }),
    failed,
    [noDistrict],
  ],
])('tells the caller about %s', async (_, arrange, info, answer) => {
  arrange();
  const done = await locate();
  expect(appStore.userLocalInfo).toEqual(info);
  expect(done.mock.calls).toEqual([answer]);
});

it('asks for a city again that could not be looked up; the place itself is known at once', async () => {
  // Emptied because a fix without a known city fills this only while it has no latitude.
  appStore.nearByLocation = {};
  // After the failure the stored coordinates equal those of the next fix, so the distance is 0 and
  // only the missing city id causes the second look-up.
  otoLocationStore.localData = { id: null, name: null };
  cityCode.mockRejectedValueOnce({ message: '' });
  const done = await locate();
  expect(appStore.nearByLocation).toMatchObject(here);
  hostControl.emit('positioning.fix', fix);
  await settled();
  expect(appStore.userLocalInfo.name).toBe('长沙市');
  expect(done).toHaveBeenLastCalledWith(expect.objectContaining({ cityId: 430100 }));
});

it('answers both of two starts, and looks each place up once', async () => {
  const [first, second] = [jest.fn(), jest.fn()];
  startRequestLocation(first);
  startRequestLocation(second);
  await settled();
  for (const done of [first, second]) expect(done).toHaveBeenCalledWith(expect.objectContaining({ cityId: 430100 }));

  jest.clearAllMocks();
  // About 200 km away, so a look-up is due. The second start replaced the first one's listener,
  // hence one request, whose result goes to both followers.
  hostControl.emit('positioning.fix', { ...fix, latitude: 30 });
  await settled();
  expect(cityCode).toHaveBeenCalledTimes(1);
  for (const done of [first, second]) expect(done).toHaveBeenCalledTimes(1);
});

it('goes on after a fix that says nothing', async () => {
  // Without a city code only error 1 counts as a failure; 7 leaves the search for a position
  // running.
  hostControl.answer('positioning.start', { errorCode: 7, ...here });
  const done = await locate();
  expect(appStore.userLocalInfo.name).toBe('定位中');
  hostControl.emit('positioning.fix', fix);
  await settled();
  expect(done).toHaveBeenCalledTimes(1);
});

it.each([
  ['android', ['positioning.setInterval', [60_000]]],
  ['ios', ['positioning.setDistanceFilter', [500]]],
] as const)('spaces the fixes on %s', async (os, [call, args]) => {
  hostApp.os = os;
  await locate();
  expect(hostControl.callsTo(call)).toEqual([args]);
});

it('measures along the earth, from 0 when nothing is known', () => {
  // A quarter of the equator, about 10,018,754 m: null counts as 0, so the way leads from 0° to
  // 90° east.
  const quarter = (6378.137 * 1000 * Math.PI) / 2;
  expect(distanceBetween({ latitude: null, longitude: null }, { latitude: 0, longitude: 90 })).toBeCloseTo(quarter, 0);
  // A precision of -1 allows a difference of less than 5 km.
  expect(distanceBetween({ latitude: 39.9, longitude: 116.4 }, { latitude: 31.2, longitude: 121.5 }) / 1000).toBeCloseTo(1068, -1);
});
