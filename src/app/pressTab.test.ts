/*
 * Checks what a press on a bottom tab sets off: the opening, the browsing report, the click
 * statistic and the question about the district. The calls to the server and the dialog are
 * mocked, while the stores are the real ones, set afresh before each test. `pressTab` doesn't wait
 * for the report or the question, so tests that look at these wait for `settled` first.
 */
import { ConfirmDialog } from '~/component/modals/ConfirmDialog';
import { appStore } from '~/core/appStore';
import type { TabPageConfig } from '~/core/appTypes';
import { configApi } from '~/services/configApi';
import { sucaiAPI } from '~/services/sucaiAPI';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { pressTab } from './pressTab';

jest.mock('~/services/otoSearchApi', () => ({ fetchMainShop: async () => ({ list: [] }) }));

const report = jest.spyOn(sucaiAPI, 'takeTask');
const count = jest.spyOn(configApi, 'statistic_bottom_click').mockResolvedValue(null);
const prompt = jest.spyOn(ConfirmDialog, 'open').mockImplementation();
/**
 * A timer fires only after the promise callbacks already queued, and the mocks answer at once, so
 * the duties left running are through by then.
 */
const settled = () => new Promise(resolve => setTimeout(resolve));

const furong = { id: 430102, name: '芙蓉区' };
const yuelu = { id: 430104, name: '岳麓区' };

/**
 * The presses here are all on tab 1, hence `page1`. The default name `Template` is the one that
 * lets the question about the district come up.
 */
function setPage(business_id: number, page_name = 'Template') {
  appStore.page1 = { page: { business_id, page_name } as TabPageConfig, time: 1 };
}

beforeEach(() => {
  // This forgets the calls but keeps the implementations. The report's answer is therefore set
  // again below, or the rejection from the failing-report test would carry over.
  jest.clearAllMocks();
  report.mockResolvedValue(true);
  // Seconds other than 0 and a tab other than 1 make the clearing and the selection visible.
  Object.assign(appStore, { token: 'session', browseTime: 30, tabIndex: 0, page1: {} });
  appStore.userLocalInfo = { name: '长沙市', id: 430100, latitude: 28, longitude: 113 };
  // The chosen district differs from the located one, so the question is due unless a test changes
  // that.
  Object.assign(otoLocationStore, { localData: { id: 430100, name: '长沙市' }, district: yuelu, localDistrict: furong });
});

/** `reported` is the report's business type, `counted` the business of the statistic. */
it.each([
  { tab: 'a guide tab', business: 1, reported: undefined, counted: 1 },
  { tab: 'a local-life tab', business: 2, reported: 1, counted: 2, prompts: 1 },
  { tab: 'a function page of local life', business: 2, page: 'o2oOrder', reported: 1, counted: 2 },
  { tab: 'a mall tab', business: 3, reported: 2, counted: 3 },
  { tab: 'a tab without a business', business: 0, page: 'me', reported: 1, counted: undefined },
  { tab: 'the tab that shows already', business: 2, isFocused: true, reported: undefined, counted: 2 },
  { tab: 'a local-life tab, signed out', business: 2, token: '', reported: undefined, counted: undefined, prompts: 1 },
])('a press on $tab', async ({ business, page, isFocused = false, token = 'session', reported, counted, prompts = 0 }) => {
  setPage(business, page);
  appStore.token = token;
  const open = jest.fn();
  await pressTab(1, isFocused, open);
  await settled();
  // Holds for the focused tab too, since selecting comes before the check for focus.
  expect(appStore.tabIndex).toBe(1);
  expect(open).toHaveBeenCalledTimes(isFocused ? 0 : 1);
  // Only the mall, business 3, is reported as 2; a tab with business 0 is reported as 1 but not
  // counted.
  expect(report.mock.calls).toEqual(reported ? [[{ category: 4, page_type: 0, business_type: reported, num: 30 }]] : []);
  expect(appStore.browseTime).toBe(reported ? 0 : 30);
  expect(count.mock.calls).toEqual(counted ? [[{ business_id: counted }]] : []);
  expect(prompt).toHaveBeenCalledTimes(prompts);
});

it('opens a tab that has no page', async () => {
  const open = jest.fn();
  await pressTab(1, false, open);
  expect(open).toHaveBeenCalled();
});

it('keeps the seconds, and the question about the district, when the report fails', async () => {
  setPage(2);
  // The rejection ends the duties before the seconds are cleared and before the question, and
  // `pressTab` swallows it.
  report.mockRejectedValue({ message: 'down' });
  await pressTab(1, false, jest.fn());
  await settled();
  expect(appStore.browseTime).toBe(30);
  expect(prompt).not.toHaveBeenCalled();
});

describe('the question about the located district', () => {
  it('switches to it', async () => {
    setPage(2);
    await pressTab(1, false, jest.fn());
    await settled();
    expect(prompt.mock.lastCall?.[0]).toMatchObject({
      title: '定位到您在 芙蓉区，\n是否切换到芙蓉区',
      canceltext: '取消',
      confirmtext: '切换',
    });
    prompt.mock.lastCall?.[0]?.confirmfn?.();
    // Checked without waiting, so `selectDis` has to set the district before it first awaits
    // anything.
    expect(otoLocationStore.district).toEqual(furong);
  });

  it.each([
    ['it is chosen already', () => Object.assign(otoLocationStore, { district: furong })],
    ['no district was found', () => Object.assign(otoLocationStore, { localDistrict: { id: null, name: '定位失败' } })],
    ['the city is not known', () => Object.assign(otoLocationStore, { localData: { id: null, name: null } })],
    ['the user is being located', () => appStore.changeUserLocalInfo({ ...appStore.userLocalInfo, name: '定位中' })],
    ['locating failed', () => appStore.changeUserLocalInfo({ ...appStore.userLocalInfo, name: '定位失败' })],
  ])('is not asked when %s', async (_, prepare) => {
    // Runs after `beforeEach`, so each row alters one record of a state that would otherwise bring
    // up the question.
    prepare();
    setPage(2);
    await pressTab(1, false, jest.fn());
    await settled();
    expect(prompt).not.toHaveBeenCalled();
  });
});
