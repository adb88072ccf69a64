/*
 * Checks which sections, entries, badges, refusals and figures come out for a given set of hidden
 * features. The tests build their menus through menusWithout, look entries up by section and
 * title, and share one record of order counts.
 */
import { shopStore } from '~/stores/shopStore';
import type { ShopGeneralRecord } from '../login/shopLoginService';
import { figureGrids, orderSource, shopDashboardMenus } from './shopDashboardMenus';

/**
 * The five statuses of ordinary orders add up to 1 + 2 + 0 + 3 + 4 = 10. The after-sale count of 7
 * and the service order counts must stay out of that sum.
 */
const record = {
  status_10_0: 1,
  status_11_0: 2,
  status_20_1: 0,
  status_20_2: 3,
  status_30_2: 4,
  after_sale: 7,
  status_20_8: 5,
  status_30_8: 0,
  shop_id: 501,
} as ShopGeneralRecord;

/**
 * Takes the hidden names as one text parted by spaces. task_mode is split off from the second
 * argument, and whatever else is given there overrides the store's permission flags.
 */
const menusWithout = (hidden: string, { task_mode = '1', ...flags } = {}) =>
  shopDashboardMenus({
    // The names are compared whole, as members of an array: hiding 'goods' does not hide
    // 'goodsList' as well.
    isHidden: name => hidden.split(' ').includes(name),
    permission: { ...shopStore.permission, ...flags },
    record,
    task_mode,
  });
const find = (menus: ReturnType<typeof menusWithout>, section: string, title: string) =>
  menus.find(menu => menu.title === section)?.entries.find(entry => entry.title === title);

test('the orders in hand are added up, those after sale left out', () => {
  expect(find(menusWithout(''), '订单管理', '全部订单')?.badge).toBe(10);
});

// The refusal needs both order rights to be hidden; with 'orderList' alone hidden the entry still
// opens.
test('closed orders are refused at the press; after-sale requests have a right of their own', () => {
  const menus = menusWithout('orderList orderExplolist');
  expect(find(menus, '订单管理', '待付款')?.refusal).toBe('订单权限已关闭');
  expect(find(menus, '订单管理', '售后/退款')?.refusal).toBeUndefined();
  expect(find(menusWithout('orderList'), '订单管理', '待付款')?.refusal).toBeUndefined();
});

// A closed setting right closes the service orders too, with its own message, while a closed
// 'ServiceOrder' leaves the settings open.
test.each([
  ['serviceList ServiceOrder', '上门服务设置权限已关闭', '上门服务设置权限已关闭'],
  ['ServiceOrder', undefined, '上门服务订单管理权限已关闭'],
  ['', undefined, undefined],
])('services without "%s"', (hidden, settingRefusal, orderRefusal) => {
  const menus = menusWithout(hidden);
  expect(find(menus, '上门服务管理', '服务设置')?.refusal).toBe(settingRefusal);
  expect(find(menus, '上门服务管理', '全部订单')?.refusal).toBe(orderRefusal);
});

// 'demandTask' removes the only entry of its section, and the empty section goes with it.
test.each([
  ['goodsList explosiveShop', '商品管理'],
  ['goods', '商品管理'],
  ['demandTask', '需求管理'],
  ['orderManage', '上门服务管理'],
])('a role without "%s" has no section %s', (hidden, section) => {
  expect(menusWithout(hidden).map(({ title }) => title)).not.toContain(section);
});

test('each entry keeps its own screen, whichever are left out', () => {
  const [first] = menusWithout('information').find(({ title }) => title === '功能管理')?.entries ?? [];
  expect(first).toMatchObject({ title: '开票信息', route: 'ShopInvoicing' });
  expect(find(menusWithout('', { task_mode: '2' }), '需求管理', '需求任务')?.route).toBe('PlatformDemandList');
});

// The cells are the lengths of the grids left over: six are four payments and two views, the other
// grid holds the four monthly figures.
test.each([
  ['', 3, [6, 4]],
  ['orderExplolist FlowList', 0, [4, 4]],
  ['orderList surveyList', 1, [2]],
  ['orderList orderExplolist surveyList FlowList', 2, []],
])('without "%s" the orders of kind %i count', (hidden, source, cells) => {
  const isHidden = (name: string) => hidden.split(' ').includes(name);
  expect(orderSource(isHidden)).toBe(source);
  expect(figureGrids({ isHidden, record }).map(grid => grid.length)).toEqual(cells);
});
