import { ParcelPage } from '~/component/orders/ParcelPage';
import type { ScreenProps } from '~/core/routeTypes';
import type { ShopOrderRouteParams } from '../routes';
import { shopOrderService } from '../shopOrderService';

/** Where a parcel is that the merchant has sent, or that a buyer sends back. */
export default function BuyerLogisticsPage({ route }: ScreenProps<ShopOrderRouteParams, 'BuyerLogisticsPage'>) {
  const { express_id = '0', express_no = '0' } = route.params ?? {};
  return <ParcelPage load={() => shopOrderService.getExpress({ express_id, express_no })} dayFormat="MM月dd日" />;
}
