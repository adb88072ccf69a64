/*
 * Pins down how `readLink` translates a link into steps, without carrying any of them out. One
 * table holds a link, the caller's business and the exact steps expected, so a new kind of link
 * needs a row here. The links are partly server data in loose shapes, which is why ids come as
 * numbers and as texts, and why some kinds are missing, unknown or named like built-in properties.
 * The cart has a test of its own, because its step holds a function that can't be compared and has
 * to be run.
 */
import type { JumpLink } from '~/core/jumpTypes';
import type { RouteName } from '~/core/routeTypes';
import { hostControl } from '~/host/control';
import { type JumpStep, readLink } from './jumpTable';

/**
 * A `route` is left for the caller to open; the two kinds of push below are carried out by the
 * link itself. The same screen under another kind of step is therefore a different result.
 */
const route = (routeName: string, params?: object): JumpStep => ({ do: 'route', routeName, params });
const push = (routeName: RouteName, params?: object): JumpStep => ({ do: 'push', routeName, params });
/**
 * A push that waits for location access. In the table it is used for pages of local life and for
 * web pages.
 */
const pushLocated = (routeName: RouteName, params?: object): JumpStep => ({ do: 'pushLocated', routeName, params });

const title = '标题';
/**
 * The numbers that a link or its caller gives as `businessType`. The same link can lead elsewhere
 * for each: a shop link opens 'ShopIndex' with 3 and 'BusinessDetails' with 2.
 */
const [guide, localLife, mall] = [1, 2, 3];
/**
 * Used in two rows that differ only in the caller's business: with 1 the page is a plain route,
 * with 2 it waits for location, and the number is passed on to the page in both.
 */
const module = { type: 'module', id: 6, title, data: { source_type: 2 } };
const modulePage = { title, modId: 6, field: '', source_type: 2 };

// The link's own business goes before the caller's, unless it is 0. The text '3' also displaces
// the caller's 3 but doesn't count as the mall, so that shop link opens the local shop 6. A mall
// shop is found by `id`, a local one by `shop_id`. With both a type and a page, the type's step
// comes first; onboarding drops the page, as its row with 'http' shows. Names such as
// 'constructor' and '__proto__' must give no steps, which a bare lookup in an object would not
// ensure. `JSON.parse` supplies values that the link's type forbids.
it.each<[string, JumpLink, number | undefined, JumpStep[]]>([
  [
    'affiliate goods of an app link',
    { type: 'applinks', applinksData: { type: '1', goods_id: '8' } },
    undefined,
    [route('TaoDetails', { goodsId: '8' })],
  ],
  [
    'mall goods of an app link',
    { type: 'applinks', applinksData: { type: '2', goods_id: 8 } },
    undefined,
    [route('ZYGoodsDetail', { id: 8 })],
  ],
  [
    'local goods of an app link',
    { type: 'applinks', applinksData: { type: '3', goods_id: 8 } },
    undefined,
    [route('ProductDetails', { productDetailId: 8 })],
  ],
  [
    'a local shop of an app link',
    { type: 'applinks', applinksData: { type: 'o2o', shop_id: 9 } },
    undefined,
    [route('BusinessDetails', { shop_id: 9 })],
  ],
  [
    'a mall shop of an app link',
    { type: 'applinks', applinksData: { type: 'mall', shop_id: 9 } },
    undefined,
    [route('ShopIndex', { shop_id: 9 })],
  ],
  ['an unknown app link', { type: 'applinks', applinksData: { type: '4', goods_id: 8 } }, undefined, []],
  ['an app link whose kind is no text', JSON.parse('{"type":"applinks","applinksData":{"type":1}}'), undefined, []],
  ['an app link without data', { type: 'applinks' }, undefined, []],
  ['a notification', { type: 'appNotification', notification: { extras: 'x' } }, undefined, [route('messagemain', { extras: 'x' })]],
  ['a home function', { type: 'static', id: '3', title }, guide, [route('search', { title })]],
  ['a home function that does not exist', { type: 'static', id: 14, title }, guide, []],
  ['a home function named like a built-in property', { type: 'static', id: 'constructor' }, guide, []],
  ['a goods module', module, guide, [route('moduledetail', { ...modulePage, businessType: 1 })]],
  ['a goods module of local life', module, localLife, [pushLocated('moduledetail', { ...modulePage, businessType: 2 })]],
  ['a channel', { type: 'channel', title, data: { url: 'u' } }, guide, [route('channeler', { title, link: 'u' })]],
  ['a decorated page', { type: 'custom', id: 4 }, guide, [push('CustomDecoration', { id: 4 })]],
  ['a named page', { type: 'functional', title, data: { name: 'OtoShopCar' } }, guide, [route('OtoShopCar', { title })]],
  ['a named page of a "more" menu', { type: 'head_more', title, data: { name: 'LiveList' } }, mall, [route('LiveList', { title })]],
  ['a named page without a name', { type: 'functional', title }, guide, []],
  [
    'self-run onboarding',
    { type: 'head_more', data: { name: 'EnterOne', type: 'zy' }, typeLink: 'http' },
    mall,
    [{ do: 'enter', subject: 'zy' }],
  ],
  ['local-life onboarding', { type: 'functional', data: { name: 'EnterOne' } }, mall, [{ do: 'enter', subject: 'oto' }]],
  ['mall goods', { type: 'mall_module', id: 5 }, mall, [route('ZYGoodsDetail', { id: 5 })]],
  ['lucky mall goods', { type: 'mall_module', id: 5, source_type: '3' }, mall, [{ do: 'toast', text: '幸运评团商品跳转' }]],
  ['local goods', { type: 'mall_module', id: 5 }, localLife, [pushLocated('ProductDetails', { productDetailId: 5 })]],
  [
    'hot local goods',
    { type: 'mall_module', id: 5, source_type: 1 },
    localLife,
    [pushLocated('ExplosiveProductsDetails', { productDetailId: 5 })],
  ],
  [
    'lucky local goods',
    { type: 'mall_module', id: 5, source_type: '2' },
    localLife,
    [pushLocated('ExplosiveProductsDetails', { productDetailId: 5 })],
  ],
  ['a mall shop', { type: 'item_shop', id: 5, shop_id: 6 }, mall, [route('ShopIndex', { shop_id: 5 })]],
  ['a local shop', { type: 'item_shop', id: 5, shop_id: 6 }, localLife, [pushLocated('BusinessDetails', { shop_id: 6 })]],
  ['a shop category', { type: 'shop_category', id: 5, title }, localLife, [{ do: 'shopCategory', category_id: 5, category_name: title }]],
  [
    'a partner',
    { type: 'third_party', title, data: { name: 'phone_card', id: 2 } },
    guide,
    [{ do: 'partner', link: { name: 'phone_card', id: 2, title } }],
  ],
  ['the business school', { type: 'promotion', data: { name: 'BusinessCollege' } }, guide, [push('BusinessSchoolPage')]],
  ['promoted coupons', { type: 'promotion', data: { name: 'Coupon' } }, guide, [push('CouponCenter', { type: 'BusinessCollege' })]],
  ['the task square', { type: 'promotion', data: { name: 'TaskSquare' } }, guide, [push('TaskSquare', { type: 'BusinessCollege' })]],
  ['an unknown promotion', { type: 'promotion', data: { name: 'toString' } }, guide, []],
  ['coupons', { type: 'coupon', ids: '1,2' }, guide, [push('CouponCenter', { type: 'coupon', ids: '1,2' })]],
  ['an article', { type: 'school', id: 5 }, guide, [push('BusinessDetailPage', { id: 5 })]],
  ['a lucky group-buy', { type: 'lucky_group', id: 5 }, guide, [route('ZYluckGoods', { cycle_id: 5, type: 2 })]],
  ['a home service', { type: 'home_category', id: 5 }, guide, [route('ServiceGoods', { id: 5 })]],
  ['a web page', { typeLink: 'http', title, url: 'u' }, guide, [pushLocated('linker', { title, link: 'u' })]],
  ['a JD page', { typeLink: 'JD', jd_url: 'u' }, guide, [{ do: 'openJd', url: 'u' }]],
  ['a Taobao page', { typeLink: 'TB', tb_url: 'u' }, guide, [{ do: 'openTaobao', url: 'u' }]],
  [
    'a mini program',
    { typeLink: 'app', userName: 'gh_1', appPath: '/p' },
    guide,
    [{ do: 'openMiniProgram', userName: 'gh_1', path: '/p' }],
  ],
  ['a page for mini programs only', { typeLink: 'mini' }, guide, [{ do: 'toast', text: 'App暂不支持该功能' }]],
  [
    'both a type and a page',
    { type: 'channel', title, data: { url: 'c' }, typeLink: 'http', url: 'u' },
    guide,
    [route('channeler', { title, link: 'c' }), pushLocated('linker', { title, link: 'u' })],
  ],
  ['unknown kinds', { type: '__proto__', typeLink: 'constructor' }, guide, []],
  ['its own business before the caller’s', { type: 'item_shop', id: 5, businessType: 3 }, localLife, [route('ShopIndex', { shop_id: 5 })]],
  ['the caller’s business when its own is 0', { type: 'item_shop', id: 5, businessType: 0 }, mall, [route('ShopIndex', { shop_id: 5 })]],
  [
    'a business that is no number',
    JSON.parse('{"type":"item_shop","id":5,"shop_id":6,"businessType":"3"}'),
    mall,
    [pushLocated('BusinessDetails', { shop_id: 6 })],
  ],
  ['nothing', {}, undefined, []],
])('reads %s', (_, link, business, steps) => {
  // The number and the order of the steps count. Properties that are undefined are passed over by
  // `toEqual`, so a step without parameters matches whether `params` is left out or undefined.
  expect(readLink(link, business)).toEqual(steps);
});

// The id has to work as a number and as a text. 'mini' would add a toast of its own, so the empty
// rest proves that the cart suppresses the page part of the link.
it.each([7, '7'])('reads the function id %j as the Taobao cart alone', id => {
  // The host's record of calls is emptied for each id, or the second run would count two openings.
  hostControl.reset();
  const [cart, ...others] = readLink({ type: 'static', id, typeLink: 'mini' });
  // The check narrows the type, since only a `run` step has an action. With any other step nothing
  // is called, and the count below fails.
  if (cart?.do === 'run') cart.action();
  expect(hostControl.callsTo('toviAlbc.openShopCar')).toHaveLength(1);
  expect(others).toEqual([]);
});
