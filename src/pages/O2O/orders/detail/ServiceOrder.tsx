/*
 * Shows one order of a home service: the frame loads it, and the blocks draw the goods, the
 * contact and the order's data from that one object. A failed first load closes the screen.
 */
import { ScreenBoundary } from '~/component/CatchError';
import { ServiceContactBlock } from '~/component/orders/ServiceContactBlock';
import type { ScreenProps } from '~/core/routeTypes';
import { OrderGoodsBlock } from '../OrderGoodsBlock';
import { OrderInfoCard } from '../OrderInfoCard';
import { closeSilently, OrderDetailFrame } from './OrderDetailFrame';
import { ServiceWaiting } from './ServiceBlocks';

/** An order of a service at the buyer's home. */
export default function ServiceOrder({ route }: ScreenProps<{ ServiceOrder: { id: number } }, 'ServiceOrder'>) {
  // The contact block is given the goods as well as the address, and is left out when `orderGoods`
  // is empty. The other blocks are drawn in either case.
  return (
    <ScreenBoundary name="ServiceOrder">
      <OrderDetailFrame id={route.params.id} onFailure={closeSilently}>
        {order => (
          <>
            <ServiceWaiting status={order.status} />
            <OrderGoodsBlock order={order} />
            {order.orderGoods.length > 0 && <ServiceContactBlock receiver_address={order.receiver_address} orderGoods={order.orderGoods} />}
            <OrderInfoCard order={order} />
          </>
        )}
      </OrderDetailFrame>
    </ScreenBoundary>
  );
}
