import { navigationRef } from '~/core/navigationRef';
import type { RouteName } from '~/core/routeTypes';
import type { Screen } from '~/core/useScreen';
import { appEvents } from '~/utils/appEvents';

export const paymentScreens: RouteName[] = ['OtoPaySuccess', 'PaymentOptions', 'SubmitOrders'];

/** Leaves an order's own screen. What belongs to its payment and lies directly below closes too; goods and lists stay. */
export const leaveOrder = (screen: Pick<Screen, 'close'>) => screen.close(...paymentScreens);

/** Leaves the order that the user looks at for the list of all orders: the one that it lies on, or a new one in its place. */
export function leaveToOrderList(screen: Pick<Screen, 'close' | 'replace'>) {
  const below = navigationRef.current?.getRootState()?.routes.slice(0, -1) ?? [];
  if (below.findLast(({ name }) => !paymentScreens.some(screen => screen === name))?.name !== 'MyOTOOrderPage')
    return screen.replace('MyOTOOrderPage', { tag: 0 });
  appEvents.emit('RefreshOTOOrderList', { tag: 0 });
  leaveOrder(screen);
}
