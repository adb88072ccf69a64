/*
 * Renders cells through `GoodItem`, the way the list picks them, and compares the text on screen
 * with what should and should not appear. A table covers combinations of layout type and business
 * type, with small changes to one shared item. The tests after it cover what a single render can't
 * show: settings that change in the store, refreshed goods, and a sale that ends while its cell is
 * mounted.
 */
import { act, render, screen } from '@testing-library/react-native';
import { appStore } from '~/core/appStore';
import { GoodItem } from '../GoodItem';
import type { GoodsItem } from '../goodsItem';
import { shownText } from './shownText';

/**
 * The base that each case extends. It has no description and no sale times, which is why the plain
 * guide row expects 暂无简介 and the best seller 活动已结束. Prices carry trailing zeros on purpose of the
 * check: "168.00" must read 168, and "3.50" must read 3.5.
 */
const goods: GoodsItem = {
  item_id: 1,
  title: '春茶',
  shop_name: '茶事',
  zk_final_price: '168.00',
  coupon_after_price: '118.00',
  coupon_amount: '50',
  share_commission: '3.50',
  self_buy_commission: '2.5',
  buyers_amount: 12,
};

// The store is one object shared by the tests, and some of them change it, so each starts from the
// same settings. The spread keeps the other fields of the configuration.
beforeEach(() => {
  // Mode 1 goes with the names 分享赚 and 自购省; a later test switches to 2 and expects 分享返.
  appStore.creditConfig = { app_config_credit: { rebate_mode: 1 } };
  appStore.appConfig = {
    ...appStore.appConfig,
    is_audit_version: false,
    commission_name: {
      discount_share_commission: '分享赚',
      return_money_share_commission_name: '分享返',
      discount_self_buy_commission_name: '自购省',
      return_money_self_buy_commission_name: '自购返',
    },
  };
});

/** All that a cell says. */
async function textsOf(type: string, businessType: number, more: GoodsItem = {}) {
  // `more` is spread last, so a case can replace a field of the base, even with null or an empty
  // string.
  await render(<GoodItem type={type} businessType={businessType} data={{ ...goods, ...more }} />);
  // Non-breaking spaces become plain ones, so that expected strings can be typed with an ordinary
  // space.
  return shownText().replace(/\u00a0/g, ' ');
}

type Case = [name: string, type: string, business: number, more: GoodsItem, shown: string[], hidden: string[]];

// Some rows pin down differences that are easy to level out by mistake. A discount of 12 is hidden
// in the mall row but shown in the mall card. An upgrade commission of 10 replaces 3.5 when
// `upgrade_earn` is "1", but not when it is 0. A group-buy with a stock of 0 must not read as sold
// out, because its poster gets a fixed stock.
test.each<Case>([
  ['guide row', 'default_h', 1, {}, ['分享赚 ￥ 3.5', '暂无简介', '￥168', '12人已买', '券后价￥118', '50元券'], ['自购省', '茶事']],
  ['search row', 'search_h', 1, { shortTitle: '短', item_description: '' }, ['短', '茶事'], ['春茶', '暂无简介']],
  ['self-buy row', 'search_h_zg', 1, { self_buy_commission: 0 }, [], ['分享赚', '自购省']],
  ['no commission', 'search_h', 1, { share_commission: null as never }, [], ['分享赚', 'null', 'NaN']],
  ['larger commission after an upgrade', 'search_h', 1, { upgrade_earn: '1', upgrade_share_commission: '10' }, ['分享赚 ￥ 10'], []],
  ['upgrade that does not count', 'search_h', 1, { upgrade_earn: 0, upgrade_share_commission: 10 }, ['￥ 3.5'], []],
  [
    'flash sale',
    'flash',
    1,
    { boughtNum: 0, finalPrice: 9.9, couponMoney: 5, flashStatusText: '已开抢', status: 1 },
    ['月销量 12', '￥9.9', '5元券', '马上抢'],
    [],
  ],
  ['mall row', 'search_h', 3, { level_discount: '9.5' }, ['售价:168', '会员价', '￥118', '9.5折'], ['元券']],
  ['mall row without discount', 'search_h', 3, { level_discount: 12 }, [], ['折']],
  ['mall card', 'search_v', 3, { level_discount: 12 }, ['12折'], []],
  ['mall card without discount', 'search_v', 3, { level_discount: '' }, [], ['折']],
  ['local row', 'search_h', 2, { distance: 1234, street_name: '文艺路', tip: '可退' }, ['茶事文艺路', '可退1.23km', '¥118', '¥168'], []],
  ['new goods', 'new', 1, {}, ['已售 12'], ['分享赚', '券后价', '元券']],
  ['hot goods', 'hot', 1, {}, ['抢', '50元券', '分享赚 ￥ 3.5'], []],
  [
    'local hot goods',
    'search_v',
    2,
    { source_type: '1', status_name: '已抢 9 份', stock: 0 },
    ['商品已抢完', '已抢 9 份'],
    ['茶事', '分享赚'],
  ],
  ['small local card', 'default_v', 2, {}, ['0折'], ['人已买']],
  ['unknown business', 'search_v', 9, {}, ['春茶', '12人已买'], ['118']],
  ['best seller', 'search_h_baopin', 2, { distance: 0 }, ['分享赚¥3.5', '0.00km', '0折', '活动已结束'], []],
  ['best seller without earnings', 'default_h_zg_baopin', 2, { self_buy_commission: 0 }, ['茶事'], ['自购省']],
  ['best-seller card', 'search_v_zg_baopin', 2, {}, ['自购省 ￥2.5'], []],
  [
    'group-buy row',
    'HorPinSelfDesc',
    3,
    { zk_final_price: 12345, stock: 0 },
    ['原价: ¥1.2w', '自购省¥2.5', '已拼12件', '拼团商品'],
    ['抢完'],
  ],
  ['group-buy card', 'VerPinShareShop', 3, { zk_final_price: 1234 }, ['￥1234'], []],
  ['group-buy card without room', 'VerPinShareShop', 3, { zk_final_price: 123456.78 }, ['分享赚¥3.5'], ['123456']],
  ['small group-buy card', 'zy_default_v', 3, {}, ['拼团商品', '￥168', '￥118'], ['分享赚']],
])('%s', async (_, type, business, more, shown, hidden) => {
  // Both lists are matched as substrings of the whole text, so a short entry such as 折 rules out a
  // discount of whatever size.
  const texts = await textsOf(type, business, more);
  for (const text of shown) expect(texts).toContain(text);
  for (const text of hidden) expect(texts).not.toContain(text);
});

test('the audit version hides what sharing earns, but not what buying saves', async () => {
  appStore.appConfig = { ...appStore.appConfig, is_audit_version: true };
  expect(await textsOf('search_v', 1)).not.toContain('分享赚');
  expect(await textsOf('search_v_zg', 1)).toContain('自购省');
  // The flag is still on here, so this shows that the local best seller keeps its sharing
  // commission.
  expect(await textsOf('default_h_baopin', 2)).toContain('分享赚');
});

test('a shown cell follows the names of commissions', async () => {
  await textsOf('default_h', 1);
  // Nothing is rendered again by hand, so the new name can appear only if the cell observes the
  // store. `act` lets that redraw finish before the text is read.
  await act(async () => {
    appStore.creditConfig = { app_config_credit: { rebate_mode: 2 } };
  });
  expect(shownText()).toContain('分享返');
});

test('a refresh reaches a countdown that stands still', async () => {
  const now = Math.floor(Date.now() / 1000);
  const sale = { source_type: 1, publish_start_at: now - 9, publish_end_at: now + 9 * 86400 };
  expect(await textsOf('search_v', 2, { ...sale, stock: 1 })).toContain('距离结束');
  // The times are the same as before and only the stock drops to 0, so the new text has to come
  // from the new props and not from a tick of the clock.
  await screen.rerender(<GoodItem type="search_v" businessType={2} data={{ ...goods, ...sale, stock: 0 }} />);
  expect(shownText()).toContain('商品已抢完');
});

test('a running group-buy hides how many have bought, until it ends', async () => {
  const now = Math.floor(Date.now() / 1000);
  // The functions listed stay real because asynchronous rendering relies on them; the date and
  // intervals are faked and move when told to.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate', 'setTimeout', 'performance'] });
  expect(await textsOf('VerPinShareShop', 3, { group_buy_start_time: now - 9, group_buy_end_time: now + 5 })).not.toContain('已拼');
  // The sale ends 5 seconds after `now`, so 7 seconds carry the clock safely past the end, and the
  // count of 12 comes back.
  await act(async () => jest.advanceTimersByTime(7000));
  expect(shownText()).toContain('已拼12件');
  // Puts the real clock back, since this file has no hook that does it after each test.
  jest.useRealTimers();
});
