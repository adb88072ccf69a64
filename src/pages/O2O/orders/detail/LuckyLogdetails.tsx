/*
 * Shows one lucky group-buy order with shipped goods inside the shared frame. The frame loads the
 * order by the route's id and calls the child function only once it has one, so the blocks can
 * read the order without a check for its absence. No state is kept here.
 */
import { NoRefundNotice } from '~/component/orders/NoRefundNotice';
import type { ScreenProps } from '~/core/routeTypes';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import { OrderGoodsBlock } from '../OrderGoodsBlock';
import { OrderInfoCard } from '../OrderInfoCard';
import { ReceiverAddressCard } from '../ReceiverAddressCard';
import { LuckyGroupBlock } from './LuckyGroupBlock';
import { closeSilently, OrderDetailFrame } from './OrderDetailFrame';
import { PurchaseNotice } from './PurchaseNotice';

/** An order of a lucky group-buy whose goods are delivered. */
export default function LuckyLogdetails({ route }: ScreenProps<{ LuckyLogdetails: { id: number } }, 'LuckyLogdetails'>) {
  // A failed first load closes the screen, so the frame's retry view is not reached. With
  // `isInStore` false the notice gives shipping terms: a `delivery_expire_day` of 3 reads
  // 抢购成功后3天内发货.
  return (
    <OrderDetailFrame
      id={route.params.id}
      onFailure={closeSilently}
      renderTop={({ status }) => status === OtoOrderStatus.unpaid && <NoRefundNotice />}
    >
      {order => (
        <>
          <LuckyGroupBlock order={order} />
          <ReceiverAddressCard receiver_address={order.receiver_address} />
          <OrderGoodsBlock order={order} sale="lucky" />
          <OrderInfoCard order={order} />
          <PurchaseNotice order={order} isInStore={false} event="抢购成功" />
        </>
      )}
    </OrderDetailFrame>
  );
}
