import { StackActions } from '@react-navigation/native';
import { navigationRef } from '~/core/navigationRef';
import { navigationService } from '~/core/navigationService';
import type { GoodsItem } from './goodsItem';
import { type GoodsRoute, goodsRoute } from './goodsRoute';

export function openGoods(data: GoodsItem, businessType: number, type: string) {
  const route = goodsRoute(data, businessType, type);
  if (route && !returnToOpen(route)) navigationService.goToRoute(route.name, route.params);
}

/** Goes back to a screen that already shows these goods. */
function returnToOpen({ name, params, returnTo }: GoodsRoute): boolean {
  const stack = returnTo && navigationRef.current?.isReady() ? navigationRef.current.getRootState()?.routes : undefined;
  if (!stack || !returnTo) return false;
  const id = String(params[returnTo]);
  const index = stack.findLastIndex(
    screen => screen.name === name && String((screen.params as Record<string, unknown> | undefined)?.[returnTo]) === id,
  );
  if (index < 0) return false;
  const above = stack.length - 1 - index;
  if (above > 0) navigationRef.current?.dispatch(StackActions.pop(above));
  return true;
}
