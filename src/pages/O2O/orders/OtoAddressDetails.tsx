/*
 * Hands ParcelPage a loader that asks for the parcel by its express id and number.
 */
import { ParcelPage } from '~/component/orders/ParcelPage';
import type { ScreenProps } from '~/core/routeTypes';
import { otoOrderService } from '~/services/otoOrderService';

/**
 * Taken from the service, so the route's params follow its signature.
 */
type Params = Parameters<typeof otoOrderService.lookExpress>[0];

/** Where the parcel of an order is. */
export default function OtoAddressDetails({ route }: ScreenProps<{ OtoAddressDetails: Params }, 'OtoAddressDetails'>) {
  const { express_id, express_no } = route.params;
  return <ParcelPage load={() => otoOrderService.lookExpress({ express_id, express_no })} dayFormat="MM-dd" />;
}
