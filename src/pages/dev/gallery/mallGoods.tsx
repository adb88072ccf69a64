/*
 * Turns a fixed table of titles, route names and parameters into rows that navigate when pressed.
 * Ordinary goods are addressed by id and lucky group-buys by cycle_id, so the parameter key has to
 * match the route of its entry. The table types parameters merely as object, which leaves that
 * match to whoever adds a row.
 */
import { ListItem } from '~/component/rows/ListItem';
import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';

/** Goods and lucky group-buys of the sandbox server in all their states. */
const places: [string, RouteName, object][] = [
  ['无规格', 'ZYGoodsDetail', { id: 1003 }],
  ['一组规格', 'ZYGoodsDetail', { id: 1001 }],
  ['两组规格', 'ZYGoodsDetail', { id: 1005 }],
  ['花呗分期', 'ZYGoodsDetail', { id: 1010 }],
  ['限购商品', 'ZYGoodsDetail', { id: 1006 }],
  ['推广任务', 'ZYGoodsDetail', { id: 1008 }],
  ['定金商品', 'ZYGoodsDetail', { id: 1020 }],
  ['已售罄', 'ZYGoodsDetail', { id: 1014 }],
  ['已下架', 'ZYGoodsDetail', { id: 1016 }],
  ['已失效', 'ZYGoodsDetail', { id: 1042 }],
  ['拼团进行中', 'ZYGoodsDetail', { id: 1029 }],
  ['拼团有规格', 'ZYGoodsDetail', { id: 1038 }],
  ['拼团暂无人', 'ZYGoodsDetail', { id: 1030 }],
  ['拼团未开始', 'ZYGoodsDetail', { id: 1032 }],
  ['拼团已结束', 'ZYGoodsDetail', { id: 1034 }],
  ['幸运拼团即将开始', 'ZYluckGoods', { cycle_id: 114 }],
  ['幸运拼团进行中', 'ZYluckGoods', { cycle_id: 903 }],
  ['幸运拼团即将结束', 'ZYluckGoods', { cycle_id: 303 }],
  ['幸运拼团揭晓中', 'ZYluckGoods', { cycle_id: 403 }],
  ['幸运拼团已揭晓', 'ZYluckGoods', { cycle_id: 503 }],
  ['幸运拼团已失效', 'ZYluckGoods', { cycle_id: 603 }],
  ['幸运拼团链接', 'ZYluckGoods', { cycle_id: 2, type: 2 }],
];

/**
 * The title serves as both label and key, so two entries may not share one. Pressing '已售罄', for
 * example, goes to ZYGoodsDetail with { id: 1014 }.
 */
export default function MallGoods() {
  return places.map(([title, name, params]) => (
    <ListItem key={title} title={title} onPress={() => navigationService.goToRoute(name, params)} />
  ));
}
