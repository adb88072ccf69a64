/*
 * Shows an order of hot goods in one of two forms, chosen by the route's jumpType and not by the
 * order. Each loaded order is also handed to otoOrderDetailStore through onLoad.
 */
import type { ScreenProps } from '~/core/routeTypes';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import { OrderGoodsBlock } from '../OrderGoodsBlock';
import { OrderInfoCard } from '../OrderInfoCard';
import { ReceiverAddressCard } from '../ReceiverAddressCard';
import { OrderDetailFrame } from './OrderDetailFrame';
import { otoOrderDetailStore } from './otoOrderDetailStore';
import { PurchaseNotice } from './PurchaseNotice';
import { ShopAddressBlock } from './ShopAddressBlock';
import { VoucherCard } from './VoucherCard';
import { hasVouchers } from './voucherState';

interface Params {
  id: number;
  /** 2: goods used in the shop; else delivered ones. */
  jumpType?: number;
}

/** An order of hot goods. */
export default function HotOrder({ route }: ScreenProps<{ HotOrder: Params }, 'HotOrder'>) {
  const { id, jumpType } = route.params;
  // Number lets a text '2' count too. A missing jumpType becomes NaN, which equals nothing, so the
  // goods are treated as delivered.
  const isInStore = Number(jumpType) === 2;
  // The shop's address waits until the order is no longer unpaid. The 'hot' sale removes the
  // after-sale buttons and the shop discount from the goods block.
  return (
    <OrderDetailFrame id={id} sendsPosition pullable onLoad={otoOrderDetailStore.updateOtoOrderDetail}>
      {order => (
        <>
          {!isInStore && <ReceiverAddressCard receiver_address={order.receiver_address} />}
          {isInStore && order.status !== OtoOrderStatus.unpaid && <ShopAddressBlock shop={order.shop} />}
          {isInStore && hasVouchers(order) && <VoucherCard order={order} isHot />}
          <OrderGoodsBlock order={order} sale="hot" />
          <OrderInfoCard order={order} />
          <PurchaseNotice order={order} isInStore={isInStore} event="下单付款" />
        </>
      )}
    </OrderDetailFrame>
  );
}
