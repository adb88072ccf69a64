import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';
import type { ShopOrderRouteParams } from './routes';

/** Opens a screen of the merchant's orders. One that is open for the same order shows again. */
export const openOrderScreen = <Name extends keyof ShopOrderRouteParams & RouteName>(name: Name, params?: ShopOrderRouteParams[Name]) =>
  navigationService.openScreen(name, params as { orderId?: unknown } | undefined, 'orderId');
