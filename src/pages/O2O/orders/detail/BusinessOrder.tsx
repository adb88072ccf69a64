/*
 * Shows a bill inside OrderDetailFrame, which passes the order to the function below. There is no
 * address card, and the after-sale button belongs to the whole order when its category is bill.
 */
import type { ScreenProps } from '~/core/routeTypes';
import { OrderGoodsBlock } from '../OrderGoodsBlock';
import { OrderInfoCard } from '../OrderInfoCard';
import { closeSilently, OrderDetailFrame } from './OrderDetailFrame';

/** A bill that was paid in a shop. */
export default function BusinessOrder({ route }: ScreenProps<{ BusinessOrder: { id: number } }, 'BusinessOrder'>) {
  return (
    <OrderDetailFrame id={route.params.id} sendsPosition onFailure={closeSilently}>
      {order => (
        <>
          <OrderGoodsBlock order={order} />
          <OrderInfoCard order={order} />
        </>
      )}
    </OrderDetailFrame>
  );
}
