import type { RouteName } from '~/core/routeTypes';
import type { Screen } from '~/core/useScreen';
import { appEvents, localOrdersChanged } from '~/utils/appEvents';
import { paymentScreens } from '../orders/leaveOrder';

/** From the order's own screen to the notice that a request was sent. */
const afterSaleScreens: RouteName[] = ['AfterSale', 'ApplicationSelect', 'ToBeReceived', 'Refunds', 'RefundsReimburse', 'LogisticsWrite'];

const orderScreens: RouteName[] = [
  'Logdetails',
  'Writedetails',
  'HotOrder',
  'LuckyLogdetails',
  'LuckyWritedetails',
  'BusinessOrder',
  'ServiceDetailsOrder',
  'ServiceOrder',
];

/** Back at the order that the request is about. */
export const closeAfterSale = (screen: Pick<Screen, 'close'>) => screen.close(...afterSaleScreens);

/** Past that order too, and what belongs to its payment. */
export const closeWithOrder = (screen: Pick<Screen, 'close'>) => screen.close(...afterSaleScreens, ...orderScreens, ...paymentScreens);

/** The order, its refund and the lists show what was sent. */
export function tellOfRefund() {
  localOrdersChanged();
  appEvents.emit('refundOrder');
}
