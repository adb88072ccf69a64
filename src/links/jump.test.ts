/*
 * Checks what happens when a link is opened: which routes are pushed, in which order, and what is
 * said when something fails. Navigation is watched at `openLink`, where the direct pushes of a
 * link arrive as well as the route left for `jumpFn`. The host answers the permission question,
 * and `settled` gives the waiting promises their turn before a result is read.
 */
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { hostControl } from '~/host/control';
import { apiClient } from '~/http/apiClient';
import { otoLocationStore } from '~/stores/otoLocationStore';
import jump, { jumpFn } from './jump';

jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn(), errorHandle: jest.fn() } }));

const openLink = jest.spyOn(navigationService, 'openLink').mockImplementation();
const post = jest.spyOn(apiClient, 'post');
/**
 * A timer fires after the promise callbacks that are already due, so one wait covers a short chain
 * of them.
 */
const settled = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  jest.clearAllMocks();
  hostControl.reset();
});

// The first check runs without waiting, which proves that the channel is pushed at once while the
// page still waits for the permission.
it('pushes the link’s own route first, and the page behind the location gate once access is granted', async () => {
  jumpFn({ type: 'channel', title: '频道', data: { url: 'c' }, typeLink: 'http', url: 'u' });
  expect(openLink.mock.calls).toEqual([['channeler', { title: '频道', link: 'c' }]]);
  await settled();
  expect(openLink).toHaveBeenLastCalledWith('linker', { title: '频道', link: 'u' });
});

it('stays where it is when location access is refused', async () => {
  hostControl.answer('permissions.ACCESS_COARSE_LOCATION', 'denied');
  jumpFn({ typeLink: 'http', url: 'u' });
  await settled();
  expect(openLink).not.toHaveBeenCalled();
});

it('leaves a route to those who navigate themselves', () => {
  // The lucky group is handed back and not pushed. The decorated page is pushed by the call
  // itself, so an empty route is left, while no link at all gives undefined.
  expect(jump.getJumpRoute({ type: 'lucky_group', id: 5 })).toEqual({ routeName: 'ZYluckGoods', params: { cycle_id: 5, type: 2 } });
  expect(jump.getJumpRoute({ type: 'custom', id: 5 })).toEqual({});
  expect(jump.getJumpRoute()).toBeUndefined();
  expect(openLink.mock.calls).toEqual([['CustomDecoration', { id: 5 }]]);
});

// In the first row no city is chosen, so the located 430100 is used, and the text for a failed
// location turns into the whole area with no district id. In the second row the chosen city 110100
// wins over the located one.
it.each([
  [
    'the located city',
    { id: null, name: null },
    { id: null, name: '定位失败' },
    { cityId: 430100, districtName: '全部区域', districtId: null },
  ],
  [
    'the chosen district',
    { id: 110100, name: '北京市' },
    { id: 1, name: '东城区' },
    { cityId: 110100, districtName: '东城区', districtId: 1 },
  ],
])('looks for the shops of a category in %s', async (_, localData, district, area) => {
  // The missing longitude is there to show that it is sent as 0.
  appStore.userLocalInfo = { name: '长沙市', id: 430100, latitude: 28.2, longitude: null };
  Object.assign(otoLocationStore, { localData, district });
  jumpFn({ type: 'shop_category', id: 3, title: '美食' });
  await settled();
  expect(openLink).toHaveBeenCalledWith('SearchClassResultPage', { ...area, category_id: 3, category_name: '美食', lat: 28.2, lon: 0 });
});

it.each([
  [true, '/favorite/delete', '取消收藏'],
  [false, '/favorite/add', '收藏'],
])('toggles a favourite that was %s', async (oldStatus, path, text) => {
  const done = jest.fn();
  // The first request succeeds and the second fails, so `done` must have run once after both.
  post.mockResolvedValueOnce(null).mockRejectedValueOnce({ message: '' });
  await jump.doCollect({ oldStatus, item_id: 1, type: 'TB' }, done);
  expect(post).toHaveBeenCalledWith(path, { item_id: 1, type: 'TB' });
  expect(Toast.show).toHaveBeenLastCalledWith(`${text}成功`);
  await jump.doCollect({ oldStatus, item_id: 1 }, done);
  expect(Toast.show).toHaveBeenLastCalledWith(`${text}失败`);
  expect(done).toHaveBeenCalledTimes(1);
});

it('says why a partner could not be opened', async () => {
  jest.spyOn(apiClient, 'get').mockRejectedValue({ message: '您当前未登陆，请前往登陆' });
  jumpFn({ type: 'third_party', data: { name: 'KFC' } });
  // The partner's code is imported on demand before it asks the server, so a single turn may not
  // be enough.
  await settled();
  await settled();
  expect(Toast.errorHandle).toHaveBeenCalledWith({ message: '您当前未登陆，请前往登陆' });
  expect(openLink).not.toHaveBeenCalled();
});
