/*
 * Runs the community's location store against replaced requests and a replaced position search, so
 * that each test decides when and in what order answers arrive. Covered are what survives a failed
 * search, when a search can be spared, and which answer wins when two overlap. The app's stores
 * are shared between the tests, so what one writes there is still set in the next.
 */
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import * as areaApi from '~/services/areaApi';
import { otoLocationStore } from '~/stores/otoLocationStore';
import * as position from '~/stores/position';
import { CommunityLocationStore } from './communityLocationStore';

const place = { districtId: 430102, districtName: '芙蓉区', latitude: 28.2, longitude: 112.9, cityName: '长沙市', cityId: 430100 };
const nowhere = { id: null, name: '定位失败' };

test('the position is kept until another one is found, and a refusal is told', async () => {
  jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  const districts = jest.spyOn(areaApi, 'fetchDistrict').mockResolvedValue([{ id: 430102, name: '芙蓉区' }]);
  // Holds the callback that the store passes on, so the test can answer in the phone's place.
  let answer: Parameters<typeof position.startRequestLocation>[0];
  jest.spyOn(position, 'startRequestLocation').mockImplementation(done => {
    answer = done;
  });
  const store = new CommunityLocationStore();
  // The order matters: getLocalData hands over the callback, then it is called, and only then can
  // the result settle.
  const locate = (found?: Parameters<NonNullable<typeof answer>>[0]) => {
    const result = store.getLocalData();
    answer?.(found);
    return result;
  };
  expect(await locate()).toEqual({ code: 404, message: '定位失败，关闭了定位权限' });
  expect(store.localInfo).toMatchObject({ latitude: 0, districtName: '定位失败' });
  expect(await locate(place)).toEqual({ code: 200, message: '定位成功' });
  // Neither the old place nor its districts may be lost to a failed search.
  await locate(nowhere);
  expect([store.localInfo, store.cityDistrictList.length]).toEqual([place, 1]);
  // When the districts cannot be loaded, the new position is dropped as a whole: 岳麓区 must not show
  // up.
  districts.mockRejectedValue({ message: '忙' });
  await locate({ ...place, districtName: '岳麓区' });
  expect(store.localInfo).toEqual(place);
});

test('a place that this run has located serves without locating again, and a phone that never answers is given up', async () => {
  jest.spyOn(areaApi, 'fetchDistrict').mockResolvedValue([{ id: 430102, name: '芙蓉区' }]);
  // After the reset the search never calls back, so only the store's own limit can end the wait.
  const locate = jest.spyOn(position, 'startRequestLocation').mockReset();
  jest.useFakeTimers();
  const silent = new CommunityLocationStore();
  // Two callers at once must share one search, hence the single call expected below.
  const answers = [silent.getLocalData(), silent.getLocalData()];
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  expect((await Promise.all(answers)).map(({ code }) => code)).toEqual([404, 404]);
  expect(locate).toHaveBeenCalledTimes(1);

  appStore.changeUserLocalInfo({ name: '长沙市', id: 430100, latitude: 28.2, longitude: 112.9 });
  // The place is put together from both stores: city and coordinates from one, the district from
  // the other.
  otoLocationStore.localDistrict = { id: 430102, name: '芙蓉区' };
  const store = new CommunityLocationStore();
  expect((await store.getLocalData()).code).toBe(200);
  expect(store.localInfo).toEqual(place);
  expect(locate).toHaveBeenCalledTimes(1);
});

test('a city and a district take each other’s place, and the districts are those of the newest city', async () => {
  const answers: ((districts: areaApi.District[]) => void)[] = [];
  jest.spyOn(areaApi, 'fetchDistrict').mockImplementation(() => new Promise(done => answers.push(done)));
  const store = new CommunityLocationStore();
  const loads = [store.changeCity({ id: 1, name: '甲' }), store.changeCity({ id: 2, name: '乙' })];
  // The later request is answered first. The late answer for 甲 must not replace the districts of
  // 乙.
  answers[1]?.([{ id: 21, name: '乙区' }]);
  answers[0]?.([{ id: 11, name: '甲区' }]);
  await Promise.all(loads);
  expect(store.cityDistrictList).toEqual([{ id: 21, name: '乙区' }]);
  // The user's phone moves on.
  jest.spyOn(areaApi, 'fetchDistrict').mockResolvedValue([{ id: 430102, name: '芙蓉区' }]);
  jest.spyOn(position, 'startRequestLocation').mockImplementation(done => done?.(place));
  // Clears the position left by the test before, which would otherwise spare the search.
  appStore.changeUserLocalInfo({ name: '定位中', id: 0, latitude: null, longitude: null });
  await store.getLocalData();
  // Two lists: the districts where the phone is, and those of the chosen city, which locating
  // leaves alone.
  expect([store.districtList, store.cityDistrictList]).toEqual([[{ id: 430102, name: '芙蓉区' }], [{ id: 21, name: '乙区' }]]);
  store.changeDistrict({ id: 21, name: '乙区' });
  expect([store.selectCity.id, store.selectDistrict.id]).toEqual(['', 21]);
});
