/*
 * Shows one order of a shop's service, with the assigned worker when there is one to show. The
 * frame loads the order by the route's id and redraws these blocks from each newer answer; the
 * waiting card, for one, goes away once the status is no longer paid.
 */
import { ScreenBoundary } from '~/component/CatchError';
import { ServiceStaffBlock } from '~/component/orders/ServiceStaffBlock';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { OrderGoodsBlock } from '../OrderGoodsBlock';
import { OrderInfoCard } from '../OrderInfoCard';
import { closeSilently, OrderDetailFrame } from './OrderDetailFrame';
import { ServiceInfoBlock, ServiceWaiting } from './ServiceBlocks';

/** An order of a shop's service, for which a worker comes. */
export default function ServiceDetailsOrder({ route }: ScreenProps<{ ServiceDetailsOrder: { id: number } }, 'ServiceDetailsOrder'>) {
  // The boundary stands around the whole frame, not only the blocks. A worker without an `avatar`
  // is left out just as a missing one is; a press on the block opens `StaffDetail` with the
  // worker's id.
  return (
    <ScreenBoundary name="ServiceDetailsOrder">
      <OrderDetailFrame id={route.params.id} onFailure={closeSilently}>
        {order => (
          <>
            <ServiceWaiting status={order.status} />
            <OrderGoodsBlock order={order} />
            <ServiceInfoBlock receiver_address={order.receiver_address} />
            {order.worker?.avatar && (
              <ServiceStaffBlock worker={order.worker} onPress={({ id }) => navigationService.openScreen('StaffDetail', { id }, 'id')} />
            )}
            <OrderInfoCard order={order} />
          </>
        )}
      </OrderDetailFrame>
    </ScreenBoundary>
  );
}
