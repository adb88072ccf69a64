/*
 * Shows the receiver, the goods and the order's details inside OrderDetailFrame. As no sale is
 * passed, the goods block may offer after-sale and show a shop discount, which it doesn't for hot
 * goods.
 */
import type { ScreenProps } from '~/core/routeTypes';
import { OrderGoodsBlock } from '../OrderGoodsBlock';
import { OrderInfoCard } from '../OrderInfoCard';
import { ReceiverAddressCard } from '../ReceiverAddressCard';
import { closeSilently, OrderDetailFrame } from './OrderDetailFrame';

/** An order of delivered goods. */
export default function Logdetails({ route }: ScreenProps<{ Logdetails: { id: number } }, 'Logdetails'>) {
  return (
    <OrderDetailFrame id={route.params.id} onFailure={closeSilently}>
      {order => (
        <>
          <ReceiverAddressCard receiver_address={order.receiver_address} />
          <OrderGoodsBlock order={order} />
          <OrderInfoCard order={order} />
        </>
      )}
    </OrderDetailFrame>
  );
}
