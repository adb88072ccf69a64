/*
 * Draws a fixed table of destinations as tappable rows. A press hands the entry's route name and
 * parameters to the navigation service unchanged, so the table alone decides where a row leads.
 * Titles double as React keys and must stay distinct.
 */
import { ListItem } from '~/component/rows/ListItem';
import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';

/**
 * Spreads into the last two places of an entry: regular(2001) yields 'ProductDetails' and {
 * productDetailId: 2001 }. The const assertion keeps the pair a tuple with a literal route name,
 * which the table's type demands.
 */
const regular = (id: number) => ['ProductDetails', { productDetailId: id }] as const;
const timed = (id: number) => ['ExplosiveProductsDetails', { productDetailId: id }] as const;

/** Local-life goods of the sandbox server in all their states, and the forms that review them. */
const places: [string, ...(readonly [RouteName, object])][] = [
  ['到店商品', ...regular(2001)],
  ['两组规格', ...regular(2007)],
  ['服务商品', ...regular(2005)],
  ['已售完', ...regular(2014)],
  ['推广任务', ...regular(2004)],
  ['升级与合伙人', ...regular(2003)],
  ['已下架', ...regular(1)],
  ['爆品进行中', ...timed(2101)],
  ['爆品未开始', ...timed(2103)],
  ['爆品三天后', ...timed(2105)],
  ['爆品已结束', ...timed(2107)],
  ['爆品已抢完', ...timed(2108)],
  ['拼团进行中', ...timed(2201)],
  ['拼团未开始', ...timed(2203)],
  ['拼团已揭晓', ...timed(2207)],
  ['拼团已失效', ...timed(2214)],
  ['评价店铺', 'StoreEvalate', { shop_id: 501 }],
  ['我的本地订单', 'MyOTOOrderPage', { tag: 0 }],
];

export default function LocalGoods() {
  return places.map(([title, name, params]) => (
    <ListItem key={title} title={title} onPress={() => navigationService.goToRoute(name, params)} />
  ));
}
