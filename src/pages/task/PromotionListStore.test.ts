/*
 * Tests PromotionListStore and areaQuery with the task service's two fetch functions replaced by
 * spies. Each case takes a fresh store, chooses tabs, areas or positions, and reads the requests
 * back through asked. Together they fix which area wins, when a list is asked for, and when a
 * failed one is asked for again.
 */
import { Toast } from '~/feedback/Toast';
import type { PromoteTaskItem } from '~/services/userCenterTypes';
import { o2oTaskService } from './o2oTaskService';
import { areaQuery, PromotionListStore } from './PromotionListStore';

jest.spyOn(Toast, 'errorHandle').mockImplementation();
const tasks = [{ task_id: 1 } as PromoteTaskItem];
const fetchTabTask = jest.spyOn(o2oTaskService, 'fetchTabTask');
/**
 * setImmediate fires after the pending promise callbacks, so awaiting this lets the mocked answers
 * reach the store.
 */
const settled = () => new Promise(setImmediate);
/** What was asked for: the kind, and the area or order. */
const asked = () => fetchTabTask.mock.calls.map(([{ type, source, district_id, city_id }]) => [type, district_id ?? city_id ?? source]);

let store: PromotionListStore;
beforeEach(() => {
  // The reset also drops the recorded calls, so asked starts empty in each case.
  fetchTabTask.mockReset().mockResolvedValue({ list: tasks, page_count: 1 });
  jest.spyOn(o2oTaskService, 'fetchDayTask').mockResolvedValue({ list: tasks, page_count: 1 });
  store = new PromotionListStore();
});

it.each([
  ['440000-440100-all', { city_id: '440100' }],
  ['440000-440100-440103', { district_id: '440103' }],
  ['440103', { district_id: '440103' }],
  ['', { district_id: '' }],
])('filters by the lowest area of "%s"', (code, query) => {
  // An 'all' at the end falls back to the city before it; a single code counts as a district.
  expect(areaQuery(code)).toEqual(query);
});

it('loads the services of a position that comes while the mall is in front', async () => {
  store.chooseSubTab(1);
  store.locate('芙蓉区', 430102);
  await settled();
  store.chooseSubTab(0);
  expect(asked()).toEqual([
    [3, 1],
    [2, '430102'],
  ]);
  expect(store.list.rows).toEqual(tasks);
});

it('keeps the area that the user has chosen, and a located one when positioning fails', () => {
  store.locate('芙蓉区', 430102);
  store.locate('定位失败', null);
  expect(store.chipText).toBe('芙蓉区');
  store.chooseArea([
    { label: '广东省', value: 440000 },
    { label: '广州市', value: 440100 },
    { label: '全城', value: 'all' },
  ]);
  // A position that comes after the user's choice changes neither the text nor the code.
  store.locate('天心区', 430103);
  expect(store).toMatchObject({ chipText: '广东省-广州市-全城', areaCode: '440000-440100-all' });
});

it('asks for no services without an area, and says so', () => {
  store.locate('定位失败', null);
  store.refresh();
  expect(asked()).toEqual([]);
  expect(store).toMatchObject({ chipText: '定位失败', list: { rows: [], state: 'ready' } });
});

it('asks again for a mall list that never came, and only for that', async () => {
  fetchTabTask.mockRejectedValueOnce({ message: '忙' });
  // Sub tab 1 is opened three times: the first request fails, the second brings the list, and the
  // third opening needs none.
  for (const subTab of [1, 0, 1, 0, 1]) {
    store.chooseSubTab(subTab);
    await settled();
  }
  expect(asked().filter(([type]) => type === 3)).toHaveLength(2);
});

it('no longer listens to positions once it is closed', () => {
  store.close();
  store.locate('芙蓉区', 430102);
  expect(asked()).toEqual([]);
});
