/*
 * Turns a link into an ordered list of steps, without carrying out any of them. `readLink` looks
 * up the link's `type` in one table and its `typeLink` in another; what it finds is a rule that
 * takes the link and the business in force and gives a step or undefined. Some rules look further
 * into a smaller table, by function id, app link type or promotion name. All these lookups go
 * through `entry`, so an unknown key gives no step instead of an error.
 */
import { localLife, mall, QdzPageName, ZyPageName } from '~/config/constants';
import type { JumpLink, PartnerLink } from '~/core/jumpTypes';
import type { RouteName } from '~/core/routeTypes';
import { toviAlbc } from '~/host/toviAlbc';

/** One thing that a link asks for. "located" steps wait until location access is granted. */
export type JumpStep =
  | { do: 'route'; routeName: string; params?: object }
  | { do: 'run'; action: () => void }
  | { do: 'push' | 'pushLocated'; routeName: RouteName; params?: object }
  | { do: 'shopCategory'; category_id: JumpLink['id']; category_name: JumpLink['title'] }
  | { do: 'enter'; subject: 'zy' | 'oto' }
  | { do: 'partner'; link: PartnerLink }
  | { do: 'toast'; text: string }
  | { do: 'openJd' | 'openTaobao'; url: string }
  | { do: 'openMiniProgram'; userName: string; path: string };

/**
 * Undefined means that the rule has nothing to open; `readLink` leaves it out of the list.
 */
type Rule = (link: JumpLink, business: number | undefined) => JumpStep | undefined;

const route = (routeName: RouteName, params?: object): JumpStep => ({ do: 'route', routeName, params });
const push = (routeName: RouteName, params?: object): JumpStep => ({ do: 'push', routeName, params });
const pushLocated = (routeName: RouteName, params?: object): JumpStep => ({ do: 'pushLocated', routeName, params });

/** Keys come from outside, so "constructor" must find nothing. */
const entry = <T>(table: Record<string, T>, key: unknown): T | undefined =>
  (typeof key === 'string' || typeof key === 'number') && Object.hasOwn(table, key) ? table[key] : undefined;

/** Target of a "static" link by its function id: a route, or an action to run. */
const QdzPageMap: Record<string, RouteName | (() => void)> = {
  1: QdzPageName.SuperSearch,
  2: QdzPageName.TikTok,
  3: QdzPageName.Search,
  4: QdzPageName.Message,
  5: QdzPageName.SuCai,
  6: QdzPageName.RushToBuy,
  // The only action among these targets: `static` turns it into a "run" step, and `readLink` then
  // returns that step alone.
  [QdzPageName.ShopCar]: () => void toviAlbc.openShopCar(),
  8: QdzPageName.TmallMarket,
  9: QdzPageName.TmallGuoji,
  10: QdzPageName.TmallSx,
  11: QdzPageName.TmallJx,
  12: QdzPageName.TmallYy,
  13: QdzPageName.JuHuaSuan,
  15: QdzPageName.FlashSale,
  module: QdzPageName.GoodModule,
};

/**
 * Keyed by `applinksData.type`, not by the link's own `type`. The `applinks` rule lets only
 * strings through, so "1" finds the first rule but the number 1 finds none.
 */
const appLinks: Record<string, Rule> = {
  1: ({ applinksData }) => route(QdzPageName.GoodDetail, { goodsId: applinksData?.goods_id }),
  2: ({ applinksData }) => route('ZYGoodsDetail', { id: applinksData?.goods_id }),
  3: ({ applinksData }) => route('ProductDetails', { productDetailId: applinksData?.goods_id }),
  o2o: ({ applinksData }) => route('BusinessDetails', { shop_id: applinksData?.shop_id }),
  mall: ({ applinksData }) => route('ShopIndex', { shop_id: applinksData?.shop_id }),
};

/**
 * These steps are built once and shared by all links with the same name, so whoever receives one
 * must not change it.
 */
const promotions: Record<string, JumpStep> = {
  BusinessCollege: push('BusinessSchoolPage'),
  Coupon: push('CouponCenter', { type: 'BusinessCollege' }),
  TaskSquare: push('TaskSquare', { type: 'BusinessCollege' }),
};

/**
 * For the `EnterOne` name, any `data.type` other than "zy", even a missing one, enters as "oto".
 * Any other name is used as the route name unchecked, which is why the step is written out here:
 * `route` takes only a known `RouteName`.
 */
const namedPage: Rule = ({ data, title }) => {
  if (data?.name === ZyPageName.EnterOne) return { do: 'enter', subject: data.type === 'zy' ? 'zy' : 'oto' };
  return data?.name ? { do: 'route', routeName: data.name, params: { title } } : undefined;
};

const byType: Record<string, Rule> = {
  applinks: (link, business) =>
    typeof link.applinksData?.type === 'string' ? entry(appLinks, link.applinksData.type)?.(link, business) : undefined,
  appNotification: ({ notification = {} }) => route(QdzPageName.Message, notification),
  static: ({ id, title }) => {
    const target = entry(QdzPageMap, id);
    if (typeof target === 'function') return { do: 'run', action: target };
    return target ? route(target, { title }) : undefined;
  },
  // The page and its params are the same in both cases; only in local life does the step wait for
  // location.
  module: ({ id, title, data }, business) => {
    const params = { title, modId: id, businessType: business, field: '', source_type: data?.source_type };
    return business === localLife ? pushLocated(QdzPageName.GoodModule, params) : route(QdzPageName.GoodModule, params);
  },
  channel: ({ title, data }) => route(QdzPageName.Channel, { title, link: data?.url }),
  custom: ({ id }) => push('CustomDecoration', { id }),
  head_more: namedPage,
  functional: namedPage,
  // `source_type` may arrive as text, so it is made a number before comparing. Outside the mall
  // "2" becomes 2 and opens `ExplosiveProductsDetails`, while a missing one counts as 0 and opens
  // `ProductDetails`.
  mall_module: ({ id, source_type = 0 }, business) => {
    const source = Number(source_type);
    if (business === mall) return source === 3 ? { do: 'toast', text: '幸运评团商品跳转' } : route('ZYGoodsDetail', { id });
    return pushLocated(source === 1 || source === 2 ? 'ExplosiveProductsDetails' : 'ProductDetails', { productDetailId: id });
  },
  // In the mall the link's `id` is itself the shop's id; elsewhere the shop comes from `shop_id`.
  item_shop: ({ id, shop_id }, business) =>
    business === mall ? route('ShopIndex', { shop_id: id }) : pushLocated('BusinessDetails', { shop_id }),
  shop_category: ({ id, title }) => ({ do: 'shopCategory', category_id: id, category_name: title }),
  third_party: ({ data, title }) => ({ do: 'partner', link: { name: data?.name, id: data?.id, title } }),
  promotion: ({ data }) => entry(promotions, data?.name),
  coupon: ({ ids }) => push('CouponCenter', { type: 'coupon', ids }),
  school: ({ id }) => push('BusinessDetailPage', { id }),
  lucky_group: ({ id }) => route('ZYluckGoods', { cycle_id: id, type: 2 }),
  home_category: ({ id }) => route('ServiceGoods', { id }),
};

/**
 * Looked up by `typeLink`, independently of `type`, so one link can give a step from each table.
 * Missing addresses become empty strings, because these steps require text.
 */
const byLinkKind: Record<string, Rule> = {
  http: ({ title, url }) => pushLocated(QdzPageName.Linker, { title, link: url }),
  JD: ({ jd_url = '' }) => ({ do: 'openJd', url: jd_url }),
  TB: ({ tb_url = '' }) => ({ do: 'openTaobao', url: tb_url }),
  app: ({ userName = '', appPath = '' }) => ({ do: 'openMiniProgram', userName, path: appPath }),
  mini: () => ({ do: 'toast', text: 'App暂不支持该功能' }),
};

/** What a link asks for, in order. The link's own business counts before the caller's. */
export function readLink(link: JumpLink, businessType?: number): JumpStep[] {
  // With `||` a business of 0 on the link also gives way: 0 on the link and 2 from the caller make
  // 2.
  const business = link.businessType || businessType;
  const first = entry(byType, link.type)?.(link, business);
  // These two steps stand alone, so `typeLink` is not even looked at.
  if (first?.do === 'run' || first?.do === 'enter') return [first];
  const second = entry(byLinkKind, link.typeLink)?.(link, business);
  // Leaves none, one or two steps. A "channel" link with `typeLink` "http" gives its route first
  // and the pushed web page second.
  return [first, second].filter(step => step !== undefined);
}
