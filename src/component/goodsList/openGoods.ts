/*
 * Turns goods into navigation: a route with `returnTo` goes through `openScreen`, one without it
 * through `goToRoute`, and an unknown business does nothing.
 */
import { navigationService } from '~/core/navigationService';
import type { GoodsItem } from './goodsItem';
import { goodsRoute } from './goodsRoute';

export function openGoods(data: GoodsItem, businessType: number, type: string) {
  const route = goodsRoute(data, businessType, type);
  if (!route) return;
  const { name, params, returnTo } = route;
  if (returnTo) navigationService.openScreen(name, params, returnTo);
  else navigationService.goToRoute(name, params);
}
